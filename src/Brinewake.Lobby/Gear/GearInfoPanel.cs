/*
 * Fills a panel with the texts of one piece of gear and, if a next template is given, with a
 * preview of what the piece would become.
 */
namespace Brinewake.Lobby.Gear;

/// <summary>Name and effect of a piece of gear.</summary>
public sealed class GearInfoPanel : Component
{
    public GearItem? gear;
    public required LocalizationKey nameKey, descriptionKey, rarityKey;
    /// <summary>Its effect at the next rarity.</summary>
    public SceneObject? nextContainer;
    public Text? nextValue;

    public void Enable(bool value) => Object.Active = value;

    /// <param name="next">The piece that it would become.</param>
    public void Show(ShipGearData shown, ShipGearTemplate? next = null)
    {
        Enable(true);
        nameKey.SetTextId(shown.template.GetLocalizationNameKey());
        descriptionKey.SetTextId(shown.template.GetLocalizationDescriptionKey());
        // The values fill in the text that was set just before, so the key has to come first.
        descriptionKey.Localize(ShipGearHelper.ValuesOf(shown.template));
        rarityKey.SetTextId("gear_of_rarity");
        // With a next template the rarity shown is that of the result, while name and description
        // stay those of the piece itself.
        rarityKey.Localize(Localization.Instance.Get(ShipGearHelper.GetRarityLocalizationKey((next ?? shown.template).rarity)));
        gear?.Init(shown, GearItem.State.Info, null);
        nextContainer?.Active = next != null;
        // Previews the first value alone, or an empty text if the ability gives none.
        if (next != null) nextValue?.Value = ShipGearHelper.ValuesOf(next).FirstOrDefault() ?? "";
    }
}

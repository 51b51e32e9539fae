namespace Brinewake.Lobby.Gear;

/// <summary>What a piece of gear is called and does.</summary>
public sealed class GearInfoPanel : Component
{
    public GearItem? gear;
    public required LocalizationKey nameKey, descriptionKey, rarityKey;
    /// <summary>What it would do as the next rarity.</summary>
    public SceneObject? nextContainer;
    public Text? nextValue;

    public void Enable(bool value) => Object.Active = value;

    /// <param name="next">What it is about to become.</param>
    public void Show(ShipGearData shown, ShipGearTemplate? next = null)
    {
        Enable(true);
        nameKey.SetTextId(shown.template.GetLocalizationNameKey());
        descriptionKey.SetTextId(shown.template.GetLocalizationDescriptionKey());
        descriptionKey.Localize(ValuesOf(shown.template));
        rarityKey.SetTextId("gear_of_rarity");
        rarityKey.Localize(Localization.Instance.Get(ShipGearHelper.GetRarityLocalizationKey((next ?? shown.template).rarity)));
        gear?.Init(shown, GearItem.State.Info, null);
        nextContainer?.Active = next != null;
        if (next != null) nextValue?.Value = ValuesOf(next).FirstOrDefault() ?? "";
    }

    static string[] ValuesOf(ShipGearTemplate template) => ShipAbilityTemplateList.Get(template.abilityId).Create().GetValuesForLocalization();
}

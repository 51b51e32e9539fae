/*
 * Fills a card from a gear id by looking up the gear and deriving its paint and text keys from its
 * data.
 */
namespace Brinewake.Lobby.Shop.Offers;

/// <summary>A piece of gear with its name, rarity and effect.</summary>
public sealed class GearAdaptiveOfferRewardCard : Component
{
    public required Image icon;
    public required Rect rarityBackground;
    public required LocalizationKey gearName, rarityName;
    public required Text description;

    public void Setup(string gearId)
    {
        var gear = ShipGearList.Get(gearId);
        icon.ShowIcon(gear);
        // Paint names count from 1, so a rarity with the value 0 uses "card.1".
        rarityBackground.Paint = $"card.{(int)gear.rarity + 1}";
        gearName.SetTextId(gear.GetLocalizationNameKey());
        rarityName.SetTextId("ship_gear_rarity_" + Utils.WriteEnum(gear.rarity));
        // The description gets the gear's own values along with its text key.
        description.Show(gear.GetLocalizationDescriptionKey(), ShipGearHelper.ValuesOf(gear));
    }
}

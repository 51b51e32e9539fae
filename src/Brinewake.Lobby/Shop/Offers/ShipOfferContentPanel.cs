/*
 * Splits an offer's rewards: a ship fills the large display with its values, slots and abilities,
 * while other rewards go into the container as usual. There is one display, so a second ship would
 * overwrite the first.
 */
namespace Brinewake.Lobby.Shop.Offers;

public sealed class ShipOfferContentPanel : DefaultOfferContentPanel
{
    public required LocalizationKey shipName, shipDescription;
    public required Image shipIcon;
    public required Text health, speed, weight, slotsCount;
    public required FixedShipGrid grid;
    public required OfferAbilityPanel abilityPanel;

    protected override void PutRewardsIntoContainer(List<RewardItemData> summary)
    {
        foreach (var item in summary)
            if (item.GetItemType == RewardItemType.Ship) SetupShip(ShipTemplateList.Get(item.GetItemID));
            else PutRewardIntoContainer(item);
    }

    void SetupShip(ShipTemplate template)
    {
        shipName.SetTextId(template.GetLocalizationNameKey());
        shipDescription.SetTextId(template.GetLocalizationDescriptionKey());
        shipIcon.ShowIcon(template);
        var ship = Utils.ShipTemplateToShip(template);
        health.Value = ship.TotalHp.FormatNumber(1);
        speed.Value = ship.MaxSpeed.FormatNumber(1);
        weight.Value = ship.MaxWeight.FormatNumber();
        template.CalcSlotsCount(out var slots, out var upgradeSlots);
        // With 4 slots and 2 upgrade slots the text is "4 +2"; without upgrade slots it is "4".
        slotsCount.Value = upgradeSlots > 0 ? $"{slots} +{upgradeSlots}" : $"{slots}";
        grid.Init(template, true);
        var abilities = ShipAbilities.Of(template);
        abilityPanel.Object.Active = abilities.Length > 0;
        // OfferAbilityPanel.Setup reads the first ability, so an empty array must not reach it.
        if (abilities.Length > 0) abilityPanel.Setup(abilities);
    }
}

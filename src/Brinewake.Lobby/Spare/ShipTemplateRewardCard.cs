/*
 * Shows a ship template's icon, name and slot counts after the base class has stored the id and
 * click action.
 */
namespace Brinewake.Lobby.Spare;

public sealed class ShipTemplateRewardCard : TemplateCardBase
{
    public required LocalizationKey shipName;
    public required Text healthValue, basicSlotsCount, upgradeSlotsCount;

    public override void Init(string templateId, Action<string>? onClick)
    {
        base.Init(templateId, onClick);
        var ship = ShipTemplateList.Get(templateId);
        ResourcesManager.ItemsIconsFactory.GetIconAsync(ship, SetIcon);
        shipName.SetTextId(ship.GetLocalizationNameKey());
        // Shares the slot display with ShipTemplateSimpleRewardCard.
        ShipTemplateSimpleRewardCard.ShowPlaces(ship, basicSlotsCount, upgradeSlotsCount);
    }
}

/*
 * Adds health and slot counts to the card of a ship reward.
 */
namespace Brinewake.Lobby.Rewards.Cards;

public sealed class ShipTemplateSimpleRewardCard : TemplateSimpleRewardCard
{
    public required Text healthValue, basicSlotsCount, upgradeSlotsCount;

    public override void Setup(RewardItemData data, bool showDepositCount)
    {
        // The base call must come first because it looks up the template. The cast below throws if
        // the id belongs to something other than a ship.
        base.Setup(data, showDepositCount);
        var ship = (ShipTemplate)template;
        ShowPlaces(ship, basicSlotsCount, upgradeSlotsCount);
        healthValue.Value = new DataParameter(ship.health).value.ToString("0");
    }

    /// <summary>Shows how many slots the ship has at first, and how many its upgrades add.</summary>
    internal static void ShowPlaces(ShipTemplate ship, Text basicSlotsCount, Text upgradeSlotsCount)
    {
        ship.CalcSlotsCount(out var basic, out var upgrade);
        // With no upgrade slots the label is hidden, so its "+0" is not seen.
        upgradeSlotsCount.Object.Active = upgrade > 0;
        upgradeSlotsCount.Value = $"+{upgrade}";
        basicSlotsCount.Value = $"{basic}";
    }
}

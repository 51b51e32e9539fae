namespace Brinewake.Lobby.Fleet.Shipyard;

/// <summary>A ship with its deck and what it carries, for the choice between two.</summary>
public sealed class ShipCardWithGrid : Component
{
    public required FixedShipGrid grid;
    public required Image icon;
    public required Text slotsValue, healthValue, weightValue;

    public void Setup(Ship ship)
    {
        grid.Init(ship.Data.template, showUpgradeSlots: true);
        slotsValue.Value = ship.GetActiveSlotCount().FormatNumber();
        healthValue.Value = ship.TotalHp.FormatNumber(1);
        weightValue.Value = ship.MaxWeight.FormatNumber();
        ResourcesManager.ItemsIconsFactory.GetIconAsync(ship.Data.template, sprite => { if (this.Exists()) icon.Sprite = sprite; });
    }
}

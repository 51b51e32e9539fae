/*
 * Fills the deck grid and three values from one ship; subclasses extend Setup and call the base
 * method first, because ShipTemplate reads the ship stored there and cannot be used before.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>The short description of a ship: deck, slots, health and maximum weight.</summary>
public class ShipSwapInfo : Component
{
    public required FixedShipGrid grid;
    public required Text slotsValue, healthValue, weightValue;

    public Ship ship { get; private set; } = null!;
    public ShipTemplate ShipTemplate => ship.Data.template;

    public virtual void Setup(Ship ship)
    {
        this.ship = ship;
        grid.Init(ShipTemplate, showUpgradeSlots: true);
        slotsValue.Value = ship.GetActiveSlotCount().FormatNumber();
        healthValue.Value = ship.TotalHp.FormatNumber(1);
        weightValue.Value = ship.MaxWeight.FormatNumber();
    }
}

namespace Brinewake.Battle.Ships;

public interface IShipAbility { ShipAbilityType Type { get; } }

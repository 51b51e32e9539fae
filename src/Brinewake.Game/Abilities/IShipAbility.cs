/*
 * Lets ship abilities be told apart by a ShipAbilityType.
 */
namespace Brinewake.Abilities;

public interface IShipAbility { ShipAbilityType Type { get; } }

/*
 * Gives implementers a default ship ability type, looked up from the instance.
 */
namespace Brinewake.Battle.Ships;

public interface IShipAbility { ShipAbilityType Type => AbilityKind<ShipAbilityType>.Of(this); }

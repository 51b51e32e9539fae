/*
 * Derives a battle ability's ship ability type from the instance itself, through AbilityKind.
 */
namespace Brinewake.Battle.Ships;

public abstract class AbstractShipBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template), IShipAbility
{
    public ShipAbilityType Type => AbilityKind<ShipAbilityType>.Of(this);
}

/*
 * Directs the buffs of AbstractItemsBuffAbility at the opponent's ship.
 */
namespace Brinewake.Battle.Ships.Abilities;

public sealed class EnemyCrewDebuffAbility(AbstractBaseAbilityTemplate template) : AbstractItemsBuffAbility(template)
{
    protected override Ship GetShipToApply() => OpponentShip;
}

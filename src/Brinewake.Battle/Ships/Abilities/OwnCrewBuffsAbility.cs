/*
 * Directs the buffs of AbstractItemsBuffAbility at the own ship.
 */
namespace Brinewake.Battle.Ships.Abilities;

public sealed class OwnCrewBuffsAbility(AbstractBaseAbilityTemplate template) : AbstractItemsBuffAbility(template)
{
    protected override Ship GetShipToApply() => OwnShip;
}

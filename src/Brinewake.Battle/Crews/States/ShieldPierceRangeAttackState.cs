/*
 * Puts the ability in the base projectile slot, so a skill can still load its own, and hits
 * whatever was aimed at.
 */
namespace Brinewake.Battle.Crews.States;

/// <summary>Shots that no obstacle can stop.</summary>
public sealed class ShieldPierceRangeAttackState(List<AbstractItemNode> targets, SniperPierce ability) : RangeAttackState(targets)
{
    protected override CrewBattleAbility CheckBaseProjectileMods(Crew crew) => ability;
    protected override AbstractItemNode? FindHitTarget(AbstractItemNode? target) => target;
}

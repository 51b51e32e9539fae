namespace Brinewake.Battle.Crews.States;

/// <summary>Nothing on the way stops these shots.</summary>
public sealed class ShieldPierceRangeAttackState(List<AbstractItemNode> targets, SniperPierce ability) : RangeAttackState(targets)
{
    protected override CrewBattleAbility CheckBaseProjectileMods(Crew crew) => ability;
    protected override AbstractItemNode? FindHitTarget(AbstractItemNode? target) => target;
}

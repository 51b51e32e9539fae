namespace Brinewake.Core.Missions.Conditions;

/// <summary>Counts only battles in which the enemy received damage of one kind.</summary>
public sealed class DamageTag() : ArgumentCondition<Attacks.DamageTag>(Utils.ParseEnum<Attacks.DamageTag>)
{
    public override bool IsMet(BattleEvent happened) => happened.enemyLog?.receivedDamageByTag.ContainsKey(Wanted) == true;
}

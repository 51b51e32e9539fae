namespace Brinewake.Core.Missions.Conditions;

/// <summary>Only battles in which the enemy was hurt in one way.</summary>
public sealed class DamageTag() : ArgumentCondition<Attacks.DamageTag>(Utils.ParseEnum<Attacks.DamageTag>)
{
    public override bool IsMet(BattleEvent happened) => happened.enemyLog?.receivedDamageByTag.ContainsKey(Wanted) == true;
}

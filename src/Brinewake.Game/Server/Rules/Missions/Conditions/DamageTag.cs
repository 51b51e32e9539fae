namespace Brinewake.Server.Rules.Missions.Conditions;

/// <summary>Only battles in which the enemy was hurt in one way.</summary>
public sealed class DamageTag() : ArgumentCondition<Battle.Attacks.DamageTag>(Utils.ParseEnum<Battle.Attacks.DamageTag>)
{
    public override bool IsMet(BattleEvent happened) => happened.enemyLog?.receivedDamageByTag.ContainsKey(Wanted) == true;
}

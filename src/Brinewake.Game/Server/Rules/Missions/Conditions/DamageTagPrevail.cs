namespace Brinewake.Server.Rules.Missions.Conditions;

/// <summary>Only battles in which nearly all damage was done in one way.</summary>
public sealed class DamageTagPrevail() : ArgumentCondition<Battle.Attacks.DamageTag>(Utils.ParseEnum<Battle.Attacks.DamageTag>)
{
    public override bool IsMet(BattleEvent happened) => happened.enemyLog is { } log
        && log.receivedDamageByTag.TryGetValue(Wanted, out var damage) && damage / log.damageReceived >= GameParameters.prevailDamagePercent / 100;
}

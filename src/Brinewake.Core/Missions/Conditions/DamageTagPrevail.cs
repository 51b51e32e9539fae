namespace Brinewake.Core.Missions.Conditions;

/// <summary>Only battles in which nearly all damage was done in one way.</summary>
public sealed class DamageTagPrevail() : ArgumentCondition<Attacks.DamageTag>(Utils.ParseEnum<Attacks.DamageTag>)
{
    public override bool IsMet(BattleEvent happened) => happened.enemyLog is { } log
        && log.receivedDamageByTag.TryGetValue(Wanted, out var damage) && damage / log.damageReceived >= GameParameters.prevailDamagePercent / 100;
}

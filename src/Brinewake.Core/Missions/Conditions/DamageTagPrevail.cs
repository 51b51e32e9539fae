namespace Brinewake.Core.Missions.Conditions;

/// <summary>Counts only battles in which one kind of damage made up nearly all of it.</summary>
public sealed class DamageTagPrevail() : ArgumentCondition<Attacks.DamageTag>(Utils.ParseEnum<Attacks.DamageTag>)
{
    public override bool IsMet(BattleEvent happened) => happened.enemyLog is { } log
        && log.receivedDamageByTag.TryGetValue(Wanted, out var damage) && damage / log.damageReceived >= GameParameters.prevailDamagePercent / 100;
}

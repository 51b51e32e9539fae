using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>All damage to enemies, or that of the kind that the task names.</summary>
public sealed class DealtDamage : BattleGoal
{
    public override bool IsMet(BattleEvent happened) => happened.enemyLog?.damageReceived > 0;

    protected override int GetIncrementValue(BattleEvent happened, IReadOnlyList<Condition> conditions)
    {
        var log = happened.enemyLog!;
        return (int)(conditions.OfType<Conditions.DamageTag>().FirstOrDefault() is { } tag
            ? log.receivedDamageByTag[tag.Wanted] : log.damageReceived);
    }
}

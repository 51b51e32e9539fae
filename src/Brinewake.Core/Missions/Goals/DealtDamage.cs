using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts damage to enemies: of one kind if the task names it, else all.</summary>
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

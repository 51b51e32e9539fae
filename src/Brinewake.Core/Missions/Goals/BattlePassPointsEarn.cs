/*
 * Makes the points of the latest battle pass event the whole progress, so gains do not add up:
 * with a target of 100, 60 and then 50 leave 50.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Earning this many points at once.</summary>
public sealed class BattlePassPointsEarn : BaseCondition
{
    public override bool SetValueInsteadOfIncrement => true;
    public override ServerEventType GetEventType() => ServerEventType.BattlePass;
    public override bool IsMet(BattlePassEvent happened) => true;
    protected override int GetIncrementValue(BattlePassEvent happened, IReadOnlyList<Condition> conditions) => happened.Count;
}

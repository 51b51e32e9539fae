using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts consecutive days with a login; a gap starts it again.</summary>
public sealed class DailyLogin : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Common;
    public override bool IsMet(CommonEvent happened) => happened.action == CommonEvent.ActionType.Login && Mission!.DaysSinceUpdate >= 1;
    protected override int GetIncrementValue(CommonEvent happened, IReadOnlyList<Condition> conditions) =>
        Mission!.DaysSinceUpdate == 1 ? 1 : 1 - Mission.Value;
}

/*
 * Adds up experience from all sources: events of 30 and 20 bring the progress to 50, not 2.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class GetExperience : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Experience;
    public override bool IsMet(GetExperienceEvent happened) => true;
    protected override int GetIncrementValue(GetExperienceEvent happened, IReadOnlyList<Condition> conditions) => happened.Experience;
}

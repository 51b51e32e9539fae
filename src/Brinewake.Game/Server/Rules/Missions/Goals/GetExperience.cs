/*
 * Accepts each experience event and adds the amount it carries, so an event worth 40 moves
 * progress by 40.
 */
using Brinewake.Server.Rules.Missions.Conditions;

namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class GetExperience : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Experience;
    public override bool IsMet(GetExperienceEvent happened) => true;
    protected override int GetIncrementValue(GetExperienceEvent happened, IReadOnlyList<Condition> conditions) => happened.Experience;
}

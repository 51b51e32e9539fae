/*
 * Adds up rating changes with their sign: +30 and then -10 leave 20. Changes of zero are skipped.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class RatingChange : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Rating;
    public override bool IsMet(RatingChangedEvent happened) => happened.Rating != 0;
    protected override int GetIncrementValue(RatingChangedEvent happened, IReadOnlyList<Condition> conditions) => happened.Rating;
}

/*
 * With false every rating event counts; with true, only positive ones.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class IgnoreRatingDecrease() : ArgumentCondition<bool>(Utils.ParseBool)
{
    public override bool IsMet(RatingChangedEvent happened) => !Wanted || happened.Rating > 0;
}

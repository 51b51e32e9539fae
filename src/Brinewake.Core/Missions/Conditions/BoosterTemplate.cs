/*
 * Compares the booster's id with the row's text, case included.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class BoosterTemplate() : ArgumentCondition<string>(text => text)
{
    public override bool IsMet(BoosterEvent happened) => happened.BoosterId == Wanted;
}

/*
 * With true, counts battles with boarding; with false, those without.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class BattleEndWithBoarding() : ArgumentCondition<bool>(Utils.ParseBool)
{
    public override bool IsMet(BattleEvent happened) => happened.isBoardingStarted == Wanted;
}

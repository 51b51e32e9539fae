/*
 * Casts the wanted type to int, because the event carries its booster type as a number.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class BoosterType() : ArgumentCondition<Boosters.BoosterType>(Utils.ParseEnum<Boosters.BoosterType>)
{
    public override bool IsMet(BoosterEvent happened) => happened.BoosterType == (int)Wanted;
}

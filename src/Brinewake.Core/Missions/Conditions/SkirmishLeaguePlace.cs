/*
 * Counts events of every type while lastPlaceInLeague equals the wanted place.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class SkirmishLeaguePlace() : ArgumentCondition<int>(int.Parse)
{
    public override bool IsMet(ServerEvent happened) => happened.playerData?.profile.lastPlaceInLeague == Wanted;
}

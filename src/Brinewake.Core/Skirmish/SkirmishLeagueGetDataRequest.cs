/*
 * Returns the container's league and the profile's list of completed leagues. It only reads, so
 * IsProfileModified is false.
 */
namespace Brinewake.Core.Skirmish;

public sealed class SkirmishLeagueGetDataRequest() : ProfileRequest("SkirmishLeagueGetDataRequest")
{
    public override bool IsProfileModified() => false;

    public override BaseResponse Execute(SimulatorProfileContainer container) =>
        new SkirmishLeagueGetDataResponse { leagueData = container.leagueData, completedLeagues = container.profile.skirmishLeaguesCompleted };
}

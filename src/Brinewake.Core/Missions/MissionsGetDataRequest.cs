/*
 * Answers with the server form of the profile's missions, or an empty array if there are none, and
 * reports the profile as unmodified.
 */
namespace Brinewake.Core.Missions;

public sealed class MissionsGetDataRequest() : ProfileRequest("MissionGetDataRequest")
{
    public override bool IsProfileModified() => false;
    public override BaseResponse Execute(SimulatorProfileContainer container) =>
        new MissionsGetDataResponse { tasks = [.. (container.missions ?? []).Select(task => task.ToServerMissionData())] };
}

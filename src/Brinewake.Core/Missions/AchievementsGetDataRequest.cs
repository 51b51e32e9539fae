/*
 * Returns the player's achievements in client form, or an empty list if he has none, without
 * changing the profile.
 */
namespace Brinewake.Core.Missions;

public sealed class AchievementsGetDataRequest() : ProfileRequest("AchievementGetDataRequest")
{
    public override bool IsProfileModified() => false;
    public override BaseResponse Execute(SimulatorProfileContainer container) =>
        new MissionsGetDataResponse { tasks = [.. (container.achievements ?? []).Select(task => task.ToServerMissionData())] };
}

namespace Brinewake.Core.Missions;

/// <summary>For the badges of the home screen. Missions and achievements announce themselves.</summary>
public sealed class HasTasksWithReadyToClaimRewardRequest() : ProfileRequest("HasTasksWithReadyToClaimRewardRequest")
{
    public override bool IsProfileModified() => false;
    public override BaseResponse Execute(SimulatorProfileContainer container) =>
        new HasTasksWithReadyToClaimRewardResponse { hasDaily = MissionsManager.HasUnclaimedRewardsForDailyTask(container) };
}

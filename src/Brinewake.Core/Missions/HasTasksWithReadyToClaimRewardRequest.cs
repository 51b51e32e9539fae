namespace Brinewake.Core.Missions;

/// <summary>Tells the home screen whether to show a badge for daily tasks. Missions and achievements report their own progress.</summary>
public sealed class HasTasksWithReadyToClaimRewardRequest() : ProfileRequest("HasTasksWithReadyToClaimRewardRequest")
{
    public override bool IsProfileModified() => false;
    public override BaseResponse Execute(SimulatorProfileContainer container) =>
        new HasTasksWithReadyToClaimRewardResponse { hasDaily = MissionsManager.HasUnclaimedRewardsForDailyTask(container) };
}

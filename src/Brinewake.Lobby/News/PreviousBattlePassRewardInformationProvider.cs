namespace Brinewake.Lobby.News;

/// <summary>Shows the uncollected rewards of the last season, which the rules service then grants.</summary>
public sealed class PreviousBattlePassRewardInformationProvider(InformationController informationController)
    : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.AFKIncome;
    public override IReadOnlyList<GlobalEvents> WakingEvents => [GlobalEvents.BattlePassTimerUpdate, .. base.WakingEvents];

    public override bool HasInfoToShow() => UserProfile.Instance?.previousBattlePassReward != null && BaseShownCheck();

    public override void ShowInfo()
    {
        dialogController!.OpenReward(UserProfile.Instance.previousBattlePassReward!, OnDialogClose, viewType: AdditionalViewType.PrevBattlePass);
        UserProfile.Instance.previousBattlePassReward = null;
    }

    protected override void OnDialogClose()
    {
        ServerConnection.GetPreviousBattlePassReward();
        base.OnDialogClose();
    }
}

namespace Brinewake.Lobby.News;

/// <summary>Grants and shows the uncollected rewards of the last season.</summary>
public sealed class PreviousBattlePassRewardInformationProvider(InformationController informationController)
    : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.AFKIncome;
    public override IReadOnlyList<GlobalEvents> WakingEvents => [GlobalEvents.BattlePassTimerUpdate, .. base.WakingEvents];

    public override bool HasInfoToShow() => UserProfile.Instance?.previousBattlePassReward != null && BaseShownCheck();

    public override void ShowInfo()
    {
        // Not when the dialog closes: another season may end until then, and its rewards would be added to these.
        ServerConnection.GetPreviousBattlePassReward();
        dialogController!.OpenReward(UserProfile.Instance.previousBattlePassReward!, OnDialogClose, viewType: AdditionalViewType.PrevBattlePass);
        UserProfile.Instance.previousBattlePassReward = null;
    }
}

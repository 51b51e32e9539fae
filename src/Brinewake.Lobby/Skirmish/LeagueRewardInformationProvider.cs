namespace Brinewake.Lobby.Skirmish;

/// <summary>Grants the reward of the player's league if he left the game before the results of the battle could do so.</summary>
public sealed class LeagueRewardInformationProvider(InformationController informationController) : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.AFKIncome;

    public override bool HasInfoToShow() =>
        UserProfile.Instance != null && UserProfile.SkirmishLeagueData is { } league && !UserProfile.SkirmishLeaguesCompleted.Contains(league.templateId)
        && BaseShownCheck();

    public override void ShowInfo()
    {
        var league = UserProfile.SkirmishLeagueData!.templateId;
        ServerConnection.GetSkirmishLeagueReward(league, answer =>
        {
            UserProfile.SkirmishLeaguesCompleted = answer.Completed;
            if (answer.Reward != null && dialogController.IsQuiet())
                Open(Dialog.SkirmishLeagueUnlock, new SkirmishLeagueUnlockDialog.Settings(answer.Reward, league));
            else OnDialogClose();
        });
    }
}

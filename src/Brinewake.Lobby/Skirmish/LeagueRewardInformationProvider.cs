namespace Brinewake.Lobby.Skirmish;

/// <summary>
/// Grants the reward of the player's league if he left the game before the results of the battle could do so. An update may also have put new leagues
/// below his rating: he gets their rewards one after another.
/// </summary>
public sealed class LeagueRewardInformationProvider(InformationController informationController) : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.AFKIncome;

    public override bool HasInfoToShow() =>
        UserProfile.Instance != null && UserProfile.SkirmishLeagueData is { } league && !UserProfile.SkirmishLeaguesCompleted.Contains(league.templateId)
        && BaseShownCheck();

    /// <summary>The league after the highest one that was paid, or the player's own if none was.</summary>
    static string NextOwed()
    {
        var own = UserProfile.SkirmishLeagueData!.templateId;
        var below = SkirmishLeagueTemplateList.Iterator.TakeWhile(league => league.id != own).ToList();
        var next = below.FindLastIndex(league => UserProfile.SkirmishLeaguesCompleted.Contains(league.id)) + 1;
        return next > 0 && next < below.Count ? below[next].id : own;
    }

    public override void ShowInfo()
    {
        var league = NextOwed();
        ServerConnection.GetSkirmishLeagueReward(league, answer =>
        {
            UserProfile.SkirmishLeaguesCompleted = answer.Completed;
            if (answer.Reward != null && dialogController.IsQuiet())
                Open(Dialog.SkirmishLeagueUnlock, new SkirmishLeagueUnlockDialog.Settings(answer.Reward, league));
            else OnDialogClose();
        });
    }
}

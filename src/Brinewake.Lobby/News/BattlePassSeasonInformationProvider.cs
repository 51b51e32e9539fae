/*
 * Opens the announcement on a quiet home screen when the profile's season differs from the last
 * one shown, then saves its id through the server connection.
 */
namespace Brinewake.Lobby.News;

/// <summary>Announces each season once.</summary>
public sealed class BattlePassSeasonInformationProvider(InformationController informationController) : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.PatchNotes;
    /// <summary>
    /// Adds the timer update, so a check need not wait for a fade or a closing dialog.
    /// </summary>
    public override IReadOnlyList<GlobalEvents> WakingEvents => [GlobalEvents.BattlePassTimerUpdate, .. base.WakingEvents];

    protected override bool BaseShownCheck() => base.BaseShownCheck() && UserProfile.HasFunction(Functions.BattlePass);

    public override bool HasInfoToShow() =>
        BaseShownCheck() && UserProfile.Instance.battlePass is { } season && season.id != UserProfile.Instance.lastBattlePassShown;

    public override void ShowInfo()
    {
        // HasInfoToShow has already ruled out null.
        var season = UserProfile.Instance.battlePass!;
        Open(Dialog.AnnouncementBattlePass, season);
        ServerConnection.SaveLastBattlePassSeasonShown(season.id);
    }
}

namespace Brinewake.Lobby.News;

/// <summary>Checks that unrequested pop-ups may open: only on the home screen, while nothing else is happening there.</summary>
public static class HomeQuiet
{
    public static bool IsQuiet(this DialogController? dialogs) =>
        dialogs.Exists() && dialogs.IsFree
        && LobbyUI.DoesInstanceExist() && LobbyUI.Instance is { CurrentScreen: LobbyScreen.Home, ScreenChanging: false, AreRewardsFlying: false }
        && !(TutorialController.DoesInstanceExist()
            && TutorialController.Instance is { IsTutorialInProgress: true } or { NotGoingToShowHints: false })
        && UserProfile.IsTutorialBattlesPassed() && UserProfile.levelUpReward == null;
}

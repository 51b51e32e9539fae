namespace Brinewake.Lobby.News;

/// <summary>Pop-ups that nobody asked for come only while the player looks at his harbour and nothing else happens there.</summary>
public static class HomeQuiet
{
    public static bool IsQuiet(this DialogController? dialogs) =>
        dialogs.Exists() && dialogs is { CurrentDialogName: Dialog.None, IsAnyDialogsInStack: false }
        && LobbyUI.DoesInstanceExist() && LobbyUI.Instance is { CurrentScreen: LobbyScreen.Home, ScreenChanging: false }
        && !(TutorialController.DoesInstanceExist()
            && TutorialController.Instance is { IsTutorialInProgress: true } or { NotGoingToShowHints: false })
        && UserProfile.IsTutorialBattlesPassed() && UserProfile.levelUpReward == null;
}

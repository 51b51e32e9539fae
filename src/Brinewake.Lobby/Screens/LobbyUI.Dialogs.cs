namespace Brinewake.Lobby.Screens;

/// <summary>The part for dialogs above the home screen, and for quitting the game.</summary>
public sealed partial class LobbyUI
{
    /// <summary>Reopens the dialog that was open before a battle, as soon as no other dialog or reward is shown.</summary>
    void TryLoadLastDialog()
    {
        if (Utils.GetCurrentDate() >= remembered.Value.lastDialogEnd) SetLastDialog(Dialog.None, null);
        if (remembered.Value.lastDialog == Dialog.None || CurrentScreen != LobbyScreen.Home
            || rewardResources?.InProgress == true && !isIgnoreResourceAnimationFlag)
            return;
        isIgnoreResourceAnimationFlag = false;
        if (UserProfile.isPlayerLevelUp || !DialogController.IsFree)
        {
            if (isLastDialogOpenDelayed) return;
            isLastDialogOpenDelayed = true;
            this.Listen(GlobalEvents.DialogClosed, TryLoadLastDialog);
            return;
        }
        var dialog = new DialogController.DialogStruct(remembered.Value.lastDialog, remembered.Value.lastDialogData);
        remembered.Value.lastDialog = Dialog.None;
        isLastDialogOpenDelayed = false;
        GlobalEventManager.Unsubscribe(GlobalEvents.DialogClosed, TryLoadLastDialog);
        DialogController.OpenDialog(dialog);
    }

    /// <summary>Shows a new level that was reached while a screen or dialog was being opened.</summary>
    void CheckDelayedLevelUp()
    {
        if (rewardResources is not { InProgress: true }) CheckLevelUp();
    }

    void OnExperienceAnimationEnd()
    {
        isIgnoreResourceAnimationFlag = true;
        TryLoadLastDialog();
    }

    void OnDialogOpened()
    {
        if (CurrentScreen != LobbyScreen.Home || DialogController.CurrentDialog is not { IsFullscreen: true }) return;
        GlobalEventManager.SendEvent(GlobalEvents.BackgroundCameraDeactivate);
        currentScreenObject?.Hide();
    }

    void OnDialogClosed()
    {
        CheckDelayedLevelUp();
        if (CurrentScreen != LobbyScreen.Home || DialogController.CurrentDialogName != Dialog.None) return;
        if (!DialogController.IsAnyDialogsInStack) CheckReward();
        if (currentScreenObject is not { Object.Active: false }) return;
        GlobalEventManager.SendEvent(GlobalEvents.BackgroundCameraActivate);
        currentScreenObject.Show();
    }

    /// <summary>
    /// News waits for an open question and for flying rewards as for a dialog, so their end is announced like that of a dialog. A frame later, because
    /// it may itself open something.
    /// </summary>
    IEnumerator<Wait> AnnounceCalm()
    {
        bool IsWaiting() => DialogController.IsQuestionOpen || AreRewardsFlying;
        while (true)
        {
            yield return Wait.Until(IsWaiting);
            yield return Wait.Until(() => !IsWaiting());
            yield return Wait.Frame;
            if (CurrentScreen == LobbyScreen.Home && !ScreenChanging && DialogController is { IsFree: true, DialogChanging: false })
                GlobalEventManager.SendEvent(GlobalEvents.DialogClosed, Dialog.None);
        }
    }

    // ---- quitting the game

    public void ShowExitDialog()
    {
        if (AplicationCloseRequested) return;
        modalWindow.ShowExit(AcceptExit, DeclineExit);
        AplicationCloseRequested = true;
    }

    public void AcceptExit() => World.Display.Quit();

    public void DeclineExit()
    {
        if (!AplicationCloseRequested) return;
        modalWindow.Close();
        AplicationCloseRequested = false;
    }
}

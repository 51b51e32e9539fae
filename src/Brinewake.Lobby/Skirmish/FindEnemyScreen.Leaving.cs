namespace Brinewake.Lobby.Skirmish;

/// <summary>The part for leaving. Turning down an opponent ends the player's winning streak, so a separate button asks him first.</summary>
public sealed partial class FindEnemyScreen
{
    public required Button leaveButton;

    public override bool ShowBackButton => false;
    public override void OnBackKey() => OnLeaveClick();

    public void OnLeaveClick()
    {
        if (!isDataReceived) return;
        if (UserProfile.Instance.skirmishStreakRewardCounter == 0)
        {
            LobbyUI.Instance.OpenPreviousScreen();
            return;
        }
        ModalWindow.ShowContractsDecline(OnAcceptSeriesReset);
        ModalWindow.SetRedButton();
    }

    void OnAcceptSeriesReset()
    {
        ServerConnection.LeaveSkirmish();
        UserProfile.Instance.skirmishStreakRewardCounter = 0;
        LobbyEventManager.SendEvent(LobbyEvents.SkirmishWinStreakChanged);
        ModalWindow.Close();
        LobbyUI.Instance.OpenPreviousScreen();
    }
}

namespace Brinewake.Lobby.Skirmish;

/// <summary>
/// Who turns away from an opponent loses his victories in a row, and is asked before. So the screen has a button of its own for that.
/// </summary>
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

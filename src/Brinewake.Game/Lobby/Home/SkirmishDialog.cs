namespace Brinewake.Lobby.Home;

/// <summary>The last look before a battle: what the player takes along, and how near the next chest is.</summary>
public sealed class SkirmishDialog : AbstractDialog
{
    LobbyLogic lobbyLogic = null!;

    public override string OpenSound => "window_open";
    public override string CloseSound => "window_close";

    void Construct(LobbyLogic lobbyLogic) => this.lobbyLogic = lobbyLogic;

    /// <summary>The next screen takes over, so the dialog goes first. Without one the battle begins at once.</summary>
    public void OnFightClick()
    {
        TryToDeactivate();
        if (ResourcesManager.ScreensFactory.Has(UserProfile.IsPredefinedEnemiesCompleted() ? LobbyScreen.FindEnemy : LobbyScreen.Briefing)) LobbyUI.Instance.OpenFindEnemy();
        else ServerConnection.PrepareSkirmishBattle(0, false, Fight);
    }

    void Fight(ProfileData enemy, bool isPredefined)
    {
        if (!isPredefined) UserProfile.mmProfile = enemy;
        if (lobbyLogic.Exists()) lobbyLogic.StartSkirmishBattle();
    }
}

/*
 * Runs the briefing from request to battle. Activate loads the player's ship and asks the server
 * for an opponent; the answer reveals the buttons and loads the enemy ship. A click on the start
 * button then leads to the battle, or to the equipment screen if the ship is not ready.
 */
namespace Brinewake.Lobby.Modes.Briefing;

/// <summary>Before each of the first opponents, whom the game chooses: there is nobody to wait for and none to swap.</summary>
public sealed partial class BriefingScreen : BriefingScreenBase
{
    bool isDataReceived, enemyPredefined;

    /// <summary>Victories on the way to the next chest.</summary>
    public required StreakSettings shortStreak;
    public required SceneObject fightButtonContainer, equipButtonContainer;

    protected override bool PlaysAnimations => BriefingSettings.playAnimations;

    public override void Init(Action onInitComplete, bool preload)
    {
        (isDataReceived, fightButtonContainer.Active, equipButtonContainer.Active) = (false, false, false);
        shortStreak.Create(GameParameters.skirmishWinCounterLength, UserProfile.Instance.skirmishBasicRewardCounter);
        base.Init(onInitComplete, preload);
    }

    public override void Activate()
    {
        base.Activate();
        AudioPlayer?.PlaySkirmishMusic();
        LoadPlayerShip();
        FindEnemy();
    }

    void FindEnemy()
    {
        // Locked until the answer arrives; OnEnemiesRecieved unlocks the panel again.
        TopDataPanel.SetAllButtonsInteractable(false);
        ServerConnection.PrepareSkirmishBattle(0, false, OnEnemiesRecieved);
    }

    void OnEnemiesRecieved(ProfileData enemy, bool isPredefined)
    {
        // The answer may come after the screen is gone.
        if (!this.Exists()) return;
        (enemyPredefined, isDataReceived) = (isPredefined, true);
        // The buttons appear before the enemy ship has loaded; until then OnStartBattleClick
        // ignores clicks.
        fightButtonContainer.Active = equipButtonContainer.Active = true;
        LoadEnemyShip(enemy);
        TopDataPanel.SetAllButtonsInteractable(true);
    }

    public void OnStartBattleClick()
    {
        if (!ShipsLoaded) return;
        // Having no current ship counts as not ready, too.
        if (LobbyLogic.CurrentShip?.ReadyToBattle() != true) GoToEquipmentScreen();
        else if (isDataReceived) StartBattle();
        else FindEnemy();
    }

    void StartBattle()
    {
        LobbyUI.SetLastScreen(LobbyScreen.Home);
        LobbyUI.SetLastDialog(Dialog.None, null);
        AudioPlayer?.Play("battle_start");
        UserProfile.mmProfile = null;
        TopDataPanel.SetAllButtonsInteractable(false);
        LobbyLogic.StartSkirmishBattle();
        UserProfile.lastSkirmishEnemyPredefined = enemyPredefined;
    }

    public override bool RequestDeactivation()
    {
        // Agrees to every request, and switches the music back on the way.
        AudioPlayer?.PlayLobbyMusic();
        return true;
    }

    public override void Destroy()
    {
        // Fresh settings, so that the playAnimations choice of this visit does not carry over.
        BriefingSettings = new();
        base.Destroy();
    }
}

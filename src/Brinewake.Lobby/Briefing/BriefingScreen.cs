/*
 * Runs the screen from the search for an opponent to the start of the battle. Activate loads the
 * player's ship and calls ResetEnemies, which asks the server; the answer starts
 * WaitAndSetupEnemy, which loads the enemy ship and shows the fight button once both ships are
 * there. A paid refresh takes the same path with a price. IsRated selects the view and several
 * controls. Giving up a streak leads through a question, and isExitRequested remembers meanwhile
 * whether the player also wanted to leave.
 */
namespace Brinewake.Lobby.Briefing;

/// <summary>
/// The screen before a skirmish. The first opponents are predefined and cannot be changed. Later ones are searched for, another one costs gems, and
/// leaving ends the winning streak.
/// </summary>
public sealed partial class BriefingScreen : BriefingScreenBase
{
    int resetEnemiesPrice;
    /// <summary>
    /// isDataReceived becomes true in ShowOpponent, after the search time, and not already when the
    /// server answers.
    /// </summary>
    bool isExitRequested, isDataReceived, enemyPredefined;
    Routine? search;

    /// <summary>Victories towards the next chests: in total, and in a row.</summary>
    public required StreakSettings shortStreak, longStreak;
    public required SceneObject longSeriesObject, splitLine2D, resetButtonContainer, fightButtonContainer, equipButtonContainer, backButtonContainer,
        declineButtonContainer, waitingScreen;
    public required Text resetPriceText;
    public required RewardPanel rewardPanel;
    public required PowerBar powerBar;
    /// <summary>Moved to make room for the top panel's counters once opponents are rated.</summary>
    public required Rect plates;
    public float ratedPlatesOffset = -84;
    public float searchTime = 2;

    static bool IsRated => UserProfile.IsPredefinedEnemiesCompleted();
    public override bool ShowBackButton => !IsRated;
    protected override bool PlaysAnimations => BriefingSettings.playAnimations;
    protected override BriefingView.ViewType ViewType => IsRated ? BriefingView.ViewType.Perspective : BriefingView.ViewType.Orthographic;
    /// <summary>
    /// Leaving needs a question only if a streak is at stake and a searched opponent is on show.
    /// During the search, or against a predefined opponent, the screen lets the player go.
    /// </summary>
    bool NeedRequestConfirmationOnExit => UserProfile.Instance.skirmishStreakRewardCounter > 0 && isDataReceived && !enemyPredefined;

    public override void Init(Action onInitComplete, bool preload)
    {
        ShowOpponent(false);
        waitingScreen.Active = false;
        longSeriesObject.Active = backButtonContainer.Active = splitLine2D.Active = IsRated;
        plates.Offset = new(0, IsRated ? ratedPlatesOffset : 0);
        SetPrice(GameParameters.skirmishEnemyResetHardPrice);
        UpdateMarkers();
        base.Init(onInitComplete, preload);
    }

    void UpdateMarkers()
    {
        var profile = UserProfile.Instance;
        shortStreak.Create(GameParameters.skirmishWinCounterLength, profile.skirmishBasicRewardCounter);
        longStreak.Create(GameParameters.skirmishWinStreakLength, profile.skirmishStreakRewardCounter);
        declineButtonContainer.Active = profile.skirmishStreakRewardCounter > 0;
    }

    void SetPrice(int price) => resetPriceText.Value = $"{resetEnemiesPrice = price}";

    public override void Activate()
    {
        base.Activate();
        AudioPlayer?.PlaySkirmishMusic();
        LoadPlayerShip();
        // The first opponent of a visit is free; only OnRefreshClick passes a price.
        ResetEnemies(0);
    }

    public override void Destroy()
    {
        // The settings are static and outlive the screen, so a fresh record keeps playAnimations
        // from carrying over to the next opening.
        BriefingSettings = new();
        base.Destroy();
    }

    // ---- the opponent

    void ResetEnemies(int price)
    {
        // The buttons stay locked until WaitAndSetupEnemy unlocks them, when the opponent is
        // shown.
        TopDataPanel.SetAllButtonsInteractable(false);
        ShowOpponent(false);
        HideEnemy();
        waitingScreen.Active = IsRated;
        ServerConnection.PrepareSkirmishBattle(price, false, OnEnemiesRecieved);
    }

    /// <summary>
    /// Switches the controls that need an opponent. A searched one can be exchanged, while a
    /// predefined one brings the equipment button instead, so enemyPredefined must be set before
    /// this is called with true.
    /// </summary>
    void ShowOpponent(bool value)
    {
        isDataReceived = value;
        fightButtonContainer.Active = rewardPanel.Object.Active = powerBar.Object.Active = value;
        resetButtonContainer.Active = value && !enemyPredefined;
        equipButtonContainer.Active = value && enemyPredefined;
    }

    void OnEnemiesRecieved(ProfileData enemy, bool isPredefined)
    {
        // The server may answer after the screen has been destroyed.
        if (!this.Exists()) return;
        enemyPredefined = isPredefined;
        // An earlier routine may still be waiting; left running, it would put its old opponent
        // over the new one.
        search?.Stop();
        search = Run(WaitAndSetupEnemy(enemy));
    }

    IEnumerator<Wait> WaitAndSetupEnemy(ProfileData enemy)
    {
        // A predefined opponent appears at once. For a searched one the waiting screen stays for
        // searchTime after the answer, however long the request itself took.
        if (!enemyPredefined) yield return Wait.Seconds(searchTime);
        waitingScreen.Active = false;
        ShowOpponent(true);
        fightButtonContainer.Active = false;
        LoadEnemyShip(enemy);
        rewardPanel.SetupReward(VictoryReward.Of(enemy, enemyPredefined));
        powerBar.Show(UserProfile.Instance, enemy);
        TopDataPanel.SetAllButtonsInteractable(true);
        // The button would do nothing before the ships are loaded.
        yield return Wait.Until(() => ShipsLoaded);
        fightButtonContainer.Active = true;
    }

    /// <summary>Each further opponent costs more than the last.</summary>
    public void OnRefreshClick()
    {
        var price = resetEnemiesPrice;
        // If the charge fails, the present opponent and the price stay as they are.
        if (!UserProfile.TryCharge(RewardItemType.Hard, price, "skirmish reroll"))
        {
            ModalWindow.ShowOfferToBuyHard(() => DialogController.OpenShop(ShopCategory.Hard));
            return;
        }
        ResetEnemies(price);
        // With a base price of 10, successive refreshes cost 10, 20 and 30. Init and
        // OnAcceptSeriesReset return to the base.
        SetPrice(price + GameParameters.skirmishEnemyResetHardPrice);
    }

    // ---- starting the battle

    public void OnStartBattleClick()
    {
        if (!ShipsLoaded) return;
        // Comparing with true also sends a player without a current ship to the equipment screen.
        if (LobbyLogic.CurrentShip?.ReadyToBattle() != true) GoToEquipmentScreen();
        else if (isDataReceived) StartBattle();
        else ResetEnemies(0);
    }

    void StartBattle()
    {
        LobbyUI.SetLastScreen(LobbyScreen.Home);
        LobbyUI.SetLastDialog(Dialog.None, null);
        // HandleDeactivation reads the flag set here, so it must be set before the battle starts
        // and the screen is left.
        LeaveForBattle();
        // An opponent without an internalSkirmishId clears the profile, so that none is left over
        // from an earlier battle.
        UserProfile.mmProfile = OpponentData is { internalSkirmishId.Length: > 0 } ? OpponentData : null;
        LobbyLogic.StartSkirmishBattle();
        UserProfile.lastSkirmishEnemyPredefined = enemyPredefined;
    }

    // ---- leaving

    public override bool RequestDeactivation()
    {
        // Set before the question is asked, so that accepting it also leaves the screen. The
        // result false means that the screen must stay for now.
        isExitRequested = true;
        if (NeedRequestConfirmationOnExit)
        {
            OnDeclineClick();
            return false;
        }
        AudioPlayer?.PlayLobbyMusic();
        return true;
    }

    public void OnBackClick() => LobbyUI.Instance.OpenPreviousScreen();
    public override void OnBackKey() => OnBackClick();

    public void OnDeclineClick()
    {
        // Without a streak there is nothing to ask. If a window is already open, a further press,
        // such as the back key, counts as a refusal.
        if (UserProfile.Instance.skirmishStreakRewardCounter == 0) OnAcceptSeriesReset();
        else if (ModalWindow.IsOpened) OnDeclineSeriesReset();
        else
        {
            ModalWindow.ShowContractsDecline(OnAcceptSeriesReset, OnDeclineSeriesReset);
            ModalWindow.SetRedButton();
        }
    }

    void OnAcceptSeriesReset()
    {
        SetPrice(GameParameters.skirmishEnemyResetHardPrice);
        // The server is told before the counter is cleared, as the condition reads it. The cleared
        // counter then keeps RequestDeactivation from asking again on the way out.
        if (UserProfile.Instance.skirmishStreakRewardCounter > 0) ServerConnection.LeaveSkirmish();
        UserProfile.Instance.skirmishStreakRewardCounter = 0;
        LobbyEventManager.SendEvent(LobbyEvents.SkirmishWinStreakChanged);
        ModalWindow.Close();
        UpdateMarkers();
        // Without a wish to leave, as after the decline button alone, only the streak ends and the
        // screen stays.
        if (!isExitRequested) return;
        isExitRequested = false;
        LobbyUI.Instance.OpenPreviousScreen();
    }

    void OnDeclineSeriesReset()
    {
        isExitRequested = false;
        ModalWindow.Close();
    }
}

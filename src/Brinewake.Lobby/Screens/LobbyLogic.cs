/*
 * Keeps one ship object, which is moved between the containers that callers pass in and is
 * replaced when another model is requested. Each battle start first runs OnBeforeBattle, which
 * blocks the lobby and starts closing the curtain, and then obtains the battle parameters at once,
 * by callback or by waiting. Curtain and parameters can finish in either order, and the later of
 * the two calls LeaveLobby.
 */
namespace Brinewake.Lobby.Screens;

/// <summary>Shows the player's ship behind the lobby's screens, and leaves the lobby for a battle.</summary>
public sealed class LobbyLogic : Component, ISceneService
{
    LoadingCurtain loadingCurtain = null!;
    AdsService? adsService;
    WaitingScreen? waitingScreen;
    IAudioService? audioPlayer;
    ShipObject? currentShipObject;
    string currentModelId = "";
    bool isStartBattleAnimationFinished;
    /// <summary>
    /// Number of the newest LoadShipModel call. A template that arrives for an older number is
    /// dropped.
    /// </summary>
    int latestRequest;

    /// <summary>
    /// Builds a new Ship on each read, so two reads give different instances. Null without a
    /// profile or a current ship.
    /// </summary>
    public Ship? CurrentShip => UserProfile.Instance?.GetCurrentShip() is { } ship ? new Ship(ship, false, UserProfile.Instance) : null;

    void Construct(LoadingCurtain loadingCurtain, AdsService? adsService, WaitingScreen? waitingScreen, IAudioService? audioPlayer) =>
        (this.loadingCurtain, this.adsService, this.waitingScreen, this.audioPlayer) = (loadingCurtain, adsService, waitingScreen, audioPlayer);

    protected override void OnCreated()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        adsService?.Initialize();
        ResourcesManager.UnloadUnusedResources(clearLoaded: true);
    }

    protected override void OnStarted()
    {
        if (EnvironmentEffectsManager.DoesInstanceExist())
            EnvironmentEffectsManager.Instance.SetEnvironmentEffects(EnvironmentEffectsManager.EnvironmentName.Default);
        loadingCurtain.Enable();
    }

    // ---- the ship behind the screens

    /// <summary>All ships with the same model use the same object, which moves from screen to screen.</summary>
    public void LoadShipModel(Ship ship, SceneObject container, ShipObject.VisualSettings visualSettings, Action<ShipObject>? callback)
    {
        // The number rises even if the model is already shown. If request 4 still loads model A
        // when request 5 finds B in place, A arrives with 4 against 5 and cannot push B out.
        var (id, request) = (ship.Data.GetModelId(), ++latestRequest);
        if (IsShown(id)) Place(ship, container, visualSettings, callback);
        else ResourcesManager.ShipsFactory.GetOriginalAssetAsync(id, template =>
        {
            // Meanwhile the next screen may have taken the place behind the screens for its own ship.
            if (request != latestRequest || !this.Exists() || !container.Exists()) return;
            if (!IsShown(id)) Replace(template.Copy(container).Get<ShipObject>()!, id);
            Place(ship, container, visualSettings, callback);
        });
    }

    bool IsShown(string modelId) => currentShipObject.Exists() && currentModelId == modelId;

    void Replace(ShipObject next, string modelId)
    {
        // Runs after the new copy has been made, so the old ship is kept while the next model
        // loads.
        DestroyShipObject();
        (currentShipObject, currentModelId) = (next, modelId);
    }

    /// <summary>
    /// Needs an existing ship object, so callers check IsShown or call Replace first.
    /// </summary>
    void Place(Ship ship, SceneObject container, ShipObject.VisualSettings visualSettings, Action<ShipObject>? callback)
    {
        var shown = currentShipObject!;
        shown.Object.MoveTo(container);
        // The object is shared, so a turn made on one screen would otherwise carry over to the
        // next.
        shown.Object.Rotation = Quaternion.Identity;
        shown.Init(ship, false, visualSettings, null);
        callback?.Invoke(shown);
    }

    public void DestroyShipObject()
    {
        if (currentShipObject.Exists()) currentShipObject.Object.Destroy();
        // The model id may stay, because IsShown also requires an existing object.
        currentShipObject = null;
    }

    // ---- starting a battle, once the curtain is closed and the opponent is known

    /// <summary>Call this as soon as the player has decided to fight: whatever he buys from then on would arrive after the lobby is gone.</summary>
    public void Block() => waitingScreen?.EnableSneaky();
    public void Unblock() => waitingScreen?.Disable();

    void OnBeforeBattle()
    {
        Block();
        audioPlayer?.Play("battle_start");
        LobbyEventManager.SendEvent(LobbyEvents.BattleReadyToStart);
        loadingCurtain.FadeIn(OnBattleStartFadeOutComplete);
    }

    /// <summary>
    /// If the parameters are not stored yet, the flag lets OnBattleReady leave as soon as they
    /// come.
    /// </summary>
    void OnBattleStartFadeOutComplete()
    {
        if (UserProfile.battleParameters != null) LeaveLobby();
        else isStartBattleAnimationFinished = true;
    }

    void OnBattleReady(BattleParameters parameters)
    {
        UserProfile.battleParameters = parameters;
        if (isStartBattleAnimationFinished) LeaveLobby();
    }

    void LeaveLobby()
    {
        ResourcesManager.UnloadUnusedResources(clearLoaded: true);
        ResourcesManager.RemoveAllLoadRequests();
        BattleLogic.LoadBattleScene();
    }

    public void StartSkirmishBattle()
    {
        OnBeforeBattle();
        if (!UserProfile.IsPredefinedEnemiesCompleted())
            UserProfile.SaveVictoriousEnemyTemplate(UserProfile.GetNextPredefinedSkirmishEnemyTemplateId());
        ServerConnection.StartSkirmishBattle(OnBattleReady);
    }

    public void StartCampaignBattle(string stageTemplate)
    {
        OnBeforeBattle();
        UserProfile.AddEnemyToStatistic(stageTemplate);
        // A null or empty equipmentTemplateId does not match the pattern, so no enemy template is
        // saved.
        if (CampaignTemplateList.Get(stageTemplate).equipmentTemplateId is { Length: > 0 } enemy) UserProfile.SaveVictoriousEnemyTemplate(enemy);
        ServerConnection.StartCampaignBattle(stageTemplate, OnBattleReady);
    }

    public void StartArmadaBattle()
    {
        OnBeforeBattle();
        Run(WaitForArmada());
    }

    IEnumerator<Wait> WaitForArmada()
    {
        // A null manager does not match either, so the wait goes on until one exists and is ready.
        // The next line relies on that.
        yield return Wait.Until(() => UserProfile.ArmadaManager is { IsReadyForNextBattle: true });
        OnBattleReady(UserProfile.ArmadaManager!.NextBattleParameters);
    }

    public void StartShortEventBattle(BattleParameters parameters)
    {
        OnBeforeBattle();
        OnBattleReady(parameters);
    }

    /// <summary>
    /// Does not wait as the armada does: the raid manager must already exist.
    /// </summary>
    public void StartRaidBattle()
    {
        OnBeforeBattle();
        OnBattleReady(UserProfile.RaidManager!.NextBattleParameters);
    }
}

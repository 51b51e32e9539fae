/*
 * Drives a battle from scene start to its running rules. OnStarted listens to the global events
 * and calls Reinit, which clears the previous battle's state and runs LateStart: ships first, then
 * rules, boosters and carried damage, then the battle listeners. The path goes on through Prepare,
 * PrepareBattle and StartBattle to SendStart, whose isBattleStarted lets OnStep advance the rules.
 * IsStartDelayed stops it at StartBattle until ForceStartBattle is called. MyShip, EnemyShip and
 * battleLogic are usable only after LateStart has set them.
 */
namespace Brinewake.Battle.Flow;

/// <summary>
/// Controls the battle scene: builds both ships, starts the rules, detects the end, and continues with the next battle or the lobby.
/// </summary>
public sealed partial class BattleLogic : SingletonBehaviour<BattleLogic>
{
    const float PanelSeconds = 1.5f, PauseFade = 0.3f;

    public required SceneObject playerPosition, enemyPosition, falseTargetHolder;
    public required Template<SceneObject> falseTargetTemplate;
    public Camera? battleCamera;
    public SceneObject? fakeCameraObject;

    IAudioService? audioPlayer;
    /// <summary>
    /// Reinit leaves the old rules here until LateStart replaces them; isBattleStarted being false
    /// keeps OnStep away from them meanwhile.
    /// </summary>
    SimpleBattleLogic? battleLogic;
    /// <summary>
    /// isMusicPlaying is reset not by Reinit but by EndBattle, which stops the music, so
    /// StartBattle does not start music that is still playing.
    /// </summary>
    bool isBattleStarted, isMusicPlaying;

    public SimpleBattleLogic? Rules => battleLogic;
    public BattleBoosterController? boosterController { get; private set; }
    public Ship MyShip { get; private set; } = null!;
    public Ship EnemyShip { get; private set; } = null!;
    public List<Ship> Ships { get; } = [];
    public SceneObject effectsTmp { get; private set; } = null!;
    public ShipsMovementController movementController { get; private set; } = null!;
    public bool IsBattleEnded { get; private set; }
    /// <summary>Set by the tutorial to delay the start or the exit.</summary>
    public bool IsStartDelayed { get; set; }
    public bool IsExitDelayed { get; set; }
    public Camera? BattleCamera => battleCamera;
    public SceneObject FalseTargetHolder => falseTargetHolder;
    public Template<SceneObject> FalseTargetTemplate => falseTargetTemplate;

    static BattleParameters Parameters => UserProfile.battleParameters!;
    static AbstractBattleUI? UI => AbstractBattleUI.DoesInstanceExist() ? AbstractBattleUI.Instance : null;

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    public static void LoadBattleScene() =>
        World.Current.Scenes.Load(GameStart.Scenes + "BattleScene" + Utils.Random(0, GameParameters.battleScenesCount));

    protected override void OnAwake()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        ResourcesManager.UnloadUnusedResources(true);
    }

    protected override void OnStarted()
    {
        effectsTmp = new SceneObject(World, "EffectsTmp", Object);
        this.Listen(GlobalEvents.BackgroundCameraActivate, ShowBattle);
        this.Listen(GlobalEvents.BackgroundCameraDeactivate, HideBattle);
        this.Listen(GlobalEvents.GameClosing, OnGameClosing);
        Reinit();
    }

    void ShowBattle() => SwitchCamera(true);
    void HideBattle() => SwitchCamera(false);

    void SwitchCamera(bool battle)
    {
        if (battleCamera != null) battleCamera.Object.Active = battle;
        if (fakeCameraObject != null) fakeCameraObject.Active = !battle;
    }

    /// <summary>Also starts each further battle of a raid or armada in the same scene.</summary>
    public void Reinit()
    {
        (reward, battleEndResponseRecieved, announceEnd) = (null, false, null);
        isBattleStarted = IsBattleEnded = IsStartDelayed = IsExitDelayed = false;
        BattleEventManager.Instance.Clear();
        if (BattleLog.DoesInstanceExist()) BattleLog.Instance.Reinit();
        movementController = World.Root.Find<ShipsMovementController>()!;
        movementController.Reinit();
        UI?.Reinit();
        // Has to precede SendStartAnalytics, which reads the parameters.
        UserProfile.battleParameters ??= CreateDefaultParameters();
        SendStartAnalytics();
        Run(LateStart(), Clock.Step);
    }

    /// <summary>Only needed when the scene is opened on its own.</summary>
    BattleParameters CreateDefaultParameters()
    {
        World.Log.Warn("Loading default battle parametrs...");
        return new() { playerProfile = UserProfile.Instance, enemyProfile = BuildProfiles.Create("SkirmishEnemy0", "enemy") };
    }

    // ---- the start

    IEnumerator<Wait> LateStart()
    {
        yield return Wait.Step;
        GlobalEventManager.SendEvent(GlobalEvents.BattleStarted);
        yield return Run(ResourcesManager.WeaponSettingsFactory.PreloadAll(), Clock.Step);
        yield return Run(CreateShips(), Clock.Step);
        // CreateShips leaves the list empty if either request failed.
        if (Ships.Count < 2)
        {
            LeaveBrokenBattle();
            yield break;
        }
        battleLogic = new(MyShip, EnemyShip);
        UseBoosters(battleLogic);
        // Needs the new rules, since carried damage is applied to them, and comes before
        // ListenToBattle, so events it causes cannot end the battle.
        AfterInitLogic();
        foreach (var ship in Ships) ship.shipObject!.CreateWeaponSpecialNodesForUI(battleLogic.graph.weaponSpecialNodes);
        // From here on, giving up counts as a defeat, even before the first shot.
        ListenToBattle();
        BattleEventManager.SendEvent(BattleEvents.BattleDataInited);
        UI?.UpdatePortraits();
        UI?.TryToShowHint();
        // Normally Prepare waits for the fade; without a UI or in FakeEditor it runs at once.
        if (UI is { } ui && UserProfile.currentBattleType != BattleType.FakeEditor) ui.FadeOut(Prepare);
        else
        {
            UI?.FadeOut(null);
            Prepare();
        }
    }

    void UseBoosters(SimpleBattleLogic rules)
    {
        // Made anew for each battle, as it works on the rules of that battle.
        boosterController = new(rules);
        // The booster was chosen for a skirmish, not for any other kind of battle.
        if (UserProfile.currentBattleType != BattleType.Skirmish) UserProfile.enabledBooster = "";
        boosterController.UseBooster(UserProfile.enabledBooster, true);
        boosterController.UseBooster(Parameters.eventBooster, true);
    }

    IEnumerator<Wait> CreateShips()
    {
        // In a further battle the ships of the last one are still in the scene.
        foreach (var ship in Ships) ship.shipObject?.Object.Destroy();
        Ships.Clear();
        // Both requests are sent before the wait, so neither ship waits for the other; the
        // player's comes first in the array and so in Ships.
        var requests = new[] { RequestShip(Parameters.playerProfile, false), RequestShip(Parameters.enemyProfile, true) };
        // A failed request counts as finished, or the wait would never end.
        yield return Wait.Until(() => Array.TrueForAll(requests, request => request.IsCompleted || request.Failed));
        if (Array.Exists(requests, request => request.Failed)) yield break;
        foreach (var request in requests)
        {
            var ship = request.ShipObject!.Ship;
            request.ShipObject.Object.Name = $"{(ship.IsEnemy ? "Team2" : "Team1")}_Ship_{ship.Data.template.type}";
            Ships.Add(ship);
            // Loaded before the update below, so that the bars start with the carried health.
            LoadCarriedState(ship);
            UpdateShipAndTeamHealth(ship);
        }
        ChooseNextShip(null, false);
        ChooseNextShip(null, true);
    }

    ShipRequest RequestShip(ProfileData profile, bool isEnemy)
    {
        var request = new ShipRequest(profile, profile.GetCurrentShip()!, isEnemy, isEnemy ? enemyPosition : playerPosition);
        request.Send();
        return request;
    }

    /// <summary>If a ship could not be loaded, returns to the lobby.</summary>
    void LeaveBrokenBattle()
    {
        World.Log.Error("A ship of this battle could not be loaded");
        UserProfile.battleParameters = null;
        World.Scenes.Load(GameStart.Scenes + "LobbyScene");
    }

    public void ChooseNextShip(Ship? currentShip, bool isEnemy)
    {
        // A null or unknown ship gives index -1, raised to 0, so the search starts at the front.
        var from = Math.Max(0, Ships.IndexOf(currentShip!));
        // Goes once round the list from the current ship. With two ships, null and isEnemy true,
        // index 0 is skipped as mine and index 1 becomes EnemyShip. If no ship fits, the old
        // choice stays.
        for (var i = 0; i < Ships.Count; i++)
        {
            var ship = Ships[(from + i) % Ships.Count];
            if (ship == currentShip || ship.IsDestroyed || ship.IsEnemy != isEnemy) continue;
            if (isEnemy) EnemyShip = ship;
            else MyShip = ship;
            return;
        }
    }

    void Prepare() => Run(PrepareBattle(), Clock.Step);

    IEnumerator<Wait> PrepareBattle()
    {
        if (!BattleTypeHelper.IsFake(UserProfile.currentBattleType))
        {
            UI?.ShowPrepareBattlePanel(MyShip.Owner!, EnemyShip.Owner!);
            yield return Wait.Seconds(PanelSeconds);
        }
        if (UserProfile.currentBattleType != BattleType.Fake) UI?.HidePrepareBattlePanel();
        // Sent before StartBattle so that a listener can still set IsStartDelayed.
        BattleEventManager.SendEvent(BattleEvents.BeforeBattleStart);
        StartBattle();
    }

    public void ForceStartBattle()
    {
        IsStartDelayed = false;
        StartBattle();
    }

    void StartBattle()
    {
        // The battle may be over already, because a surrender counts from ListenToBattle on.
        if (IsStartDelayed || IsBattleEnded) return;
        if (!isMusicPlaying)
            audioPlayer?.PlayBattleMusic(UserProfile.currentBattleType == BattleType.Campaign ? "music_battle_camp" : "music_battle");
        isMusicPlaying = true;
        Run(SendStart(), Clock.Step);
    }

    IEnumerator<Wait> SendStart()
    {
        var delay = GameParameters.battleStartDelay;
        // Even with a delay of 0 the start is one step later.
        yield return delay > 0 ? Wait.Seconds(delay) : Wait.Step;
        // A surrender during the delay leaves isBattleStarted false, so the rules never take a
        // step.
        if (IsBattleEnded) yield break;
        BattleEventManager.SendEvent(BattleEvents.BattleStarted);
        isBattleStarted = true;
    }

    protected override void OnStep(float seconds)
    {
        // isBattleStarted stays true after the end, so the rules go on, with shots in flight,
        // until the next Reinit.
        if (isBattleStarted) battleLogic!.HandleBattle(seconds);
    }

    /// <summary>Music and sea go on during a pause, but not the fight on deck.</summary>
    public void SetPaused(bool value)
    {
        World.TimeScale = value ? 0 : 1;
        // Only the boarding sound is handled here, and only while boarding is under way in a
        // battle not yet ended.
        if (IsBattleEnded || battleLogic is not { boardingStarted: true }) return;
        if (value) audioPlayer?.Stop("boardind_loop", PauseFade);
        else audioPlayer?.PlayBoardingSound();
    }

    // ---- health bars of both ships

    public void UpdateShipAndTeamHealth(Ship ship)
    {
        if (UI is not { } ui) return;
        // Sums all ships of the side, so the bar stands for the team and not just for this ship.
        var (now, whole) = GetTeamHeath(ship.IsEnemy);
        // The bar leaves out fractions, but a ship still afloat must not show 0.
        var shown = now > 0 ? MathF.Max(now, 1) : 0;
        // The share uses the exact value and the number the raised one: 0.4 of 100 points gives a
        // bar of 0.004 and the number 1.
        if (ship.IsEnemy) ui.SetEnemyHeath(now / whole, shown);
        else ui.SetMyHeath(now / whole, shown);
        UpdateCrewHealth(ship);
    }

    public (float Now, float Whole) GetTeamHeath(bool isEnemy)
    {
        var (now, whole) = (0f, 0f);
        foreach (var ship in Ships) if (ship.IsEnemy == isEnemy) (now, whole) = (now + ship.CurrentHp, whole + ship.TotalHp);
        return (now, whole);
    }

    static void UpdateCrewHealth(Ship ship)
    {
        if (UI is not { } ui) return;
        // The bar follows the summed health, the number the living sailors, so wounds move the bar
        // before the count drops.
        var (now, whole) = (ship.Crew.Sum(crew => crew.CurrentHp), ship.Crew.Sum(crew => crew.TotalHp));
        if (ship.IsEnemy) ui.SetEnemyCrewHeath(now / whole, ship.AliveCrewCount(), ship.Crew.Count);
        else ui.SetMyCrewHeath(now / whole, ship.AliveCrewCount(), ship.Crew.Count);
    }
}

namespace Brinewake.Lobby.Intro;

/// <summary>The intro for new players: a battle between two predefined ships with a dialog before and a film after it, then the lobby.</summary>
public sealed class IntroController : Component
{
    const string ENEMY_1_ID = "Intro_player", ENEMY_2_ID = "Intro_enemy", OPENING_DIALOG_ID = "intro_start", ENDING_DIALOG_ID = "intro_end";
    const string Report = "intro";

    IStorySystem? storySystem;
    IAudioService? audioService;

    /// <summary>Contains the whole battle, and is activated once both sides are known.</summary>
    public required SceneObject battleSceneObject;
    public required Animator timeLine;
    public required IntroVideoController introVideoController;
    public SceneObject[] objectToHideInDialogs = [];
    public float afterBattleDelay = 2;
    /// <summary>The ships' models with slack sails and flags, since the first line of the dialog says that there is no wind.</summary>
    public MeshKey[] becalmed = [];
    /// <summary>The intro starts with a close view; then the camera zooms out.</summary>
    public OrthoCameraAspectRatio? cameraSize;
    public float closeSize = 4.5f, drawBackSeconds = 1.6f;

    void Construct(IStorySystem? storySystem, IAudioService? audioService) => (this.storySystem, this.audioService) = (storySystem, audioService);

    protected override void OnStarted()
    {
        Tell("loaded");
        this.Listen(GlobalEvents.BattleStarted, OnBattleSceneLoaded);
        UserProfile.currentBattleType = BattleType.Fake;
        UserProfile.battleParameters = new() { breakOnBattleEnd = false, playerProfile = CrewOf(ENEMY_1_ID), enemyProfile = CrewOf(ENEMY_2_ID) };
        battleSceneObject.Active = true;
        ShowInterface(false);
        audioService?.PlayBattleMusic("music_battle");
    }

    static ProfileData CrewOf(string build) => ServerDataConverter.ConvertUserProfile(ServerSimulator.CreateEnemy(build, "", ""))!;

    static void Tell(string state) => AnalyticsUtils.SendEvent(Report, new Dictionary<string, object> { ["state"] = state });

    void ShowInterface(bool value)
    {
        foreach (var hidden in objectToHideInDialogs) hidden.Active = value;
    }

    void OnBattleSceneLoaded()
    {
        BattleLogic.Instance.IsStartDelayed = true;
        this.Listen(BattleEvents.BattleDataInited, _ => Open());
        this.Listen(BattleEvents.BattleEnded, _ => Run(EndBattle()));
    }

    void Open()
    {
        Becalm();
        timeLine.Play("opening");
        if (cameraSize is { } camera) Tween(closeSize, camera.CurrentSize, drawBackSeconds, camera.SetSize).Ease(Ease.OutQuad).Sparing();
    }

    void Becalm()
    {
        foreach (var model in battleSceneObject.FindAll<Model>())
            foreach (var calm in becalmed.Where(calm => calm.Name.EndsWith("/" + model.Mesh, StringComparison.Ordinal))) model.Mesh = calm;
    }

    /// <summary>Called by the opening animation. It must wait for the battle's start, which would otherwise run twice.</summary>
    public void PlayStartDialog() => Run(Talk());

    IEnumerator<Wait> Talk()
    {
        yield return Wait.Until(() => BattleUI.Instance.IsScreenLoaded);
        yield return Wait.Step;
        Show(OPENING_DIALOG_ID, OnOpeningDialogEnd);
    }

    void Show(string dialog, Action then)
    {
        ShowInterface(false);
        if (storySystem != null) storySystem.ShowDialogOnBlur(dialog, then, false);
        else then();
    }

    void OnOpeningDialogEnd()
    {
        ShowInterface(true);
        BattleLogic.Instance.ForceStartBattle();
        Tell("battle_start");
    }

    IEnumerator<Wait> EndBattle()
    {
        Tell("battle_end");
        yield return Wait.Seconds(afterBattleDelay);
        // The battle's music ends while the player is still reading.
        audioService?.PlayBattleMusic("music_result");
        Show(ENDING_DIALOG_ID, OnFinalDialogEnd);
    }

    void OnFinalDialogEnd()
    {
        Tell("video_start");
        introVideoController.LaunchVideo();
    }
}

/*
 * Shows a stage as won, open or locked, and plays the steps between these states as routines. Init
 * stores the state, lets the subclass fill in its look through Configure, and then starts the
 * routine that fits. Stages do not call each other: the won one sends CampaignDoneButtonAnimated,
 * CampaignView moves the line and sends CampaignTrailAnimated, and the next stage's waiting
 * routine goes on. A click on the active stage goes to the action that was given to Init.
 */
namespace Brinewake.Lobby.Campaign.Map;

/// <summary>
/// A stage on the map. After a victory, the stage is first marked as won, then the line to the next stage turns gold, and then the next stage is
/// activated.
/// </summary>
public abstract class CampaignAbstractButton : MapMarker
{
    const float DoneAnimationDelay = 0.5f;

    LoadingCurtain? loadingCurtain;
    IAudioService? audioPlayer;
    Action<string, bool, bool>? startBattleAction;
    Routine? fightAnimationRepeater;
    bool isActive, needDoneAnimation, needFightAnimation, showFightAnimate;

    public required SceneObject hud;
    public required Button button;
    public required AnimationService fightAnimation, doneAnimation;
    public float fightAnimationRepeaterTime = 120;

    protected bool IsCompleted { get; private set; }
    /// <summary>
    /// Without a curtain the comparison with null is false, so the map counts as uncovered and the
    /// routines do not wait for it.
    /// </summary>
    bool IsCovered => loadingCurtain?.IsVisible == true;

    void Construct(LoadingCurtain? loadingCurtain, IAudioService? audioPlayer) =>
        (this.loadingCurtain, this.audioPlayer) = (loadingCurtain, audioPlayer);

    protected override void OnCreated()
    {
        button.Clicked += OnStartBattleClick;
        // The event reaches all stages that listen, but only an active one takes it as the signal
        // to light up.
        this.Listen(LobbyEvents.CampaignTrailAnimated, () => showFightAnimate = isActive);
    }

    /// <param name="startBattleAction">Receives the stage's id, whether it is a region's boss, and whether it is the player's next one.</param>
    /// <param name="needDoneAnimation">Whether the stage has just been won.</param>
    /// <param name="needFightAnimation">Whether to wait for the line that leads to the stage.</param>
    public void Init(CampaignTemplate template, Action<string, bool, bool>? startBattleAction, bool isActive, bool isCompleted,
        bool needDoneAnimation, bool needFightAnimation)
    {
        (this.startBattleAction, this.isActive, IsCompleted) = (startBattleAction, isActive, isCompleted);
        (this.needDoneAnimation, this.needFightAnimation) = (needDoneAnimation, needFightAnimation);
        // Must be set before Configure, as must IsCompleted above: CampaignBossButton reads both
        // while it configures itself.
        Template = template;
        // The button stays hidden until RepeatFightAnimation has played once, so a stage cannot be
        // clicked while it is still being revealed.
        button.Object.Active = fightAnimation.Object.Active = doneAnimation.Object.Active = false;
        Configure(template);
        hud.Active = true;
        // Completion is checked first, so a stage that is both completed and active is shown as
        // won.
        if (isCompleted) Run(SetupCompletedButton());
        else if (isActive) Run(SetupFightButton());
        else markerSwapper.InstantEnable("locked");
    }

    protected CampaignTemplate Template { get; private set; } = null!;
    protected abstract void Configure(CampaignTemplate template);

    IEnumerator<Wait> SetupCompletedButton()
    {
        if (!needDoneAnimation)
        {
            markerSwapper.InstantEnable("done");
            yield break;
        }
        // Cleared before the first wait, so the flag is already down if the routine is stopped
        // halfway.
        MapMemory.IsVictoryUnseen = false;
        // Starts from the look of an open stage, so that the change to the won one can be seen.
        markerSwapper.InstantEnable("fight");
        yield return Wait.Until(() => !IsCovered);
        yield return Wait.Seconds(DoneAnimationDelay);
        audioPlayer?.Play("get_trophy_common");
        doneAnimation.Object.Active = true;
        markerSwapper.LerpEnable("done", FadeSeconds);
        doneAnimation.Play();
        yield return Wait.Until(() => doneAnimation.IsDone);
        LobbyEventManager.SendEvent(LobbyEvents.CampaignDoneButtonAnimated);
    }

    IEnumerator<Wait> SetupFightButton()
    {
        markerSwapper.InstantEnable(needFightAnimation ? "locked" : "fight");
        // When the stage waits for the line, both conditions must hold; otherwise the curtain
        // alone decides.
        yield return Wait.Until(() => !IsCovered && (showFightAnimate || !needFightAnimation));
        markerSwapper.LerpEnable("fight", FadeSeconds);
        fightAnimationRepeater ??= Run(RepeatFightAnimation());
    }

    IEnumerator<Wait> RepeatFightAnimation()
    {
        fightAnimation.Object.Active = true;
        fightAnimation.Play();
        yield return Wait.Until(() => fightAnimation.IsDone);
        button.Object.Active = true;
        while (true)
        {
            // Counted from the start of the previous play, except the first time, when it is
            // counted from the animation's end. With 120, later plays start 120 real seconds
            // apart.
            yield return Wait.RealSeconds(fightAnimationRepeaterTime);
            fightAnimation.Play();
        }
    }

    public void OnStartBattleClick()
    {
        // The last argument is true because only the active stage gets this far. A mini boss
        // passes false for the second one.
        if (isActive) startBattleAction?.Invoke(Template.id, Template.type == CampaignType.Boss, true);
    }
}

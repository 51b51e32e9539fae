namespace Brinewake.Lobby.Debriefing;

/// <summary>
/// One step of the results. It plays its main part, waits until the player has seen it, and hides it before the next step. If the player skips,
/// running animations jump to their end.
/// </summary>
public abstract class DebriefingStep : Component
{
    const float EnableSeconds = 0.3f, DisableSeconds = 0.15f, PunchSeconds = 0.4f, PunchScale = 1.35f;

    /// <summary>The clips that are playing now.</summary>
    readonly Dictionary<DebriefingAnimation, string> currentAnimations = [];

    public Group? canvasGroup;

    protected BattleDebriefing debriefing { get; private set; } = null!;
    protected IAudioService? audioPlayer { get; private set; }

    public int StepIndex { get; private set; }
    public bool NeedShowThisStep { get; protected set; }
    /// <summary>The results start when all steps are ready.</summary>
    public bool IsInitialized { get; protected set; }
    public bool IsPlaying { get; protected set; }
    /// <summary>While set, the step's time stands still.</summary>
    public bool IsSkipping { get; protected set; }
    public bool IsForceFinishing { get; protected set; }
    /// <summary>Whether the step shows advice, which stays until the player continues.</summary>
    public virtual bool HasAdvice => false;
    /// <summary>Duration of the step in seconds.</summary>
    public float StepTime { get; protected set; }
    public virtual float PlayedTime { get; set; }
    /// <summary>Seconds for which a finished step stays visible.</summary>
    public float ShowFinishTime { get; private set; }

    public float ToFinishTime => StepTime - ShowFinishTime;
    public bool IsShowed => PlayedTime >= ToFinishTime;
    public bool IsFinished => PlayedTime >= StepTime;

    public virtual void Init(BattleDebriefing debriefing, IAudioService? audioPlayer, int stepIndex)
    {
        ShowFinishTime = GameParameters.DebriefingShowFinishTime;
        (this.debriefing, this.audioPlayer, StepIndex) = (debriefing, audioPlayer, stepIndex);
        Object.Active = false;
        PlayedTime = 0;
        CheckConditions();
        IsForceFinishing = IsPlaying = IsSkipping = false;
        IsInitialized = true;
    }

    public virtual void CheckConditions() => NeedShowThisStep = true;
    public abstract void ResetAll();
    protected abstract IEnumerator<Wait> StepProcess();
    /// <summary>Hides the step before the next one begins.</summary>
    protected abstract IEnumerator<Wait> Leave();

    public Routine StartProcess()
    {
        IsPlaying = true;
        return Run(Playing());
    }

    IEnumerator<Wait> Playing()
    {
        yield return Run(StepProcess());
        yield return Run(StayUntilSeen());
        if (!debriefing.IsLast(this)) yield return Run(Leave());
        IsPlaying = false;
    }

    public void ForceFinish()
    {
        IsForceFinishing = true;
        foreach (var (animation, clip) in currentAnimations) animation.RewindToEnd(clip);
    }

    IEnumerator<Wait> StayUntilSeen()
    {
        // If the animations end earlier than planned, there is nothing left for a click to hurry, so it must already lead on.
        if (!debriefing.IsPause) PlayedTime = Math.Max(PlayedTime, ToFinishTime);
        yield return Wait.Until(() => IsShowed);
        yield return Wait.Until(() => IsFinished);
    }

    // ---- building blocks for processes

    protected Routine PlayAnimation(DebriefingAnimation animation, string clipName = "") => Run(Playing(animation, clipName));

    IEnumerator<Wait> Playing(DebriefingAnimation animation, string clipName)
    {
        if (IsForceFinishing)
        {
            animation.RewindToEnd(clipName);
            yield break;
        }
        currentAnimations[animation] = clipName;
        yield return Run(animation.Play(clipName));
        currentAnimations.Remove(animation);
    }

    protected void PlaySound(string sound)
    {
        if (!IsForceFinishing) audioPlayer?.Play(sound);
    }

    protected Routine WaitSeconds(float seconds) => Run(debriefing.Rest(seconds, () => IsForceFinishing));
    protected float TweenTime(float seconds) => IsForceFinishing ? 0 : seconds;

    protected Routine EnableRT(SceneObject? panel) => Run(Enabling(panel));

    IEnumerator<Wait> Enabling(SceneObject? panel)
    {
        if (panel is not { Active: false }) yield break;
        PlaySound("plate_appear");
        panel.Active = true;
        yield return Scaled(panel, debriefing.OutScale.X, 1, EnableSeconds, Ease.OutBack);
    }

    protected Routine DisableRT(SceneObject? panel) => Run(Disabling(panel));

    IEnumerator<Wait> Disabling(SceneObject? panel)
    {
        if (panel is not { Active: true }) yield break;
        yield return Scaled(panel, 1, debriefing.OutScale.X, DisableSeconds, Ease.InBack);
        panel.Active = false;
    }

    protected Routine ScalePunchRT(SceneObject? panel) => Run(Punching(panel));

    IEnumerator<Wait> Punching(SceneObject? panel)
    {
        if (IsForceFinishing || panel is not { Active: true }) yield break;
        PlaySound("info_plus");
        yield return Scaled(panel, 1, PunchScale, PunchSeconds, way => MathF.Sin(way * MathF.PI));
        panel.Scale = Vector3.One;
    }

    protected Routine ScaleWidth(SceneObject? panel, float from, float to) =>
        Run(Moving(panel, from, to, DisableSeconds, width => panel!.Rect!.Width = width));
    protected Routine MoveYRT(SceneObject? panel, float y, float duration) =>
        Run(Moving(panel, panel?.Rect?.Offset.Y ?? 0, y, duration, at => panel!.Rect!.Offset = panel.Rect.Offset with { Y = at }));

    IEnumerator<Wait> Moving(SceneObject? panel, float from, float to, float seconds, Action<float> set)
    {
        if (panel is not { Active: true }) yield break;
        if (IsForceFinishing) set(to);
        else yield return Tween(from, to, seconds, set);
    }

    Wait Scaled(SceneObject panel, float from, float to, float seconds, Func<float, float> ease)
    {
        if (IsForceFinishing)
        {
            Scale(panel, to);
            return Wait.Until(() => true);
        }
        var scaling = Tween(from, to, seconds, scale => Scale(panel, scale)).Ease(ease).Sparing();
        return Wait.Until(() =>
        {
            if (IsForceFinishing) scaling.Complete();
            return scaling.Done;
        });
    }

    /// <summary>Panels are transparent while they are small.</summary>
    void Scale(SceneObject panel, float scale)
    {
        panel.Scale = new(scale, scale, 1);
        (panel.Get<Group>() ?? panel.Add<Group>()).Alpha = Math.Clamp((scale - debriefing.OutScale.X) / (1 - debriefing.OutScale.X), 0, 1);
    }
}

/*
 * Setup is the way in: it ends whatever the previous call left running, then starts the wanted
 * state. Setup and Show display the text, Hide fades it out, and Complete runs TickOff, which
 * colours the task as done and then hides it. The tweens of this component and the ending routine
 * are shared by all states, so Setup clears both before anything new begins.
 */
namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>Shows the current task, with a tick when it is done.</summary>
public sealed class TutorialTask : Component
{
    const string TutorialTaskTrefix = "tutorial_task_";

    public enum State { Keep, Setup, Complete, Show, Hide }

    public sealed record Settings
    {
        [TextAfter(TutorialTaskTrefix)] public string textId = "";
        public State state;
    }

    Settings currentSettings = new();
    Routine? ending;
    IAudioService? audioPlayer;

    public required SceneObject container;
    public required Group background, taskTextCG;
    public required LocalizationKey taskLocalization;
    public required Text taskText;
    public required Image checkIcon;
    public Colour textDefaultColor, textCompleteColor, checkDefaultColor, checkCompleteColor;
    public float showTime = 0.2f, hideTime = 0.2f, completeColorChangeTime = 0.3f, completeHideDelay = 1.2f;

    bool IsAnimating => World.Tweens.Any(this);

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated() => container.Active = false;

    public void Setup(Settings settings)
    {
        // Otherwise the TickOff of the old task would go on and hide the new one.
        ending?.Stop();
        if (IsAnimating)
        {
            World.Tweens.Stop(this);
            // An interrupted animation jumps to its result: a task that was appearing is fully
            // visible, one that was leaving is gone. SetupNew relies on this when it checks
            // whether the container is active.
            if (currentSettings.state is State.Setup or State.Show) ShowCurrent();
            else if (currentSettings.state is State.Complete or State.Hide) container.Active = false;
        }
        // currentSettings stays too, so the next call still knows what the visible task was doing.
        if (settings.state == State.Keep) return;
        currentSettings = settings;
        if (settings.state is State.Setup or State.Show) SetupNew();
        else if (settings.state == State.Complete) Complete();
        else Hide();
    }

    void ShowCurrent()
    {
        taskLocalization.SetTextId(TutorialTaskTrefix + currentSettings.textId);
        Colour(0);
        background.Alpha = taskTextCG.Alpha = 1;
        container.Active = true;
    }

    void Colour(float done)
    {
        taskText.Colour = Blend(textDefaultColor, textCompleteColor, done);
        checkIcon.Colour = Blend(checkDefaultColor, checkCompleteColor, done);
    }

    static Colour Blend(Colour from, Colour to, float way)
    {
        return new(Mix(from.R, to.R), Mix(from.G, to.G), Mix(from.B, to.B), Mix(from.A, to.A));
        // Rounds each channel by itself. From 0 to 255, halfway is 127.5 and gives 128.
        byte Mix(byte a, byte b) => (byte)MathF.Round(float.Lerp(a, b, way));
    }

    void SetupNew()
    {
        var wasActive = container.Active;
        ShowCurrent();
        // A task that replaces a visible one only changes text and colours, without a fade.
        if (wasActive) return;
        background.Alpha = taskTextCG.Alpha = 0;
        Tween(0, 1, showTime, alpha => background.Alpha = alpha);
        // The text waits for the background. With the default of 0.2 seconds it fades from 0.2 to
        // 0.4.
        Tween(0, 1, showTime, alpha => taskTextCG.Alpha = alpha).Delay(showTime);
    }

    void Complete()
    {
        // A task that is not on screen has to appear before it can be ticked off.
        if (!container.Active) SetupNew();
        ending = Run(TickOff());
    }

    IEnumerator<Wait> TickOff()
    {
        // True only if Complete has just faded the task in. The extra wait gives the player time
        // to read it. With the defaults the tick then starts after 0.4 + 1.2 = 1.6 seconds,
        // otherwise at once.
        if (IsAnimating)
        {
            yield return Wait.Until(() => !IsAnimating);
            yield return Wait.Seconds(completeHideDelay);
        }
        audioPlayer?.Play("get_achievement");
        yield return Tween(0, 1, completeColorChangeTime, Colour);
        yield return Wait.Seconds(completeHideDelay);
        Hide();
    }

    void Hide()
    {
        if (!container.InUse)
        {
            container.Active = false;
            return;
        }
        Tween(1, 0, hideTime, alpha => taskTextCG.Alpha = alpha);
        // Reverses the order of appearance: the text goes first, then the background, and only
        // then is the container switched off.
        Tween(1, 0, hideTime, alpha => background.Alpha = alpha).Delay(hideTime).Then(() => container.Active = false);
    }
}

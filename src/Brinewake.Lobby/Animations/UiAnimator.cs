/*
 * Runs a list of steps from OnFrame, with a timer that holds the wait before the next step.
 * PlayAnimator only resets the elements and sets the animation going, so the first step starts in
 * a later frame update. Each change runs as a tween of its own and may outlast the wait of its
 * step. Stopping, or disabling the object, restores the original values and then calls the
 * completion callback.
 */
namespace Brinewake.Lobby.Animations;

/// <summary>Plays an animation in steps. Each step can play a sound, start particles and change the opacity, size and colour of elements.</summary>
public sealed class UiAnimator : Component
{
    /// <summary>The change of one value. The original value is stored before the first change, so that it can be restored.</summary>
    public abstract class BaseChange
    {
        bool saved;
        Tween? running;

        public Curve curve = new(new(0, 0), new(1, 1));
        public float duration = 0.3f;

        protected abstract void SaveDefaultValues();
        protected abstract Action<float> Move();
        protected abstract void Restore();

        public void Play(Func<float, Action<float>, Tween> start)
        {
            Save();
            // The old tween must stop before Move reads the current value, from which the new one
            // goes on.
            running?.Stop();
            running = start(duration, Move()).Ease(curve.At);
        }

        public void Reset()
        {
            // A change may be reset before it was ever played. Without saving here, Restore would
            // write a value that was never read from the element.
            Save();
            running?.Stop();
            Restore();
        }

        void Save()
        {
            // Saved only once, since a later call could find the element half changed.
            if (!saved) SaveDefaultValues();
            saved = true;
        }
    }

    public sealed class ChangeAlpha : BaseChange
    {
        float start;
        /// <summary>
        /// Must be set before the animator is played, stopped or disabled, because resetting reads
        /// the target of every step, even of one that is never reached.
        /// </summary>
        public Group? target;
        public float endValue;

        protected override void SaveDefaultValues() => start = target!.Alpha;
        protected override void Restore() => target!.Alpha = start;
        protected override Action<float> Move()
        {
            var from = target!.Alpha;
            return way => target!.Alpha = float.Lerp(from, endValue, way);
        }
    }

    public sealed class ChangeScale : BaseChange
    {
        Vector3 start;
        public SceneObject? target;
        public Vector3 endValue = Vector3.One;

        protected override void SaveDefaultValues() => start = target!.Scale;
        protected override void Restore() => target!.Scale = start;
        protected override Action<float> Move()
        {
            var from = target!.Scale;
            return way => target!.Scale = Vector3.Lerp(from, endValue, way);
        }
    }

    public sealed class ChangeColor : BaseChange
    {
        Colour start;
        public Image? target;
        public Colour endValue = Colour.White;

        protected override void SaveDefaultValues() => start = target!.Colour;
        protected override void Restore() => target!.Colour = start;
        protected override Action<float> Move()
        {
            var from = target!.Colour;
            return way => target!.Colour = new(Mix(from.R, endValue.R, way), Mix(from.G, endValue.G, way), Mix(from.B, endValue.B, way),
                Mix(from.A, endValue.A, way));
        }

        /// <summary>
        /// A curve may go beyond 1. From 200 to 255 at 1.2 gives 266, which is limited to 255 to
        /// fit into a byte.
        /// </summary>
        static byte Mix(byte from, byte to, float way) => (byte)Math.Clamp(float.Lerp(from, to, way), 0, 255);
    }

    public sealed class AnimationStep
    {
        public Particles[] playParticles = [];
        public ChangeColor[] changeColors = [];
        public ChangeAlpha[] changeAlphas = [];
        public ChangeScale[] changeScales = [];
        /// <summary>Seconds before the next step.</summary>
        public float waitTime;
        public string soundId = "";
        /// <summary>Whether to report the start of the next step.</summary>
        public bool sendStepEndEvent;

        internal IEnumerable<BaseChange> Changes => [.. changeAlphas, .. changeScales, .. changeColors];
        /// <summary>Without changes of size, for players who prefer reduced motion.</summary>
        internal IEnumerable<BaseChange> CalmChanges => [.. changeAlphas, .. changeColors];
    }

    IAudioService? audioPlayer;
    Action? completedCallback, stepEndCallback;
    bool isProcessing;
    float waitTimer;
    int stepIndex;

    public AnimationStep[] steps = [];

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    /// <summary>Completes a running animation first. If the object is hidden, the callbacks are kept until the next play or stop.</summary>
    public void PlayAnimator(Action? completedCallback = null, Action? stepEndCallback = null)
    {
        // Comes before the fields are set, so that the earlier caller's callback is called and not
        // the new one.
        if (isProcessing) Complete();
        (this.completedCallback, this.stepEndCallback) = (completedCallback, stepEndCallback);
        if (!Object.InUse) return;
        (waitTimer, stepIndex) = (0, 0);
        // All steps are reset before any starts. If two of them change the same element, both
        // therefore hold its original value.
        foreach (var step in steps) Reset(step);
        isProcessing = true;
    }

    public void PlayAnimatorTest() => PlayAnimator();

    public void StopAnimator()
    {
        // Cleared first, so that a callback that plays the animator again does not complete it a
        // second time.
        isProcessing = false;
        foreach (var step in steps) Reset(step);
        Complete();
    }

    protected override void OnDisabled() => StopAnimator();

    protected override void OnFrame(float seconds)
    {
        // At most one step starts per frame, even if its wait is 0. With a wait of 0.5, the next
        // one starts in the first frame that brings the timer to 0 or below.
        if (!isProcessing || (waitTimer -= seconds) > 0) return;
        // Reached only after the wait of the last step has passed as well. Without steps, the
        // animation completes in its first frame update.
        if (stepIndex == steps.Length)
        {
            isProcessing = false;
            Complete();
            return;
        }
        // Reported when the next step is due, just before it starts. The last step has no
        // successor, so its flag has no effect.
        if (stepIndex > 0 && steps[stepIndex - 1].sendStepEndEvent) Once.Call(ref stepEndCallback);
        Start(steps[stepIndex]);
        waitTimer = steps[stepIndex++].waitTime;
    }

    void Complete() => Once.Call(ref completedCallback);

    void Start(AnimationStep step)
    {
        if (step.soundId.Length > 0) audioPlayer?.Play(step.soundId);
        foreach (var particles in step.playParticles) particles.Play();
        foreach (var change in World.Display.ReducedMotion ? step.CalmChanges : step.Changes) change.Play((length, set) => Tween(0, 1, length, set));
    }

    void Reset(AnimationStep step)
    {
        if (step.soundId.Length > 0) audioPlayer?.Stop(step.soundId, 0);
        foreach (var particles in step.playParticles) particles.Stop();
        foreach (var change in step.Changes) change.Reset();
    }
}

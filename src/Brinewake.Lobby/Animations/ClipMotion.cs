namespace Brinewake.Lobby.Animations;

/// <summary>Applies the clips of its object's animator to an interface element: scale, opacity, vertical offset and rotation.</summary>
public sealed class ClipMotion : Component
{
    public sealed class Motion
    {
        public string clip = "";
        /// <summary>Curves over the seconds of the clip. Properties without a curve stay unchanged.</summary>
        public Curve? scale, alpha, rise, turn;
    }

    Animator animator = null!;
    Vector2 place;

    public Motion[] motions = [];
    /// <summary>The clip that starts whenever the element appears. Without it, code starts the clips.</summary>
    public string firstClip = "";

    protected override void OnCreated() => (animator, place) = (Object.Get<Animator>()!, Rect.Offset);

    protected override void OnEnabled()
    {
        if (firstClip.Length > 0) animator.Play(firstClip);
    }

    protected override void OnLateFrame(float seconds) => Apply();

    /// <summary>Applies the current clip at once, so that a newly chosen one is visible in the same frame.</summary>
    public void Apply()
    {
        if (animator.Current is not { } clip || Array.Find(motions, one => one.clip == clip.Name) is not { } motion) return;
        // With reduced motion, elements only fade in at their final position.
        var at = !World.Display.ReducedMotion ? animator.At : clip.Loop ? 0 : clip.Length;
        if (motion.scale?.At(at) is { } scale) Object.Scale = new(scale, scale, 1);
        if (motion.alpha?.At(animator.At) is { } alpha && Object.Get<Group>() is { } group) group.Alpha = alpha;
        if (motion.rise?.At(at) is { } rise) Rect.Offset = place + new Vector2(0, rise);
        if (motion.turn?.At(at) is { } turn) Object.Angles = new(0, 0, turn);
    }
}

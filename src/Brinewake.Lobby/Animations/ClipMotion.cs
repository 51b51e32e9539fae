namespace Brinewake.Lobby.Animations;

/// <summary>
/// Shows the clips of the animator beside it on an element of the interface: how large, visible, high and turned it is at each moment.
/// </summary>
public sealed class ClipMotion : Component
{
    public sealed class Motion
    {
        public string clip = "";
        /// <summary>Over the seconds of the clip. What is left out stays as it is.</summary>
        public Curve? scale, alpha, rise, turn;
    }

    Animator animator = null!;
    Vector2 place;

    public Motion[] motions = [];

    protected override void OnCreated() => (animator, place) = (Object.Get<Animator>()!, Rect.Offset);
    protected override void OnLateFrame(float seconds) => Apply();

    /// <summary>At once, for a clip that has just been chosen.</summary>
    public void Apply()
    {
        if (animator.Current is not { } clip || Array.Find(motions, one => one.clip == clip.Name) is not { } motion) return;
        // Those who asked for calm see things fade in where they will stand.
        var at = !World.Display.Calm ? animator.At : clip.Loop ? 0 : clip.Length;
        if (motion.scale?.At(at) is { } scale) Object.Scale = new(scale, scale, 1);
        if (motion.alpha?.At(animator.At) is { } alpha && Object.Get<Group>() is { } group) group.Alpha = alpha;
        if (motion.rise?.At(at) is { } rise) Rect.Offset = place + new Vector2(0, rise);
        if (motion.turn?.At(at) is { } turn) Object.Angles = new(0, 0, turn);
    }
}

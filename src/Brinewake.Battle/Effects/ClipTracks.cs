namespace Brinewake.Battle.Effects;

/// <summary>
/// Animates the parts of a model along the curves of the current clip. Updated every frame, and also in the step in which a shot starts from a part.
/// </summary>
public sealed class ClipTracks : Component
{
    /// <summary>The movement of one part in one state: curves over the clip, from 0 to 1, added to the part's own position and rotation.</summary>
    public sealed class Track
    {
        public required string state;
        /// <summary>Found by name, since models share the movements but have parts of their own.</summary>
        public required string part;
        public Curve? x, y, z, turnX, turnY, turnZ;
        /// <summary>Multiplied with the part's own scale.</summary>
        public Curve? wide, high, deep;
        /// <summary>The variant of the state's clips that this track belongs to; -1 for all.</summary>
        public int variant = -1;

        internal bool Stretches => wide != null || high != null || deep != null;
    }

    const float Degree = MathF.PI / 180, BlendSeconds = 0.15f;

    public Track[] tracks = [];
    /// <summary>Smooths the curves, so that parts do not change direction abruptly.</summary>
    public bool smooth;
    /// <summary>Whether curves are defined over seconds instead of 0 to 1.</summary>
    public bool inSeconds;
    /// <summary>
    /// The longest time in which the parts pass from one clip into the next. Of a crew that does the same, each sailor begins a little later or earlier.
    /// With 0, as for guns, the next clip begins abruptly.
    /// </summary>
    public float passSeconds;
    Animator animator = null!;
    Clip? shown;
    readonly List<Track> running = [], gesture = [];
    float gestureAt, gestureSeconds;
    (Clip? Clip, float Offset) seen;
    /// <summary>How long the parts have been passing into the current clip, and how much of the way they have gone.</summary>
    float passSince, passShare = 1;
    readonly Dictionary<string, Part> parts = [];
    sealed record Part(SceneObject Object, Vector3 Place, Quaternion Turn, Vector3 Size)
    {
        /// <summary>Its pose in the last frame while it passes into another clip.</summary>
        public (Vector3 Place, Quaternion Turn) Seen { get; set; }
    }

    /// <summary>Share of a loop by which this copy runs ahead. Clips with events ignore it, since the battle depends on them.</summary>
    public float Offset { get; set; }

    protected override void OnCreated()
    {
        animator = Object.Get<Animator>()!;
        foreach (var track in tracks)
            if (!parts.ContainsKey(track.part) && Object.Find<SceneObject>(track.part) is { } part)
                parts[track.part] = new(part, part.Position, part.Rotation, part.Scale);
    }

    bool IsPassing => passShare < 1;

    protected override void OnFrame(float seconds)
    {
        if (seen != (animator.Current, Offset)) Leave();
        Pose();
        if (IsPassing) Pass(seconds);
        if (gesture.Count > 0) ShowGesture(seconds);
    }

    void Leave()
    {
        // The first pose is not preceded by another.
        if (seen.Clip != null && passSeconds > 0) (passSince, passShare) = (0, 0);
        seen = (animator.Current, Offset);
        foreach (var part in parts.Values) part.Seen = (part.Object.Position, part.Object.Rotation);
    }

    /// <summary>Each frame goes on from the last, since the way from the first pose to one that moves on could suddenly lead around the other side.</summary>
    void Pass(float seconds)
    {
        passSince += seconds;
        var (before, now) = (passShare, Math.Clamp(passSince / passSeconds * 2 - Offset, 0, 1));
        var step = (now - before) / (1 - before);
        passShare = now;
        foreach (var part in parts.Values)
            (part.Object.Position, part.Object.Rotation) = part.Seen =
                (Vector3.Lerp(part.Seen.Place, part.Object.Position, step), Quaternion.Slerp(part.Seen.Turn, part.Object.Rotation, step));
    }

    /// <summary>Shows another state once, on top of the current clip, which goes on.</summary>
    public void Gesture(string state)
    {
        RestGesture();
        gesture.Clear();
        if (animator.Clips.Find(clip => clip.State == state) is not { } shown) return;
        gesture.AddRange(tracks.Where(track => track.state == state && parts.ContainsKey(track.part)));
        (gestureAt, gestureSeconds) = (0, shown.Length);
    }

    void ShowGesture(float seconds)
    {
        var at = (gestureAt += seconds) / gestureSeconds;
        var share = Math.Clamp(Math.Min(gestureAt, gestureSeconds - gestureAt) / BlendSeconds, 0, 1);
        foreach (var track in gesture)
        {
            var part = parts[track.part];
            part.Object.Rotation = Quaternion.Slerp(part.Object.Rotation, Turned(track, at) * part.Turn, share);
        }
        // By now the parts are back in the clip's pose, and must stay there.
        if (at >= 1) gesture.Clear();
    }

    void RestGesture()
    {
        foreach (var track in gesture) parts[track.part].Object.Rotation = parts[track.part].Turn;
    }

    /// <summary>A part's position in this step. The last frame may be several steps old.</summary>
    public static Vector3 PlaceOf(SceneObject part)
    {
        for (var at = part; at != null; at = at.Parent) at.Get<ClipTracks>()?.Pose();
        return part.WorldPosition;
    }

    public void Pose()
    {
        RestGesture();
        if (animator.Current != shown) Choose(animator.Current);
        else if (IsPassing) Rest();
        if (shown == null || running.Count == 0) return;
        var at = animator.At / shown.Length;
        if (shown is { Loop: true, Events.Count: 0 }) at = (at + Offset) % 1;
        if (inSeconds) at *= shown.Length;
        foreach (var track in running)
        {
            var part = parts[track.part];
            part.Object.Position = part.Place + Read(track.x, track.y, track.z, at);
            part.Object.Rotation = Turned(track, at) * part.Turn;
            if (track.Stretches) part.Object.Scale = part.Size * Read(track.wide, track.high, track.deep, at, usual: 1);
        }
    }

    Quaternion Turned(Track track, float at)
    {
        var angles = Read(track.turnX, track.turnY, track.turnZ, at) * Degree;
        return Quaternion.CreateFromYawPitchRoll(angles.Y, angles.X, angles.Z);
    }

    Vector3 Read(Curve? x, Curve? y, Curve? z, float at, float usual = 0)
    {
        return new(Value(x), Value(y), Value(z));
        float Value(Curve? curve) => curve == null ? usual : smooth ? curve.Smooth(at) : curve.At(at);
    }

    void Choose(Clip? clip)
    {
        shown = clip;
        running.Clear();
        Rest();
        if (clip == null) return;
        var variant = animator.Clips.FindAll(other => other.State == clip.State).IndexOf(clip);
        foreach (var track in tracks)
            if (track.state == clip.State && (track.variant < 0 || track.variant == variant) && parts.ContainsKey(track.part)) running.Add(track);
    }

    void Rest()
    {
        foreach (var part in parts.Values) (part.Object.Position, part.Object.Rotation) = (part.Place, part.Turn);
    }
}

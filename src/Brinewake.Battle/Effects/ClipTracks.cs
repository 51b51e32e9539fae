namespace Brinewake.Battle.Effects;

/// <summary>Moves the parts of a model as the running clip says. The picture needs it once a frame, a shot at the step in which it leaves.</summary>
public sealed class ClipTracks : Component
{
    /// <summary>What one part does while a state shows: curves over the clip, from 0 to 1, added to the part's own place and turn.</summary>
    public sealed class Track
    {
        public required string state;
        /// <summary>By name: the parts come with each model, the movements are shared.</summary>
        public required string part;
        public Curve? x, y, z, turnX, turnY, turnZ;
        /// <summary>Times the part's own size.</summary>
        public Curve? wide, high, deep;
        /// <summary>Of several clips of one state, the one this belongs to; -1 for all.</summary>
        public int variant = -1;

        internal bool Stretches => wide != null || high != null || deep != null;
    }

    const float Degree = MathF.PI / 180;

    public Track[] tracks = [];
    /// <summary>The parts take no corners on their way.</summary>
    public bool smooth;
    /// <summary>The curves count the clip's seconds and not its share.</summary>
    public bool inSeconds;
    Animator animator = null!;
    Clip? shown;
    readonly List<Track> running = [];
    readonly Dictionary<string, Part> parts = [];
    sealed record Part(SceneObject Object, Vector3 Place, Quaternion Turn, Vector3 Size);

    /// <summary>The share of a loop by which this copy runs ahead, unless the battle waits for the clip's events.</summary>
    public float Offset { get; set; }

    protected override void OnCreated()
    {
        animator = Object.Get<Animator>()!;
        foreach (var track in tracks)
            if (!parts.ContainsKey(track.part) && Object.Find<SceneObject>(track.part) is { } part)
                parts[track.part] = new(part, part.Position, part.Rotation, part.Scale);
    }

    protected override void OnFrame(float seconds) => Pose();

    /// <summary>Where a part is in this step. The last frame may be some steps old.</summary>
    public static Vector3 PlaceOf(SceneObject part)
    {
        for (var at = part; at != null; at = at.Parent) at.Get<ClipTracks>()?.Pose();
        return part.WorldPosition;
    }

    public void Pose()
    {
        if (animator.Current != shown) Choose(animator.Current);
        if (shown == null || running.Count == 0) return;
        var at = animator.At / shown.Length;
        if (shown is { Loop: true, Events.Count: 0 }) at = (at + Offset) % 1;
        if (inSeconds) at *= shown.Length;
        foreach (var track in running)
        {
            var part = parts[track.part];
            var angles = Read(track.turnX, track.turnY, track.turnZ, at) * Degree;
            part.Object.Position = part.Place + Read(track.x, track.y, track.z, at);
            part.Object.Rotation = Quaternion.CreateFromYawPitchRoll(angles.Y, angles.X, angles.Z) * part.Turn;
            if (track.Stretches) part.Object.Scale = part.Size * Read(track.wide, track.high, track.deep, at, usual: 1);
        }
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
        foreach (var part in parts.Values) (part.Object.Position, part.Object.Rotation) = (part.Place, part.Turn);
        if (clip == null) return;
        var variant = animator.Clips.FindAll(other => other.State == clip.State).IndexOf(clip);
        foreach (var track in tracks)
            if (track.state == clip.State && (track.variant < 0 || track.variant == variant) && parts.ContainsKey(track.part)) running.Add(track);
    }
}

namespace Brinewake.Presentation.Effects;

/// <summary>Moves the parts of a model as the running clip says. Only the picture needs it.</summary>
public sealed class ClipTracks : Component
{
    /// <summary>What one part does while a state shows: curves over the clip, from 0 to 1, added to the part's own place and turn.</summary>
    public sealed class Track
    {
        public required string state;
        public required SceneObject part;
        public Curve? x, y, z, turnX, turnY, turnZ;
        /// <summary>Of several clips of one state, the one this belongs to; -1 for all.</summary>
        public int variant = -1;

        internal Vector3 Place(float at) => new(x?.At(at) ?? 0, y?.At(at) ?? 0, z?.At(at) ?? 0);
        internal Vector3 Turn(float at) => new(turnX?.At(at) ?? 0, turnY?.At(at) ?? 0, turnZ?.At(at) ?? 0);
    }

    const float Degree = MathF.PI / 180;

    public Track[] tracks = [];
    Animator animator = null!;
    Clip? shown;
    readonly List<Track> running = [];
    readonly Dictionary<SceneObject, (Vector3 Place, Quaternion Turn)> rest = [];

    /// <summary>The share of a loop by which this copy runs ahead.</summary>
    public float Offset { get; set; }

    protected override void OnCreated()
    {
        animator = Object.Get<Animator>()!;
        foreach (var track in tracks) rest.TryAdd(track.part, (track.part.Position, track.part.Rotation));
    }

    protected override void OnFrame(float seconds)
    {
        if (animator.Current != shown) Choose(animator.Current);
        if (shown == null || running.Count == 0) return;
        var at = animator.At / shown.Length;
        if (shown.Loop) at = (at + Offset) % 1;
        foreach (var track in running)
        {
            var (place, turn) = rest[track.part];
            var angles = track.Turn(at) * Degree;
            track.part.Position = place + track.Place(at);
            track.part.Rotation = Quaternion.CreateFromYawPitchRoll(angles.Y, angles.X, angles.Z) * turn;
        }
    }

    void Choose(Clip? clip)
    {
        shown = clip;
        running.Clear();
        foreach (var (part, (place, turn)) in rest) (part.Position, part.Rotation) = (place, turn);
        if (clip == null) return;
        var variant = animator.Clips.FindAll(other => other.State == clip.State).IndexOf(clip);
        foreach (var track in tracks) if (track.state == clip.State && (track.variant < 0 || track.variant == variant)) running.Add(track);
    }
}

using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Drawing;

/// <summary>
/// Simulation steps run 50 times a second, independent of the frame rate. Objects moved by steps are therefore drawn between their last two
/// positions. Objects moved afterwards, in frames, are drawn where they are.
/// </summary>
sealed class Smoothing
{
    const float JumpDistance = 2, JumpTurn = 0.85f;
    const int NotesPerSweep = 512;

    record struct Place(Vector3 At, Quaternion Turn, Vector3 Scale)
    {
        public static Place Of(SceneObject thing) => new(thing.Position, thing.Rotation, thing.Scale);
    }

    struct Track
    {
        public SceneObject? Parent;
        public Place Before, After;
        public long StepBefore, StepAfter;
    }

    readonly Dictionary<SceneObject, Track> tracks = [];
    int notes;

    /// <summary>Call after the simulation steps of a frame.</summary>
    public void Note(World world)
    {
        if (++notes % NotesPerSweep == 0)
            foreach (var gone in tracks.Keys.Where(thing => !thing.InUse).ToArray()) tracks.Remove(gone);
        Note(world.Root, world.StepCount);
    }

    void Note(SceneObject thing, long step)
    {
        foreach (var child in thing.Children)
        {
            if (!child.Active || VisibleObjects.IsFlat(child)) continue;
            ref var track = ref CollectionsMarshal.GetValueRefOrAddDefault(tracks, child, out var known);
            var now = Place.Of(child);
            // An object that was hidden for a while, or had another parent, has no valid earlier position.
            var followed = known && track.StepAfter >= step - 8 && track.Parent == thing && !Jumped(track.After, now, step - track.StepAfter);
            (track.Before, track.StepBefore) = followed ? (track.After, track.StepAfter) : (now, step - 1);
            (track.Parent, track.After, track.StepAfter) = (thing, now, step);
            Note(child, step);
        }
    }

    static bool Jumped(in Place from, in Place to, long steps) =>
        Vector3.DistanceSquared(from.At, to.At) > JumpDistance * JumpDistance * steps * steps
        || MathF.Abs(Quaternion.Dot(from.Turn, to.Turn)) < JumpTurn;

    /// <summary>The interpolated matrix relative to the parent.</summary>
    public Matrix4x4 PlaceOf(SceneObject thing)
    {
        var place = Place.Of(thing);
        if (tracks.TryGetValue(thing, out var track) && track.After == place && track.Before != place)
        {
            var way = Math.Clamp((track.StepAfter - 1 + thing.World.StepFraction - track.StepBefore) / (track.StepAfter - track.StepBefore), 0, 1);
            place = new(Vector3.Lerp(track.Before.At, place.At, way), Quaternion.Slerp(track.Before.Turn, place.Turn, way),
                Vector3.Lerp(track.Before.Scale, place.Scale, way));
        }
        var matrix = Matrix4x4.CreateFromQuaternion(thing.Lean.IsIdentity ? place.Turn : place.Turn * thing.Lean);
        (matrix.X, matrix.Y, matrix.Z) = (matrix.X * place.Scale.X, matrix.Y * place.Scale.Y, matrix.Z * place.Scale.Z);
        matrix.Translation = place.At;
        return matrix;
    }
}

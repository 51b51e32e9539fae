namespace Brinewake.Battle.Ships.Models;

/// <summary>Points on an object, of which a random one is chosen at a time, never the same twice in a row.</summary>
public sealed class PointsList : Component
{
    public readonly record struct Pose(Vector3 position, Quaternion rotation);

    public SceneObject[] points = [];
    List<Pose> poses = [];
    int lastRandomPoint;

    protected override void OnCreated() => poses = [.. points.Select(point => new Pose(Object.ToLocal(point.WorldPosition), point.Rotation))];

    public int Count() => poses.Count;
    public Vector3 GetPointPosition(int index) => Vector3.Transform(poses[index].position, Object.ToWorld);
    public Quaternion GetPointRotation(int index) => poses[index].rotation;

    public Vector3 GetRandomPointPosition()
    {
        if (poses.Count < 2) return poses.Count == 0 ? Object.WorldPosition : GetPointPosition(0);
        // Chosen from the other points, so the last one cannot be repeated.
        var next = World.Random.Effects.Range(0, poses.Count - 1);
        lastRandomPoint = next < lastRandomPoint ? next : next + 1;
        return GetPointPosition(lastRandomPoint);
    }

    public void Shuffle() => World.Random.Effects.Shuffle(poses);
}

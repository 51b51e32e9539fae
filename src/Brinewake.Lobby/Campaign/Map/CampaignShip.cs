namespace Brinewake.Lobby.Campaign.Map;

/// <summary>A ship model that marks the player's position, beside his next stage.</summary>
public sealed class CampaignShip : Component
{
    const float Heading = 118, Heel = 3, Roll = 2.2f, Nod = 9, NodSeconds = 1.1f;
    static readonly Vector3 berth = new(-2.5f, 0, -1.3f);

    float heading = Heading, pitch, time;

    public void MoorAt(Vector3 stage) => (Object.Position, heading) = (stage with { Y = 0 } + berth, Heading);

    /// <param name="way">From the next stage back to the last one.</param>
    public void Sail(IReadOnlyList<Vector3> way, float seconds) => Tween(way.Count - 1, 0, seconds, at =>
    {
        var before = Object.Position;
        var (from, to) = (way[(int)at], way[Math.Min((int)at + 1, way.Count - 1)]);
        MoorAt(Vector3.Lerp(from, to, at % 1));
        // The ship leaves her place and turns towards the next one in a curve.
        var course = Turning.Yaw(Turning.Along(Object.Position - before));
        if (Object.Position != before) heading = float.Lerp(Heading, course, Math.Min(1, Math.Min(at, way.Count - 1 - at) / 2));
    }).Ease(Ease.InOut(Ease.InCubic)).Then(() => Tween(1, 0, NodSeconds, left => pitch = Nod * left * MathF.Sin(left * 2 * MathF.Tau)).Sparing());

    protected override void OnFrame(float seconds)
    {
        if (!World.Display.ReducedMotion) time += seconds;
        Object.Angles = new(pitch + Heel * MathF.Sin(time * 0.9f), heading, Roll * MathF.Sin(time * 1.3f));
    }
}

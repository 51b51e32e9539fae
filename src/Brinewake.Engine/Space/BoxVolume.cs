namespace Brinewake.Engine.Space;

public sealed class BoxVolume : Volume
{
    public Vector3 Size { get; set; } = Vector3.One;
    public Vector3 Centre { get; set; }
    protected override Vector3 NearestLocal(Vector3 point) => Vector3.Clamp(point, Centre - Size / 2, Centre + Size / 2);
}

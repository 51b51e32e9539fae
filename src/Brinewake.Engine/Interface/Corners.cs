namespace Brinewake.Engine.Interface;

public readonly record struct Corners(Vector3 BottomLeft, Vector3 TopLeft, Vector3 TopRight, Vector3 BottomRight)
{
    public Vector3 Centre => (BottomLeft + TopRight) / 2;
}

namespace Brinewake.Engine.Space;

public sealed class Camera : Component
{
    public float ViewHeight { get; set; } = 15;
    /// <summary>Field of view in degrees; 0 for a picture without perspective.</summary>
    public float ViewAngle { get; set; }
    /// <summary>Size of the picture, which fills the window.</summary>
    public Vector2 Screen => World.Ui.Screen;

    /// <summary>The line of sight through a screen point.</summary>
    public (Vector3 From, Vector3 Along) Ray(Vector2 point)
    {
        var at = (point - Screen / 2) / Screen.Y;
        var (right, up, forward) = (Object.Right, Object.Up, Object.Forward);
        if (ViewAngle <= 0) return (Object.WorldPosition + (right * at.X + up * at.Y) * ViewHeight, forward);
        var spread = 2 * MathF.Tan(ViewAngle * MathF.PI / 360);
        return (Object.WorldPosition, Vector3.Normalize(forward + (right * at.X + up * at.Y) * spread));
    }

    /// <summary>Where a point of the world appears; z is its distance ahead.</summary>
    public Vector3 ToScreen(Vector3 point)
    {
        var seen = Vector3.Transform(point - Object.WorldPosition, Quaternion.Conjugate(Object.WorldRotation));
        var height = ViewAngle <= 0 ? ViewHeight : 2 * MathF.Tan(ViewAngle * MathF.PI / 360) * seen.Z;
        return new(seen.X / height * Screen.Y + Screen.X / 2, seen.Y / height * Screen.Y + Screen.Y / 2, seen.Z);
    }
}

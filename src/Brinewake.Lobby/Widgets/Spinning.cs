namespace Brinewake.Lobby.Widgets;

/// <summary>Rotates its object continuously, like a ship's wheel.</summary>
public sealed class Spinning : Component
{
    /// <summary>Degrees per second.</summary>
    public float speed = 60;

    protected override void OnFrame(float seconds)
    {
        if (!World.Display.ReducedMotion) Object.Angles = new Vector3(0, 0, (float)(World.RealTime * speed % 360));
    }
}

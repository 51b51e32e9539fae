namespace Brinewake.Lobby.Widgets;

/// <summary>Turns its object for ever: a ship's wheel, a ray fan.</summary>
public sealed class Spinning : Component
{
    /// <summary>Degrees a second.</summary>
    public float speed = 60;

    protected override void OnFrame(float seconds)
    {
        if (!World.Display.Calm) Object.Angles = new Vector3(0, 0, (float)(World.RealTime * speed % 360));
    }
}

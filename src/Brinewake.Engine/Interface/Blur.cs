namespace Brinewake.Engine.Interface;

/// <summary>Shows all that was drawn before it, blurred.</summary>
public sealed class Blur : Widget
{
    public float Strength { get; set; } = 1;
    /// <summary>Keeps the picture taken when it was enabled, so that what lies below need not be drawn again.</summary>
    public bool Frozen { get; set; } = true;
    public Colour Shade { get; set; } = new(0, 0, 0, 0);
    /// <summary>Counts the pictures asked for; the renderer takes a new one whenever it changes.</summary>
    public int Picture { get; private set; }

    /// <summary>Whether the last picture fades out above the new one and the window in front of it.</summary>
    public bool Dissolves { get; private set; }

    /// <summary>The real time when the last window opened. What lies behind it becomes blurred within a moment.</summary>
    public double Since { get; private set; } = double.NegativeInfinity;

    /// <summary>The window that was above the last picture and now lies below the new one.</summary>
    public SceneObject? Covered { get; private set; }

    protected internal override void OnEnabled() => Since = World.RealTime;

    public void TakeAgain(bool dissolves = false) => (Picture, Dissolves) = (Picture + 1, dissolves);

    /// <summary>Another window opens above the one that was in front. Call this before taking the new picture.</summary>
    public void Cover(SceneObject? window) => (Covered, Since) = (window, World.RealTime);
}

namespace Brinewake.Lobby.Windows;

/// <summary>Reveals and hides the object from one side to the other, with a soft edge.</summary>
public sealed class DissolveAnimation : FadeAnimation
{
    /// <summary>The side that appears first, and the one that disappears last: 1 for left, -1 for right.</summary>
    public int fadeInDirection = 1, fadeOutDirection = -1;

    public override void FadeIn(Action? callback = null)
    {
        Turn(fadeInDirection);
        base.FadeIn(callback);
    }

    public override void FadeOut(Action? callback = null)
    {
        Turn(fadeOutDirection);
        base.FadeOut(callback);
    }

    /// <summary>An animation that is reversed half-way keeps its direction.</summary>
    void Turn(int direction)
    {
        if (canvasGroup.Alpha is <= 0 or >= 1) canvasGroup.Direction = direction;
    }
}

namespace Brinewake.Lobby.Windows;

/// <summary>Covers from one side and uncovers to one, with a soft edge.</summary>
public sealed class DissolveAnimation : FadeAnimation
{
    /// <summary>Where it shows first, and last: 1 at the left, -1 at the right.</summary>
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

    /// <summary>Half-way it goes back as it came.</summary>
    void Turn(int direction)
    {
        if (canvasGroup.Alpha is <= 0 or >= 1) canvasGroup.Direction = direction;
    }
}

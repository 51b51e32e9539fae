namespace Brinewake.Lobby.Animations;

/// <summary>Lets a window grow a little as it opens, also while the game is paused.</summary>
public sealed class WindowPop : Component
{
    public float from = 0.92f, seconds = 0.22f;

    protected override void OnEnabled() => Tween(from, 1, seconds, scale => Object.Scale = new(scale, scale, 1)).Ease(Ease.OutBack).InRealTime().Sparing();
}

namespace Brinewake.Lobby.Animations;

/// <summary>Lets a window grow a little and fade in as it opens, also while the game is paused.</summary>
public sealed class WindowPop : Component
{
    public float from = 0.92f, seconds = 0.22f, fadeSeconds = 0.12f;
    Group group = null!;

    protected override void OnCreated() => group = Object.Get<Group>() ?? Object.Add<Group>();

    protected override void OnEnabled()
    {
        group.Alpha = 0;
        Tween(from, 1, seconds, scale => Object.Scale = new(scale, scale, 1)).Ease(Ease.OutBack).InRealTime().Sparing();
        Tween(0, 1, fadeSeconds, alpha => group.Alpha = alpha).InRealTime();
    }
}

namespace Brinewake.Lobby.Animations;

/// <summary>Lets a window grow a little and fade in as it opens, also while the game is paused, and keeps it on the screen.</summary>
public sealed class WindowPop : Component
{
    // What stands at the screen's top and bottom, and the title above the window's own edge.
    const float DesignHeight = 1080, Strip = 100, Rim = 12, Title = 38;

    public float from = 0.92f, seconds = 0.22f, fadeSeconds = 0.12f;
    Group group = null!;
    TopDataPanel? topPanel;
    Vector2 place;
    float grown = 1;

    void Construct(TopDataPanel? topPanel) => this.topPanel = topPanel;

    protected override void OnCreated()
    {
        group = Object.Get<Group>() ?? Object.Add<Group>();
        place = Rect.Offset;
    }

    protected override void OnEnabled()
    {
        group.Alpha = 0;
        Tween(from, 1, seconds, scale => grown = scale).Ease(Ease.OutBack).InRealTime().Sparing();
        Tween(0, 1, fadeSeconds, alpha => group.Alpha = alpha).InRealTime();
    }

    /// <summary>A larger interface leaves less room than the windows were drawn for.</summary>
    protected override void OnLateFrame(float seconds)
    {
        var (screen, tall) = (Object.Parent!.Rect!.Size.Y, Rect.Size.Y);
        var (fit, down) = (1f, 0f);
        // One that stands in a frame of its own is as large as that.
        if (screen < DesignHeight && screen == Object.FindAbove<Surface>()!.Rect.Size.Y)
        {
            var top = topPanel is { IsEnabled: true } && topPanel.IsRightPanelEnabled() ? Strip : Rim;
            fit = MathF.Min(1, (screen - top - Rim) / (tall + Title));
            var (above, below) = (screen / 2 - place.Y - (tall / 2 + Title) * fit, screen / 2 + place.Y - tall / 2 * fit);
            down = MathF.Max(0, top - above) - MathF.Max(0, Rim - below);
        }
        Rect.Offset = place - new Vector2(0, down);
        Object.Scale = new(grown * fit, grown * fit, 1);
    }
}

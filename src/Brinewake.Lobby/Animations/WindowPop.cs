namespace Brinewake.Lobby.Animations;

/// <summary>Lets a window grow slightly and fade in when it opens, even in a paused game, and keeps it on the screen.</summary>
public sealed class WindowPop : Component
{
    // The space taken by the top panel, by a minimum margin, and by the title above the window's edge.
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

    /// <summary>At larger interface sizes there is less space than the windows were designed for.</summary>
    protected override void OnLateFrame(float seconds)
    {
        var (screen, tall) = (Object.Parent!.Rect!.Size.Y, Rect.Size.Y);
        var (fit, down) = (1f, 0f);
        // Only for windows that fill the screen's surface, not for those inside a smaller frame.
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

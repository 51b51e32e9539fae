namespace Brinewake.Lobby.Windows;

/// <summary>Shown while something is loading. The tip stays the same until the new screen has opened.</summary>
public sealed class LoadingScreen : Component
{
    static readonly PerWorld<Shown> shown = new();

    public required SceneObject tipHolder;
    public required Text tipText;
    /// <summary>Contains the loading animation.</summary>
    public required SceneObject contentHolder;
    public required SceneObject background;
    /// <summary>Only visible the first time.</summary>
    public SceneObject? gameName;
    /// <summary>The background for every time after the first.</summary>
    public PaintKey? paintForLoading;
    public bool showTips;

    protected override void OnCreated()
    {
        tipHolder.Active = false;
        this.Listen(GlobalEvents.ScreenFadeOut, OnScreenFadeOut);
        this.Listen(GlobalEvents.SettingsApplied, ShowTip);
        if (shown.Value.isGameLoaded) ShowLaterBackground();
    }

    /// <summary>Earlier the tip could be in the wrong language.</summary>
    protected override void OnEnabled()
    {
        if (Settings.IsApplied) ShowTip();
    }

    void ShowTip()
    {
        if (!showTips) return;
        if (shown.Value.lastTipKey.Length == 0) shown.Value.lastTipKey = Localization.Instance.GetRandomTipKey();
        tipText.Key = shown.Value.lastTipKey;
        tipHolder.Active = tipText.Value.Length > 0;
    }

    void OnScreenFadeOut()
    {
        (shown.Value.lastTipKey, shown.Value.isGameLoaded) = ("", true);
        ShowLaterBackground();
    }

    void ShowLaterBackground()
    {
        if (gameName != null) gameName.Active = false;
        if (paintForLoading != null && background.Rect is { } rect) rect.Paint = paintForLoading;
    }

    public void EnableLoadingAnimation() => contentHolder.Active = true;
    public void DisableLoadingAnimation() => contentHolder.Active = false;

    sealed class Shown
    {
        public string lastTipKey = "";
        public bool isGameLoaded;
    }
}

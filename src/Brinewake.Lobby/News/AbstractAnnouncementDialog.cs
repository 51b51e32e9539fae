namespace Brinewake.Lobby.News;

/// <summary>An announcement without the top panel. The code that opens it is notified of its end by onCloseAction.</summary>
public abstract class AbstractAnnouncementDialog : WindowDialog
{
    bool topPanelStatus;

    public required Scroll scroll;
    public required Text subheaderLabel;

    public override bool HidesTopPanel => true;

    public override void Init(object? obj, Action onInitComplete)
    {
        topPanelStatus = TopDataPanel.IsEnabled;
        scroll.At = Vector2.Zero;
        base.Init(obj, onInitComplete);
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.Enable(false);
    }

    public override void Deactivate()
    {
        if (TopDataPanel.Exists()) TopDataPanel.Enable(topPanelStatus);
        base.Deactivate();
        onCloseAction?.Invoke();
    }
}

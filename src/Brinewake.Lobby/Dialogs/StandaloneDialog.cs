namespace Brinewake.Lobby.Dialogs;

/// <summary>A dialog that hides the top panel and restores it when it closes.</summary>
public abstract class StandaloneDialog : WindowDialog
{
    TopDataPanel.State topPanelStatus;

    public override bool HidesTopPanel => true;

    public override void Init(object? obj, Action onInitComplete)
    {
        topPanelStatus = TopDataPanel.SaveState();
        base.Init(obj, onInitComplete);
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.Enable(false);
    }

    public override void Deactivate()
    {
        TopDataPanel.RestoreState(topPanelStatus);
        base.Deactivate();
    }
}

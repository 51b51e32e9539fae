namespace Brinewake.Lobby.Dialogs;

/// <summary>Stands without the top panel, which is as before once it closes.</summary>
public abstract class StandaloneDialog : AbstractDialog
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

/*
 * Switches a panel between two set heights, with a button that shows what the next click will do.
 */
namespace Brinewake.Lobby.Developers.BuildEditing;

/// <summary>A panel that can be collapsed.</summary>
public sealed class ConfigPanel : Component
{
    const string Expand = "▲", Collapse = "▼";
    bool collapsed;

    public float expandSize, collapseSize;
    public required Text collapseButton;
    public required Rect configPanel;

    /// <summary>
    /// Sets only the label; the height stays as laid out until the first click.
    /// </summary>
    protected override void OnStarted() => collapseButton.Value = Collapse;

    public void OnClick()
    {
        collapsed = !collapsed;
        (configPanel.Height, collapseButton.Value) = collapsed ? (collapseSize, Expand) : (expandSize, Collapse);
    }
}

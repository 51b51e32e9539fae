namespace Brinewake.Lobby.Widgets;

/// <summary>A row of buttons that each show a page.</summary>
public sealed class TabView : Component
{
    public Button[] buttons = [];
    public SceneObject[] tabs = [];
    public int defaultTab;
    /// <summary>Backgrounds for the button of the visible page and for the others.</summary>
    public PaintKey activeTabPaint = "tab.on", inactiveTabPaint = "tab";

    protected override void OnCreated()
    {
        if (buttons.Length != tabs.Length)
        {
            World.Log.Error("Tabs and buttons count not equal");
            return;
        }
        for (var i = 0; i < buttons.Length; i++)
        {
            var index = i;
            buttons[i].Shortcut = $"{i + 1}";
            buttons[i].Clicked += () => ActivateTab(index);
        }
    }

    /// <summary>Each visit begins with the same page.</summary>
    protected override void OnEnabled() => ActivateTab(defaultTab);

    public void ActivateTab(int index)
    {
        for (var i = 0; i < tabs.Length; i++)
        {
            buttons[i].Rect.Paint = i == index ? activeTabPaint : inactiveTabPaint;
            tabs[i].Active = i == index;
        }
    }
}

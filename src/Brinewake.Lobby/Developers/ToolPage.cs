namespace Brinewake.Lobby.Developers;

/// <summary>The surface of a tool. Escape closes its open window or returns to the menu, and from there ends the tools.</summary>
public sealed class ToolPage : Component
{
    Workshop? workshop;

    public bool isMenu;

    void Construct(Workshop? workshop) => this.workshop = workshop;

    protected override void OnEnabled()
    {
        World.Ui.Back += Leave;
        UndoLater(() => World.Ui.Back -= Leave);
    }

    public void Leave()
    {
        if (Object.FindAll<IToolWindow>().LastOrDefault(window => ((Component)window).Object.InUse) is { } open) open.Close();
        else if (isMenu) World.Display.Quit();
        else if (Object.Find<UnsavedWork>() is { } unsaved) unsaved.Before(() => Open(Workshop.Menu));
        else Open(Workshop.Menu);
    }

    public void Open(string tool) => workshop?.Open(tool);
    public void ToggleProfiler() => workshop?.Bar.ToggleProfiler();
}

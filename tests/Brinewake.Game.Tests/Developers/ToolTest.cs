namespace Brinewake.Game.Tests.Developers;

/// <summary>The developers' tools as opened by the command "tools", but without a window.</summary>
public abstract class ToolTest : GameTest
{
    private protected readonly PlainSheets Sheets = new();
    protected Workshop Workshop = null!;
    /// <summary>The address of the server, whatever its name.</summary>
    protected virtual string Address => "";

    [SetUp]
    public void OpenWorkshop()
    {
        Sheets.Saved.Clear();
        Device.Current.IsForDevelopers = true;
        Workshop = new(World, Sheets, _ => Address);
        Workshop.Begin();
        GameDataLoader.Instance.CheckDataIsLoaded();
    }

    protected T Open<T>(string tool) where T : class
    {
        Workshop.Open(tool);
        Game.Frames(6);
        return World.Root.Find<T>()!;
    }

    protected void Write(string field, string text)
    {
        Game.Click(field);
        World.Ui.Type(Key.Cut);
        World.Ui.Type(text);
        World.Ui.Type(Key.Enter);
        Game.Frames(2);
    }
}

namespace Brinewake.Program.Checks;

/// <summary>A world with all tables. They are read once in a process, so the complaints of that time are kept.</summary>
static class TableWorld
{
    public static List<string> Complaints { get; } = [];

    public static World Open()
    {
        var world = new World(1);
        GameDataLoader.Instance.CheckDataIsLoaded();
        Complaints.AddRange(world.Log.Errors);
        return world;
    }
}

namespace Brinewake.Program.Checks;

/// <summary>A world with all tables loaded. They are read only once per process, so errors from loading are kept.</summary>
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

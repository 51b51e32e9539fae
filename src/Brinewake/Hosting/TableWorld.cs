namespace Brinewake.Program.Hosting;

/// <summary>A world with all tables loaded.</summary>
static class TableWorld
{
    public static World Open()
    {
        var world = new World(1);
        GameDataLoader.Instance.CheckDataIsLoaded();
        return world;
    }
}

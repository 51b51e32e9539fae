namespace Brinewake.Program.Hosting;

/// <summary>A world with all tables loaded.</summary>
static class TableWorld
{
    public static World Open(int seed = 1)
    {
        var world = new World(seed);
        GameDataLoader.Instance.CheckDataIsLoaded();
        return world;
    }
}

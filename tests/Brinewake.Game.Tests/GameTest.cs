namespace Brinewake.Game.Tests;

/// <summary>Opens a game without a window for each test; what it logs as an error fails the test.</summary>
public abstract class GameTest
{
    protected static readonly Content Content = GameContent.Read(typeof(GameTest).Assembly);
    protected Headless Game = null!;
    protected World World => Game.World;

    [SetUp]
    public void OpenGame()
    {
        Game = new Headless(Content, services: Services());
        GameStart.Prepare(World);
    }

    [TearDown]
    public void CloseGame()
    {
        Game.ThrowErrors();
        Game.Dispose();
    }

    protected virtual Services Services() => new();
    protected T Add<T>(string name = "Test") where T : Component => new SceneObject(World, name, World.Root).Add<T>();
}

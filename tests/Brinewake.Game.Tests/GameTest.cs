// Each game belongs to its thread, so tests of different classes can run at the same time.
[assembly: Parallelizable(ParallelScope.Fixtures)]

namespace Brinewake.Game.Tests;

/// <summary>Opens a game without a window for each test. Errors that it logs fail the test.</summary>
public abstract class GameTest
{
    protected static readonly Content Content = GameContent.Read(typeof(GameTest).Assembly);
    protected Headless Game = null!;
    protected World World => Game.World;

    [SetUp]
    public void OpenGame()
    {
        Game = new Headless(Templates, services: Services());
        GameStart.Prepare(World);
    }

    [TearDown]
    public void CloseGame()
    {
        Game.ThrowErrors();
        Game.Dispose();
    }

    protected virtual Content Templates => Content;
    protected virtual Services Services() => new();

    /// <summary>Content with templates that only one test class needs.</summary>
    protected static Content Written(params (string Key, string Xml)[] templates)
    {
        using var folder = new TemporaryFolder();
        foreach (var (key, xml) in templates) folder.Write(key + ".xml", xml);
        var content = new Content(folder.Path, [.. GameCode.Assemblies, typeof(GameTest).Assembly]);
        Assert.That(content.Check(), Is.Empty);
        return content;
    }

    protected T Add<T>(string name = "Test") where T : Component => new SceneObject(World, name, World.Root).Add<T>();
}

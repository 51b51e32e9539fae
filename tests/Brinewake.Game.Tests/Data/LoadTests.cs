/*
 * Runs the data loader in a fresh world, echoing log lines and load time to the test output, and
 * fails if any error was logged.
 */
using System.Diagnostics;

namespace Brinewake.Tests.Data;

public class LoadTests
{
    [Test]
    public void TheGamesOwnTablesLoad()
    {
        using var world = new World(1);
        world.Log.Written += (kind, text) => TestContext.Out.WriteLine($"{kind}: {text}");
        var time = Stopwatch.StartNew();
        GameDataLoader.Instance.CheckDataIsLoaded();
        TestContext.Out.WriteLine(time.ElapsedMilliseconds);
        Assert.That(world.Log.Errors, Is.Empty);
    }
}

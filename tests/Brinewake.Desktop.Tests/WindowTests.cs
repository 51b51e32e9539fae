using Brinewake.Desktop.Windowing;
using Raylib_cs;
using SkiaSharp;

namespace Brinewake.Desktop.Tests;

public class WindowTests
{
    [SetUp] public void NeedsAScreen() => VirtualScreen.Need();

    const float FrameSeconds = 1 / 60f;
    readonly string file = Path.Combine(Path.GetTempPath(), $"brinewake-window-{Environment.ProcessId}.png");

    [TearDown] public void Forget() => File.Delete(file);

    [Test]
    public void TheGamePlaysInItsWindowAndFollowsItsSize()
    {
        using var window = new GameWindow("Test", 640, 360);
        using var game = new Headless(new Content(Folders.Content, typeof(Core.GameContent).Assembly));
        game.World.Display.Quality = 0;
        window.Host(game.World);
        game.World.Templates.Copy("samples/battle", game.World.Root);
        for (var i = 0; i < 60; i++) window.Frame(game.World, FrameSeconds);
        var before = Shot(window, game.World);

        Raylib.SetWindowSize(800, 480);
        for (var i = 0; i < 10; i++) window.Frame(game.World, 0);
        var after = Shot(window, game.World);

        Assert.Multiple(() =>
        {
            Assert.That(game.World.Ui.Screen, Is.EqualTo(new Vector2(800, 480)));
            Assert.That((before.Width, before.Height, after.Width, after.Height), Is.EqualTo((640, 360, 800, 480)));
            Assert.That(Colours(before), Is.GreaterThan(1000), "sea, ships and interface have many colours");
            Assert.That(Colours(after), Is.GreaterThan(1000));
            game.ThrowErrors();
        });
    }

    /// <summary>The interface leaves the graphics card in a state of its own; whatever of it stayed would show in the next picture.</summary>
    [TestCase(0), TestCase(2)]
    public void APictureStaysTheSameWhileTimeStands(int quality)
    {
        using var window = new GameWindow("Test", 640, 360);
        using var game = new Headless(new Content(Folders.Content, typeof(Core.GameContent).Assembly));
        game.World.Display.Quality = quality;
        window.Host(game.World);
        game.World.Templates.Copy("samples/home", game.World.Root);
        for (var i = 0; i < 3; i++) window.Frame(game.World, FrameSeconds);
        var first = Shot(window, game.World);
        for (var i = 0; i < 5; i++) window.Frame(game.World, 0);
        Assert.That(Shot(window, game.World).Bytes.SequenceEqual(first.Bytes));

        // Nor may anything be left of another quality.
        game.World.Display.Quality = 2 - quality;
        window.Frame(game.World, 0);
        game.World.Display.Quality = quality;
        Assert.That(Shot(window, game.World).Bytes.SequenceEqual(first.Bytes));
    }

    SKBitmap Shot(GameWindow window, World world)
    {
        window.Save(world, file);
        return SKBitmap.Decode(file);
    }

    static int Colours(SKBitmap picture) => picture.Pixels.Distinct().Count();
}

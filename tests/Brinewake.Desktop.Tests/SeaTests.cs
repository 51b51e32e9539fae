using Brinewake.Desktop.Windowing;
using SkiaSharp;

namespace Brinewake.Desktop.Tests;

public class SeaTests
{
    const int Wide = 640, High = 360, Apart = 9, Ships = 5;

    readonly string file = Path.Combine(Path.GetTempPath(), $"brinewake-sea-{Environment.ProcessId}.png");
    GameWindow window = null!;
    Headless game = null!;

    [SetUp]
    public void Begin()
    {
        VirtualScreen.Need();
        window = new GameWindow("Test", Wide, High);
        game = new Headless(new Content(Folders.Content));
        game.World.Display.Quality = 1;
        window.Host(game.World);
        var camera = Add(new(0, 40, 0)).Add<Camera>();
        (camera.Object.Angles, camera.ViewHeight) = (new(90, 0, 0), 30);
        Add(default).Add<Model>().Mesh = new("sea");
    }

    [TearDown]
    public void End()
    {
        game.ThrowErrors();
        game.Dispose();
        window.Dispose();
        File.Delete(file);
    }

    SceneObject Add(Vector3 at) => new(game.World, "thing", game.World.Root) { Position = at };

    SKBitmap Shot()
    {
        window.Frame(game.World, 1 / 60f);
        window.Save(game.World, file);
        return SKBitmap.Decode(file);
    }

    /// <summary>The ships are transparent, so only their foam is visible: the only thing that is almost white.</summary>
    [Test]
    public void EveryShipOfAFleetFoams()
    {
        for (var i = 0; i < Ships; i++)
        {
            var ship = Add(new((i - Ships / 2) * Apart, 0, 0)).Add<Model>();
            (ship.Mesh, ship.Colour) = (new("ships/sloop_gull"), new(255, 255, 255, 0));
        }
        using var seen = Shot();
        var foam = Enumerable.Range(0, Ships).Select(i => White(seen, Wide / 2 + (i - Ships / 2) * Apart * High / 30)).ToArray();
        Assert.That(foam, Has.All.GreaterThan(500), string.Join(' ', foam));
    }

    static int White(SKBitmap seen, int middle)
    {
        var count = 0;
        for (var x = middle - 40; x < middle + 40; x++)
            for (var y = 0; y < High; y++)
                if (x is >= 0 and < Wide && seen.GetPixel(x, y) is { Red: > 150, Green: > 190, Blue: > 200 }) count++;
        return count;
    }

    [Test]
    public void ALampLightsWhatIsInItsReach()
    {
        using var before = Shot();
        var lamp = Add(new(0, 1, 0)).Add<Light>();
        (lamp.Reach, lamp.Intensity) = (5, 4);
        using var after = Shot();
        Assert.That(after.GetPixel(Wide / 2, High / 2).Green, Is.GreaterThan(before.GetPixel(Wide / 2, High / 2).Green + 30));
        Assert.That(after.GetPixel(20, 20), Is.EqualTo(before.GetPixel(20, 20)));
    }
}

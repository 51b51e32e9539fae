/*
 * Opens a real window, runs a small world of sea, ships, lamps and smoke in it, and judges the
 * result by the pixels of saved pictures. Begin builds the world anew for each test with a camera
 * that looks straight down; the tests add objects through Add or AddShip, take pictures with Shot
 * and count nearly white pixels with White. Two tests skip the pictures and call SunMaps directly,
 * counting how often it asks for the shadows to be drawn. Time passes only by the seconds given to
 * a frame, so a picture taken with 0 seconds shows the same moment again.
 */
using Brinewake.Desktop.Drawing;
using Brinewake.Desktop.Modelling;
using Brinewake.Desktop.OpenGl;
using Brinewake.Desktop.Windowing;
using SkiaSharp;

namespace Brinewake.Desktop.Tests;

public class SeaTests
{
    const int Wide = 640, High = 360, Apart = 9, Ships = 5;

    /// <summary>
    /// The process id keeps test runs side by side apart. Within a run each picture overwrites the
    /// last, so it must be decoded before the next is saved.
    /// </summary>
    readonly string file = Path.Combine(Path.GetTempPath(), $"brinewake-sea-{Environment.ProcessId}.png");
    GameWindow window = null!;
    Headless game = null!;

    // Once, since NUnit would also run TearDown after a skipped SetUp.
    [OneTimeSetUp] public void NeedsAScreen() => VirtualScreen.Need();

    [SetUp]
    public void Begin()
    {
        window = new GameWindow("Test", Wide, High);
        game = new Headless(new Content(Folders.Content));
        game.World.Display.Quality = 1;
        window.Host(game.World);
        // A view 30 units high on 360 pixels gives 12 pixels per unit, on which the pixel
        // positions in the tests rely.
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
        // Does nothing when a test has saved no picture.
        File.Delete(file);
    }

    SceneObject Add(Vector3 at) => new(game.World, "thing", game.World.Root) { Position = at };

    /// <summary>A transparent ship, of which only the foam is visible.</summary>
    SceneObject AddShip(string model, Vector3 at)
    {
        var ship = Add(at).Add<Model>();
        (ship.Mesh, ship.Colour) = (new(model), new(255, 255, 255, 0));
        return ship.Object;
    }

    /// <summary>
    /// Advances and draws the world by one frame, saves it and reads the file back. The caller
    /// disposes of the bitmap.
    /// </summary>
    SKBitmap Shot(float seconds = 1 / 60f)
    {
        window.Frame(game.World, seconds);
        window.Save(game.World, file);
        return SKBitmap.Decode(file);
    }

    /// <summary>Only foam is almost white.</summary>
    [Test]
    public void Every_ship_of_a_fleet_foams()
    {
        for (var i = 0; i < Ships; i++) AddShip("ships/sloop_gull", new((i - Ships / 2) * Apart, 0, 0));
        using var seen = Shot();
        // Ships 9 units apart are 108 pixels apart, here at x = 104, 212, 320, 428 and 536. White
        // looks at 80 columns around each, so no ship is counted for its neighbour.
        var foam = Enumerable.Range(0, Ships).Select(i => White(seen, Wide / 2 + (i - Ships / 2) * Apart * High / 30)).ToArray();
        Assert.That(foam, Has.All.GreaterThan(500), string.Join(' ', foam));
    }

    [Test]
    public void A_ship_keeps_its_foam_however_many_others_come()
    {
        AddShip("ships/sloop_gull", default);
        using var before = Shot();
        var others = new ModelFiles(Path.Combine(Folders.Content, "models")).Names.Where(name => name.StartsWith("ships/")).Take(34);
        foreach (var fleet in others.Chunk(10))
        {
            // ToArray creates the ships now; a lazy query would create them only in the loop that
            // destroys them. From 500 units on they are far outside the view, which reaches about
            // 27 units to each side.
            var ships = fleet.Select((name, i) => AddShip(name, new(500 + 100 * i, 0, 0))).ToArray();
            Shot(0).Dispose();
            foreach (var ship in ships) ship.Destroy();
        }
        using var after = Shot(0);
        Assert.That(White(after, Wide / 2), Is.EqualTo(White(before, Wide / 2)).Within(2).Percent);
    }

    /// <summary>Seen from the side, a ship that moves up and down alone would rise out of the water.</summary>
    [Test]
    public void The_sea_rises_with_a_ship()
    {
        var ship = AddShip("ships/sloop_gull", default);
        var camera = game.World.Root.Find<Camera>()!;
        (camera.Object.Position, camera.Object.Angles, camera.ViewAngle) = (new(0, 4, -20), new(8, 0, 0), 45);
        // The camera now looks from the side. Rows count downwards, so the edge of a higher ship
        // has the smaller y and the difference is positive if the foam rises too.
        var edges = new[] { -0.3f, 0.3f }.Select(height =>
        {
            ship.Position = new(0, height, 0);
            using var seen = Shot(0);
            return FarEdge(seen);
        }).ToArray();
        Assert.That(edges[0] - edges[1], Is.GreaterThan(7), "pixels for 0.6 units, 25 units away");
    }

    /// <summary>
    /// Searches the middle column from the centre of the picture downwards and throws if there is
    /// no foam.
    /// </summary>
    static int FarEdge(SKBitmap seen) => Enumerable.Range(High / 2, High / 2).First(y => IsFoam(seen.GetPixel(Wide / 2, y)));

    static int White(SKBitmap seen, int middle)
    {
        var count = 0;
        // Columns beyond the picture are skipped, so a ship near the border only yields a lower
        // count.
        for (var x = middle - 40; x < middle + 40; x++)
            for (var y = 0; y < High; y++)
                if (x is >= 0 and < Wide && IsFoam(seen.GetPixel(x, y))) count++;
        return count;
    }

    static bool IsFoam(SKColor colour) => colour is { Red: > 150, Green: > 190, Blue: > 200 };

    [Test]
    public void A_lamp_lights_what_is_in_its_reach()
    {
        using var before = Shot();
        var lamp = Add(new(0, 1, 0)).Add<Light>();
        (lamp.Reach, lamp.Intensity) = (5, 4);
        using var after = Shot();
        Assert.That(after.GetPixel(Wide / 2, High / 2).Green, Is.GreaterThan(before.GetPixel(Wide / 2, High / 2).Green + 30));
        // The pixel lies 25 units to the side and 13 up from the lamp, far beyond its reach of 5.
        Assert.That(after.GetPixel(20, 20), Is.EqualTo(before.GetPixel(20, 20)));
    }

    /// <summary>Otherwise sides that the sun just touches would flicker, since the maps of the shadows are not drawn in every frame.</summary>
    [Test]
    public void Shadows_sail_with_the_ships()
    {
        using var maps = new SunMaps(new Gl(), Quality.Of(1));
        var (sun, stern, way, drawn) = (Vector3.Normalize(new(-0.6f, 1, -0.4f)), new Vector3(1, 2, -3), new Vector3(0.02f, 0, 0.08f), 0);
        maps.Draw(default, 30, sun, _ => drawn++, ships: default(Vector3));
        var before = Vector3.Transform(stern, maps.SunView);
        maps.Draw(way, 30, sun, _ => drawn++, ships: way);
        // The stern has moved with the ship, yet must fall on the same spot of the map, though the
        // second call did not draw the map again.
        Assert.That(Vector3.Distance(Vector3.Transform(stern + way, maps.SunView), before), Is.LessThan(0.0001f));
        Assert.That(drawn, Is.EqualTo(1));
    }

    /// <summary>Otherwise the hats of cheering sailors would flicker.</summary>
    [TestCase(60, 2), TestCase(30, 4)]
    public void Slow_frames_have_new_shadows(int framesPerSecond, int expected)
    {
        using var maps = new SunMaps(new Gl(), Quality.Of(1));
        var drawn = 0;
        // Four calls at 60 frames a second draw the shadows twice, and at 30 each time.
        for (var i = 0; i < 4; i++) maps.Draw(default, 30, Vector3.UnitY, _ => drawn++, ships: default(Vector3), 1f / framesPerSecond);
        Assert.That(drawn, Is.EqualTo(expected));
    }

    [Test]
    public void Smoke_stays_in_the_air_when_its_gun_is_hidden()
    {
        var gun = Add(new(0, 2, 0));
        var smoke = gun.Add<Effect>();
        (smoke.Look, smoke.Size) = ("smoke_puff", 5);
        Assert.That(Smoke(0.3f), Is.GreaterThan(500));
        gun.Active = false;
        // Hiding the gun leaves the smoke already in the air, which fades within the next two
        // seconds.
        Assert.That(Smoke(0.05f), Is.GreaterThan(500));
        Assert.That(Smoke(2), Is.LessThan(50));
        gun.Active = true;
        Assert.That(Smoke(0.3f), Is.GreaterThan(500));
        gun.Destroy();
        // Destroying the gun, unlike hiding it, removes the smoke at once, as no time passes in
        // this frame.
        Assert.That(Smoke(0), Is.LessThan(50));
    }

    int Smoke(float seconds)
    {
        using var seen = Shot(seconds);
        return White(seen, Wide / 2);
    }
}

/*
 * Runs the game in a real window and checks what only a window can show: its size, display scale,
 * pointer, full screen modes and the finished picture. Most tests open a GameWindow, host the
 * world of a Headless game in it and call Frame by hand; size, mode and pointer changes only show
 * in later frames, so several are run before anything is compared. The last two tests use no game
 * but make models and their pictures directly, with a window open for OpenGL. Objects declared
 * with using are disposed of in reverse order, so the window goes last.
 */
using Brinewake.Desktop.Drawing;
using Brinewake.Desktop.Modelling;
using Brinewake.Desktop.OpenGl;
using Brinewake.Desktop.Windowing;
using Raylib_cs;
using SkiaSharp;

namespace Brinewake.Desktop.Tests;

public class WindowTests
{
    [SetUp] public void NeedsAScreen() => VirtualScreen.Need();

    const float FrameSeconds = 1 / 60f;
    readonly string file = Path.Combine(Path.GetTempPath(), $"brinewake-window-{Environment.ProcessId}.png");

    /// <summary>
    /// Needs no window and accepts a missing file, so it does no harm after a skipped test.
    /// </summary>
    [TearDown] public void Forget() => File.Delete(file);

    [Test]
    public void The_game_plays_in_its_window_and_follows_its_size()
    {
        using var window = new GameWindow("Test", 640, 360);
        using var game = new Headless(new Content(Folders.Content, [.. Core.Loading.GameCode.Assemblies]));
        game.World.Display.Quality = 0;
        window.Host(game.World);
        game.World.Templates.Copy("samples/battle", game.World.Root);
        // One second of battle. The frames after the change of size take no time, so the scene
        // stands still while the window adapts.
        for (var i = 0; i < 60; i++) window.Frame(game.World, FrameSeconds);
        var before = Shot(window, game.World);

        Raylib.SetWindowSize(800, 480);
        for (var i = 0; i < 10; i++) window.Frame(game.World, 0);
        var after = Shot(window, game.World);

        Assert.Multiple(() =>
        {
            Assert.That(game.World.Ui.Screen, Is.EqualTo(new Vector2(800, 480)));
            Assert.That((before.Width, before.Height, after.Width, after.Height), Is.EqualTo((640, 360, 800, 480)));
            // An empty or plain picture would have only a few colours.
            Assert.That(Colours(before), Is.GreaterThan(1000), "sea, ships and interface have many colours");
            Assert.That(Colours(after), Is.GreaterThan(1000));
            game.ThrowErrors();
        });
    }

    /// <summary>Most laptops use a display scale above 100 %.</summary>
    [Test, Platform("Linux")]
    public void On_a_magnifying_screen_the_window_is_larger_and_the_pointer_where_it_points()
    {
        // Must come before the window, which reads the scale when it opens.
        using var screen = VirtualScreen.Magnify(1.5f);
        using var window = new GameWindow("Test");
        // The window may take 85 % of the largest 16:9 area on the monitor. On 1920 by 1080 that
        // is 918 rows, less than 720 * 1.5 = 1080, so the limit applies; on a larger monitor the
        // scaled height does.
        var highest = Math.Min(Raylib.GetMonitorHeight(0), Raylib.GetMonitorWidth(0) * 9 / 16) * 0.85f;
        Assert.That(Raylib.GetScreenHeight(), Is.EqualTo(720 * 1.5f).Or.EqualTo((int)highest));
        using var game = new Headless(new Content(Folders.Content, [.. Core.Loading.GameCode.Assemblies]));
        window.Host(game.World);
        Raylib.SetWindowSize(800, 480);
        for (var i = 0; i < 10; i++) window.Frame(game.World, 0);
        Raylib.SetMousePosition(600, 100);
        window.Frame(game.World, 0);
        // The interface counts from the bottom: 480 - 100 = 380. The scale of 1.5 must not change
        // the position.
        Assert.That(game.World.Ui.Pointer.Position, Is.EqualTo(new Vector2(600, 380)));
    }

    /// <summary>With ten frames a second, the pointer is already above another card when the game learns of the press.</summary>
    [Test, Platform("Linux")]
    public void A_drag_begins_where_the_button_was_pressed()
    {
        using var window = new GameWindow("Test", 640, 360);
        using var game = new Headless(new Content(Folders.Content, [.. Core.Loading.GameCode.Assemblies]));
        window.Host(game.World);
        window.Frame(game.World, 0);
        var corner = Raylib.GetWindowPosition();
        // Both places are relative to the screen, hence the corner. The press and the move are
        // sent before the window handles either.
        VirtualScreen.Drag(corner + new Vector2(500, 100), corner + new Vector2(200, 150));
        for (var i = 0; i < 2; i++) window.Frame(game.World, 0);
        // The press is reported where it happened, at 360 - 100 = 260 from the bottom. Only the
        // next frame moves the pointer to where it really is, at 360 - 150 = 210.
        Assert.That((game.World.Ui.Held, game.World.Ui.Pointer.Position), Is.EqualTo((0, new Vector2(500, 260))));
        window.Frame(game.World, 0);
        Assert.That(game.World.Ui.Pointer.Position, Is.EqualTo(new Vector2(200, 210)));
    }

    /// <summary>
    /// The first two cases change straight from one kind of full screen to the other, where the
    /// size to return to could be overwritten by that of the screen.
    /// </summary>
    [TestCase(WindowMode.Borderless, WindowMode.Fullscreen), TestCase(WindowMode.Fullscreen, WindowMode.Borderless), TestCase(WindowMode.Fullscreen)]
    public void After_a_full_screen_the_window_is_as_before(params WindowMode[] modes)
    {
        using var window = new GameWindow("Test", 800, 480);
        using var game = new Headless(new Content(Folders.Content, [.. Core.Loading.GameCode.Assemblies]));
        window.Host(game.World);
        window.Frame(game.World, 0);
        var before = (Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), Raylib.GetWindowPosition());
        foreach (var mode in modes.Append(WindowMode.Window))
        {
            game.World.Display.Mode = mode;
            // Gives the system time to carry out one change before the next is asked for.
            for (var i = 0; i < 10; i++) window.Frame(game.World, 0);
        }
        Assert.That((Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), Raylib.GetWindowPosition()), Is.EqualTo(before));
    }

    /// <summary>Drawing the interface changes OpenGL's state. Anything not restored would be visible in the next picture.</summary>
    [TestCase(0), TestCase(2)]
    public void A_picture_stays_the_same_while_time_stands(int quality)
    {
        using var window = new GameWindow("Test", 640, 360);
        using var game = new Headless(new Content(Folders.Content, [.. Core.Loading.GameCode.Assemblies]));
        game.World.Display.Quality = quality;
        window.Host(game.World);
        game.World.Templates.Copy("samples/home", game.World.Root);
        for (var i = 0; i < 3; i++) window.Frame(game.World, FrameSeconds);
        var first = Shot(window, game.World);
        for (var i = 0; i < 5; i++) window.Frame(game.World, 0);
        // Frames without time must leave every byte of the picture as it was.
        Assert.That(Shot(window, game.World).Bytes.SequenceEqual(first.Bytes));

        // Nothing may remain of another quality level either.
        game.World.Display.Quality = 2 - quality;
        // Draws one frame at the other level, 0 for 2 and 2 for 0, and then goes back. No frame
        // follows before Shot, so Save has to draw the world itself at the restored level.
        window.Frame(game.World, 0);
        game.World.Display.Quality = quality;
        Assert.That(Shot(window, game.World).Bytes.SequenceEqual(first.Bytes));
    }

    /// <summary>If colours are multiplied with their alpha twice or not at all, every card has a dark or bright fringe.</summary>
    [Test]
    public void A_picture_of_a_model_has_no_fringe()
    {
        using var window = new GameWindow("Test", 640, 360);
        var files = new ModelFiles(Path.Combine(Folders.Content, "models"));
        using var meshes = new Meshes(files);
        using var pictures = new ModelPictures(new Gl(), meshes, files);
        pictures.Find("coin", 256);
        // The first Find only asks for the picture; Take makes it, here without a limit of time,
        // and the second Find returns it.
        pictures.Take(TimeSpan.MaxValue);
        using var coin = SKBitmap.FromImage(pictures.Find("coin", 256)!);
        // The bitmap returns colours that are not premultiplied.
        var (inside, edge) = (Brightness(coin, 255, 255), Brightness(coin, 60, 200));
        Assert.That(edge, Is.EqualTo(inside).Within(25).Percent);
    }

    /// <summary>Otherwise a player who looks at many ships would fill the memory with their models.</summary>
    [Test]
    public void Models_go_once_no_scene_shows_them()
    {
        using var window = new GameWindow("Test", 640, 360);
        var files = new ModelFiles(Path.Combine(Folders.Content, "models"));
        using var meshes = new Meshes(files);
        using var pictures = new ModelPictures(new Gl(), meshes, files);
        pictures.Find("gem", 256);
        pictures.Take(TimeSpan.MaxValue);
        Assert.That(meshes.Find("gem"), Is.Null, "its picture suffices");

        // Find asks for the model and Make builds it.
        meshes.Find("coin");
        meshes.Make();
        for (var scene = 0; scene < 5; scene++)
        {
            // Each Turn stands for a change of scene. The coin is asked for again after each one
            // and stays, while the gem is not and has to be gone after five.
            meshes.Turn();
            meshes.Find("coin");
        }
        Assert.That((meshes.Find("coin") != null, meshes.Find("gem") != null), Is.EqualTo((true, false)));
    }

    /// <summary>
    /// The average of red plus green over the pixels whose alpha lies in the range, both ends
    /// included. It throws if there are none.
    /// </summary>
    static double Brightness(SKBitmap picture, int least, int most) =>
        picture.Pixels.Where(pixel => pixel.Alpha >= least && pixel.Alpha <= most).Average(pixel => pixel.Red + pixel.Green);

    SKBitmap Shot(GameWindow window, World world)
    {
        window.Save(world, file);
        return SKBitmap.Decode(file);
    }

    static int Colours(SKBitmap picture) => picture.Pixels.Distinct().Count();
}

using System.Diagnostics;
using Brinewake.Desktop.Audio;
using Brinewake.Desktop.Drawing;
using Brinewake.Desktop.OpenGl;
using Brinewake.Desktop.Painting;
using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>The native window. It passes input to the game, runs its frames and draws them.</summary>
public sealed class GameWindow : IDisposable
{
    // The game runs at full speed as long as there are four frames a second. It does not catch up after longer interruptions.
    const float LongestFrame = 0.25f;
    const int LoadingFrames = 3, SmallestWidth = 1280, SmallestHeight = 720;
    static readonly TimeSpan pictureTime = TimeSpan.FromMilliseconds(2), loadingTime = TimeSpan.FromMilliseconds(12);
    static readonly Color deepSea = new(11, 60, 110, 255);
    static readonly string soundFolder = Path.Combine(Folders.Content, "sounds");

    readonly InputReader input = new();
    readonly WindowShape shape = new();
    readonly PointerLook pointer = new();
    readonly InputMethod inputMethod = new();
    readonly SkiaLayer skia;
    readonly Speaker speaker;
    readonly WorldView view;
    InterfacePainter? painter;
    SceneObject? lastScene;
    bool hadFocus, isSceneSeen;

    /// <param name="width">0 for a size that suits the screen.</param>
    public GameWindow(string title, int width = 0, int height = 0, bool processorOnly = false)
    {
        RaylibLog.Listen();
        speaker = new(soundFolder);
        // Without HighDpiWindow: on scaled screens, it makes clicks miss once the window has been resized.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(width > 0 ? width : SmallestWidth, height > 0 ? height : SmallestHeight, title);
        if (width == 0) WindowShape.FitToScreen();
        WindowIcon.Show();
        Raylib.SetExitKey(KeyboardKey.Null);
        ShowSomething();
        var gl = new Gl();
        skia = new SkiaLayer(gl, processorOnly);
        view = new(gl);
    }

    /// <summary>Shows a plain colour instead of a black window while everything else is prepared.</summary>
    static void ShowSomething()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(deepSea);
        Raylib.EndDrawing();
    }

    /// <summary>The time that the game itself needed for the last frame, without drawing.</summary>
    public TimeSpan OwnWork { get; private set; }
    /// <summary>The number of models and triangles in the last frame; zero if the interface covers the scene.</summary>
    public (int Models, int Triangles) Drawn => isSceneSeen ? view.Drawn : default;

    /// <summary>Connects a world to this window. Must be called before any text is measured.</summary>
    public void Host(World world)
    {
        painter ??= new InterfacePainter(world.Templates.Content, view.Pictures);
        world.Text = painter.Letters;
        world.Ui.Clipboard = new WindowClipboard();
        world.Display.Opener = address => SystemLinks.Open(address, world.Log);
        world.Sounds.Known = SoundFiles.Read(soundFolder);
        world.Sounds.Reload = () => ReadSounds(world);
        view.Follow(world);
        FollowSize(world);
    }

    void ReadSounds(World world)
    {
        foreach (var fault in Speaker.Faults(soundFolder))
        {
            world.Log.Error(fault);
            return;
        }
        world.Sounds.Known = SoundFiles.Read(soundFolder);
        speaker.Reload();
    }

    /// <summary>Runs until the player or the game closes the window.</summary>
    public void Run(World world)
    {
        // Only here: a tour that waits for something ends at once with Ctrl-C.
        using var signals = new QuitSignals();
        // On a small screen the minimum size may not fit.
        if (!Raylib.IsWindowMaximized()) Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        Prepare(world);
        while (!world.Display.QuitAsked && !signals.Arrived && !IsClosed(world)) Live(world);
    }

    /// <summary>Shows the loading screen and prepares behind it what would interrupt the game later.</summary>
    public void Prepare(World world)
    {
        // The first frames load the first scene with its loading screen.
        for (var i = 0; i < LoadingFrames; i++)
        {
            Frame(world, World.StepSeconds);
            // raylib only remembers until the next frame that somebody has closed the window.
            if (Raylib.WindowShouldClose()) world.Display.Quit();
        }
        WarmUp(world);
        // The login mostly waits for answers, so the templates needed afterwards are read meanwhile.
        _ = Task.Run(world.Templates.Content.Check);
        view.WarmUp(world);
    }

    static bool IsClosed(World world) => Raylib.WindowShouldClose() && world.Display.MayClose();

    /// <summary>Runs one frame in real time. During loading the game runs many frames for each one that is drawn.</summary>
    public void Live(World world)
    {
        shape.Pace(world.Display);
        for (var start = Stopwatch.GetTimestamp(); world.Display.IsLoading && Stopwatch.GetElapsedTime(start) < loadingTime; Thread.Sleep(1))
            world.Frame(0);
        Frame(world, Math.Min(shape.FrameSeconds, LongestFrame));
    }

    /// <summary>Runs while the first picture is visible.</summary>
    void WarmUp(World world)
    {
        Raylib.BeginDrawing();
        painter!.WarmUp(skia.Begin((int)world.Ui.Screen.X, (int)world.Ui.Screen.Y).Canvas, world.Ui.Screen);
        skia.End();
        Draw(world);
        Raylib.EndDrawing();
    }

    public void Frame(World world, float seconds)
    {
        shape.Follow(world.Display);
        FollowSize(world);
        world.Display.IsMinimised = Raylib.IsWindowMinimized();
        FollowFocus(world.Display);
        input.Report(world.Ui);
        if (input.IsModeKeyStruck) world.Display.PressModeKey();
        var start = Stopwatch.GetTimestamp();
        world.Frame(seconds);
        OwnWork = Stopwatch.GetElapsedTime(start);
        if (world.Scenes.Open is [var open, ..] && open != lastScene) TidyUp(open);
        pointer.Follow(world.Ui.PointerShape);
        inputMethod.Follow(isTyping: world.Ui.Focus is TextInput);
        speaker.Ear = view.Camera;
        speaker.Update(world, seconds);
        Raylib.BeginDrawing();
        if (!world.Display.IsMinimised) Draw(world);
        if (input.IsSnapshotKeyStruck) Snapshots.Keep(world.Log);
        shape.EndFrame();
    }

    /// <summary>
    /// Frees what the last scene has left behind while the loading curtain is closed, so that it does not interrupt a battle later.
    /// </summary>
    void TidyUp(SceneObject opened)
    {
        var isFirst = lastScene == null;
        lastScene = opened;
        if (isFirst) return;
        view.TidyUp();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        NativeHeap.Trim();
    }

    /// <summary>Without a window manager windows never get the focus. In this case the game behaves as if it had it, unless it is minimised.</summary>
    void FollowFocus(Display display)
    {
        var focused = Raylib.IsWindowFocused();
        hadFocus |= focused;
        display.HasFocus = focused || !hadFocus && !display.IsMinimised;
    }

    /// <summary>On some systems a minimised window has no size; the game then keeps the last one, also for drawing.</summary>
    static void FollowSize(World world)
    {
        var size = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (size is { X: > 0, Y: > 0 } && world.Ui.Screen != size) world.Ui.Screen = size;
    }

    void Draw(World world)
    {
        var (width, height) = ((int)world.Ui.Screen.X, (int)world.Ui.Screen.Y);
        view.Pictures.Take(pictureTime);
        var scene = painter!.HidesScene(world) ? null : view.Draw(world, width, height);
        isSceneSeen = scene != null;
        Raylib.ClearBackground(deepSea);
        if (scene is { } picture) Fill(picture);
        var surface = skia.Begin(width, height);
        using (var behind = scene is { } seen && Quality.Of(world.Display.Quality).Glass ? skia.Wrap(seen) : null)
            painter.Paint(world, surface.Canvas, behind);
        skia.End();
    }

    static void Fill(Texture2D picture)
    {
        // Translucent objects leave traces in the picture's alpha channel, so it is drawn without blending.
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Raylib.DrawTexturePro(picture, new(0, 0, picture.Width, -picture.Height), new(0, 0, Raylib.GetScreenWidth(), Raylib.GetScreenHeight()),
            default, 0, Color.White);
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableColorBlend();
    }

    /// <summary>Draws the current state of the game and saves the picture to a file.</summary>
    public void Save(World world, string file)
    {
        // Drawing requests the pictures of models, so it is repeated until all have been rendered.
        do
        {
            Raylib.BeginDrawing();
            Draw(world);
            Raylib.EndDrawing();
        }
        while (view.Pictures.Take(TimeSpan.MaxValue));
        painter!.Thaw();
        SaveShown(world, file);
    }

    /// <summary>Saves what a player would see at this moment, even if some pictures are still missing.</summary>
    public void SaveShown(World world, string file)
    {
        Raylib.BeginDrawing();
        Draw(world);
        Snapshots.Take(file);
        Raylib.EndDrawing();
    }

    public void Dispose()
    {
        input.Dispose();
        pointer.Dispose();
        speaker.Dispose();
        painter?.Dispose();
        skia.Dispose();
        view.Dispose();
        Raylib.CloseWindow();
    }
}

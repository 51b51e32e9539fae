/*
 * Opens a template or scene in a window, lets it run for the `--after` time and then has a Tour
 * save the picture. Errors logged by the world go to the error output and make the exit code 1,
 * even if a picture was saved.
 */
using Brinewake.Desktop.Windowing;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>Saves a picture of a single template or scene.</summary>
sealed class PictureCommand : ICommand
{
    const float FrameSeconds = 1 / 60f;

    public string Name => "picture";
    public string Usage => $"TEMPLATE FILE.png [--size 1920x1080] [--after SECONDS] [--click NAME,SECONDS,FILE.png] {Stage.Usage}";
    public string Help => "saves what a template or scene looks like, or a battle if TEMPLATE is 'battle'";

    public int Run(string[] arguments)
    {
        var (width, height) = arguments.Size(1920, 1080);
        var after = arguments.Seconds("--after", 2);
        Tour.CheckPicture(arguments[1]);
        Stage.Check(arguments);
        using var window = new GameWindow("Brinewake", width, height);
        using var world = Stage.Open(window, arguments);
        // Only the world advances here, about 120 steps for 2 seconds; the window's own frame
        // follows once.
        for (var at = 0f; at < after; at += FrameSeconds) world.Frame(FrameSeconds);
        window.Frame(world, FrameSeconds);
        // `--click ok,1,a.png` with the file b.png becomes the stops ok, 1, a.png, b.png, so the
        // main picture comes last.
        new Tour(window, world, isLive: false).Follow([.. arguments.Option("--click")?.Split(',') ?? [], arguments[1]]);
        foreach (var error in world.Log.Errors) Console.Error.WriteLine(error);
        return world.Log.Errors.Count == 0 ? 0 : 1;
    }
}

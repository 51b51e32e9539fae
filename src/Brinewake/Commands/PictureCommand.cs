using System.Globalization;
using Brinewake.Desktop.Windowing;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>Saves a picture of a single template or scene.</summary>
sealed class PictureCommand : ICommand
{
    const float FrameSeconds = 1 / 60f;

    public string Name => "picture";
    public string Help =>
        "TEMPLATE FILE.png [--size 1920x1080] [--after SECONDS] [--quality 0-3] [--profile new|level14] [--click NAME,SECONDS,FILE.png]: saves "
        + "what a template or scene looks like";

    public int Run(string[] arguments)
    {
        if (arguments.Length < 2)
        {
            Console.Error.WriteLine(Help);
            return 1;
        }
        var (width, height) = arguments.Size(1920, 1080);
        var after = arguments.Option("--after", 2f, text => float.Parse(text, CultureInfo.InvariantCulture));
        using var window = new GameWindow("Brinewake", width, height);
        using var world = Stage.Open(window, arguments);
        world.Display.Quality = arguments.Number("--quality", world.Display.Quality);
        for (var at = 0f; at < after; at += FrameSeconds) world.Frame(FrameSeconds);
        window.Frame(world, FrameSeconds);
        new Tour(window, world, isLive: false).Follow([.. arguments.Option("--click")?.Split(',') ?? [], arguments[1]]);
        foreach (var error in world.Log.Errors) Console.Error.WriteLine(error);
        return world.Log.Errors.Count == 0 ? 0 : 1;
    }
}

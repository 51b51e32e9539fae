using System.Globalization;
using Brinewake.Desktop.Windowing;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>Opens one template or scene by itself and saves what it looks like.</summary>
sealed class PictureCommand : ICommand
{
    const float FrameSeconds = 1 / 60f;

    public string Name => "picture";
    public string Help => "TEMPLATE FILE.png [--size 1920x1080] [--after SECONDS] [--quality 0-3] [--profile new|level14] [--click NAME,SECONDS,FILE.png]: saves what a template or scene looks like";

    public int Run(string[] arguments)
    {
        if (arguments.Length < 2)
        {
            Console.Error.WriteLine(Help);
            return 1;
        }
        var size = (arguments.Option("--size") ?? "1920x1080").Split('x').Select(side => int.Parse(side, CultureInfo.InvariantCulture)).ToArray();
        var after = float.Parse(arguments.Option("--after") ?? "2", CultureInfo.InvariantCulture);
        using var window = new GameWindow("Brinewake", size[0], size[1]);
        using var world = Stage.Open(window, arguments);
        if (arguments.Option("--quality") is { } quality) world.Display.Quality = int.Parse(quality, CultureInfo.InvariantCulture);
        for (var at = 0f; at < after; at += FrameSeconds) world.Frame(FrameSeconds);
        window.Frame(world, FrameSeconds);
        new Tour(window, world, isLive: false).Follow([.. arguments.Option("--click")?.Split(',') ?? [], arguments[1]]);
        foreach (var error in world.Log.Errors) Console.Error.WriteLine(error);
        return world.Log.Errors.Count == 0 ? 0 : 1;
    }
}

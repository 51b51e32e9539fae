using System.Reflection;
using Brinewake.Desktop.Windowing;

namespace Brinewake.Program.Commands;

sealed class PlayCommand : ICommand
{
    const string FirstScene = "samples/battle";

    public string Name => "play";
    public string Help => "opens the game (also without any command)";

    public int Run(string[] arguments)
    {
        using var window = new GameWindow("Brinewake", processorOnly: arguments.Contains("--processor"));
        using var world = new World(Environment.TickCount) { Templates = { Content = new Content(Folders.Content, Assembly.Load("Brinewake.Game")) } };
        window.Host(world);
        world.Scenes.Load(FirstScene);
        window.Run(world);
        return 0;
    }
}

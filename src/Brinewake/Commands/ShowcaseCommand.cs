/*
 * Runs the DemoShips scene in a window of fixed size; the command's own arguments are not read, as
 * Stage.Open gets a list made here.
 */
using Brinewake.Desktop.Windowing;

namespace Brinewake.Program.Commands;

sealed class ShowcaseCommand : ICommand
{
    public string Name => "showcase";
    public string Help => "shows every ship from all sides";

    public int Run(string[] arguments)
    {
        using var window = new GameWindow("Brinewake", 1280, 720);
        using var world = Stage.Open(window, [GameStart.Scenes + "DemoShips"]);
        window.Run(world);
        return 0;
    }
}

namespace Brinewake.Program.Commands;

/// <summary>A command of the program, called as `Brinewake name arguments`. Implementations are found by reflection.</summary>
interface ICommand
{
    string Name { get; }
    /// <summary>What may follow the name, as "TEMPLATE [--size 1280x720]". Anything else is refused.</summary>
    string Usage => "";
    /// <summary>What the command does, for the help text.</summary>
    string Help { get; }
    /// <summary>Returns the program's exit code.</summary>
    int Run(string[] arguments);
}

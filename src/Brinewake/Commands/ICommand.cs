namespace Brinewake.Program.Commands;

/// <summary>One thing the program can be told to do: `Brinewake name arguments`. A new class is found by itself.</summary>
interface ICommand
{
    string Name { get; }
    /// <summary>One line for the help text.</summary>
    string Help { get; }
    /// <summary>The result is the program's exit code.</summary>
    int Run(string[] arguments);
}

namespace Brinewake.Program.Checks;

/// <summary>Looks through one kind of content. A new class is found by itself.</summary>
interface IContentCheck
{
    string Name { get; }
    /// <summary>Every fault as "file(line,column): what, and the nearest valid name".</summary>
    IEnumerable<string> Run();
    /// <summary>What content names before the program has it: shown, but no fault.</summary>
    IEnumerable<string> Awaited() => [];
}

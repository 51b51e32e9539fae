namespace Brinewake.Program.Checks;

/// <summary>Checks one kind of content. Implementations are found by reflection.</summary>
interface IContentCheck
{
    string Name { get; }
    /// <summary>Returns every fault as "file(line,column): description", with the nearest valid name.</summary>
    IEnumerable<string> Run();
    /// <summary>Returns references to things that the program does not have yet. They are listed, but do not count as faults.</summary>
    IEnumerable<string> Awaited() => [];
}

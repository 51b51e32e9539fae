namespace Brinewake.Program.Checks;

/// <summary>Checks one kind of content. Implementations are found by reflection.</summary>
interface IContentCheck
{
    string Name { get; }
    /// <summary>Returns every fault as "file(line,column): description", with the nearest valid name.</summary>
    IEnumerable<string> Run();
}

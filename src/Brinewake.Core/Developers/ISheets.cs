namespace Brinewake.Core.Developers;

/// <summary>The tables as people write them. Implemented by the program, so that the developers' tools can change single rows.</summary>
public interface ISheets
{
    /// <summary>The cells of every row as written, without values inherited from other rows.</summary>
    IReadOnlyList<IReadOnlyDictionary<string, string>> Read(string sheet);

    /// <summary>Writes only these rows, then reloads the game's tables. If that fails, everything is restored.</summary>
    /// <exception cref="BadDataException">The game cannot read what was to be saved.</exception>
    void Save(string sheet, params IReadOnlyList<SheetChange> changes);

    /// <summary>Runs the game's own checks on the tables.</summary>
    Task<IReadOnlyList<string>> Check();

    /// <summary>Faults that would spoil a battle with this build.</summary>
    IEnumerable<string> FaultsOf(EquipmentTemplate build);
}

namespace Brinewake.Core.Developers;

/// <summary>The tables as people write them. The program has them; the makers' tools change single rows.</summary>
public interface ISheets
{
    /// <summary>The cells of every row as they are written, without what they share with others.</summary>
    IReadOnlyList<IReadOnlyDictionary<string, string>> Read(string sheet);

    /// <summary>Writes the rows and nothing else, then has the game read its tables anew. After a fault all is as before.</summary>
    /// <exception cref="BadDataException">The game cannot read what was to be saved.</exception>
    void Save(string sheet, params IReadOnlyList<SheetChange> changes);

    /// <summary>What the game's own checks say about the tables.</summary>
    Task<IReadOnlyList<string>> Check();

    /// <summary>What would spoil a battle with this build.</summary>
    IEnumerable<string> FaultsOf(EquipmentTemplate build);
}

/*
 * Holds each sheet as a SheetText in a dictionary that serves both reading and changing, and lists
 * the changes in Saved, where tests can see what a tool wrote.
 */
namespace Brinewake.Game.Tests.Developers;

/// <summary>Sheets in memory, so that the game's own tables stay unchanged.</summary>
sealed class PlainSheets : ISheets
{
    readonly Dictionary<string, SheetText> sheets = [];

    public List<SheetChange> Saved { get; } = [];

    /// <summary>
    /// Replaces the whole sheet and leaves no trace in Saved.
    /// </summary>
    public void Write(string sheet, string text) => sheets[sheet] = new(sheet, text);
    /// <summary>
    /// An unknown sheet is created empty and stored at once, so that changes made to it are found
    /// by the next read.
    /// </summary>
    SheetText Of(string sheet) => sheets.TryGetValue(sheet, out var text) ? text : sheets[sheet] = new(sheet, "");

    public IReadOnlyList<IReadOnlyDictionary<string, string>> Read(string sheet) => Of(sheet).Rows;

    public void Save(string sheet, params IReadOnlyList<SheetChange> changes)
    {
        Saved.AddRange(changes);
        foreach (var change in changes) Of(sheet).Change(change);
    }

    public Task<IReadOnlyList<string>> Check() => Task.FromResult<IReadOnlyList<string>>([]);
    public IEnumerable<string> FaultsOf(EquipmentTemplate build) => [];
}

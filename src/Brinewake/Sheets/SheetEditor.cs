/*
 * Reads and changes sheets on disk and brings the changes into the running game. Save writes the
 * sheet first, because Publish writes the data and has the loader read it anew. If that throws or
 * reports a fault in this sheet, Save restores the old text, publishes again and throws a
 * BadDataException.
 */
using Brinewake.Program.Checks;
using Brinewake.Program.Commands;

namespace Brinewake.Program.Sheets;

sealed class SheetEditor : ISheets
{
    static string PathOf(string sheet) => Path.Combine(Workbook.Folder, sheet + ".tsv");
    static SheetText Open(string sheet) => new(sheet, File.Exists(PathOf(sheet)) ? File.ReadAllText(PathOf(sheet)) : "");

    public IReadOnlyList<IReadOnlyDictionary<string, string>> Read(string sheet) => Open(sheet).Rows;

    public void Save(string sheet, params IReadOnlyList<SheetChange> changes)
    {
        var path = PathOf(sheet);
        // Null means that there was no file, so a failed save deletes the new one instead of
        // leaving an empty sheet.
        var before = File.Exists(path) ? File.ReadAllText(path) : null;
        var text = Open(sheet);
        foreach (var change in changes) text.Change(change);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text.ToString());
        try
        {
            // A fault in another sheet does not undo this save.
            if (Publish().FirstOrDefault(fault => fault.StartsWith($"sheets/{sheet}.tsv")) is { } unwritten) throw new BadDataException(unwritten);
            foreach (var change in changes) World.Current.Log.Info($"{sheet}: {change.Id} {(change.Cells == null ? "deleted" : "saved")}");
        }
        catch (Exception fault)
        {
            if (before == null) File.Delete(path);
            else File.WriteAllText(path, before);
            // The data may already come from the rejected text, so they are written again from the
            // restored one.
            Publish();
            throw fault as BadDataException ?? new BadDataException(fault.Message, fault);
        }
    }

    /// <summary>Returns what could not be written.</summary>
    static IReadOnlyCollection<string> Publish()
    {
        var faults = WriteDataCommand.WriteAll();
        GameDataLoader.Instance.ReadAnew();
        return faults;
    }

    public Task<IReadOnlyList<string>> Check() =>
        Task.Run<IReadOnlyList<string>>(() => CheckContentCommand.FaultsOf([new TablesCheck(), new DataCheck()]));

    public IEnumerable<string> FaultsOf(EquipmentTemplate build) => BuildFaults.Of(build);
}

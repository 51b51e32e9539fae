using Brinewake.Program.Checks;
using Brinewake.Program.Commands;

namespace Brinewake.Program.Sheets;

sealed class SheetEditor : ISheets
{
    static string PathOf(string sheet) => Path.Combine(Sheet.Folder, sheet + ".tsv");
    static SheetText Open(string sheet) => new(sheet, File.Exists(PathOf(sheet)) ? File.ReadAllText(PathOf(sheet)) : "");

    public IReadOnlyList<IReadOnlyDictionary<string, string>> Read(string sheet) => Open(sheet).Rows;

    public void Save(string sheet, params IReadOnlyList<SheetChange> changes)
    {
        var path = PathOf(sheet);
        var before = File.Exists(path) ? File.ReadAllText(path) : null;
        var text = Open(sheet);
        foreach (var change in changes) text.Change(change);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text.ToString());
        try
        {
            Publish();
            foreach (var change in changes) World.Current.Log.Info($"{sheet}: {change.Id} {(change.Cells == null ? "deleted" : "saved")}");
        }
        catch (Exception fault)
        {
            if (before == null) File.Delete(path);
            else File.WriteAllText(path, before);
            Publish();
            throw fault as BadDataException ?? new BadDataException(fault.Message, fault);
        }
    }

    static void Publish()
    {
        WriteData.WriteAll();
        GameDataLoader.Instance.ReadAnew();
    }

    /// <summary>Reads the tables again, since old errors would otherwise be reported once more.</summary>
    public Task<IReadOnlyList<string>> Check() => Task.Run<IReadOnlyList<string>>(() =>
    {
        TableWorld.Complaints.Clear();
        using (var world = TableWorld.Open())
        {
            GameDataLoader.Instance.ReadAnew();
            TableWorld.Complaints.AddRange(world.Log.Errors);
        }
        return CheckContent.FaultsOf([new TablesCheck(), new TableTextsCheck(), new TasksCheck(), new DataCheck()]);
    });

    public IEnumerable<string> FaultsOf(EquipmentTemplate build) => BuildFaults.Of(build);
}

namespace Brinewake.Program.Sheets;

/// <summary>Guns, crew and utility items. Their order in lists and their power depend on the level that unlocks them.</summary>
abstract class ItemRows(string file) : IRows
{
    public string File => file;

    public IEnumerable<Row> Make(Workbook book) => book.Each(File, row =>
    {
        var level = row.Number("level_required");
        return row.Unless("sorting_order", 10 * level).Unless("mm_base_power", 4 + level / 2f);
    });
}

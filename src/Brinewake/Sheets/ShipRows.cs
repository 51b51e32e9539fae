namespace Brinewake.Program.Sheets;

/// <summary>A ship's strength depends on the level that unlocks it. Forts cannot be bought and specify their own power.</summary>
sealed class ShipRows : IRows
{
    public string File => "ShipTemplateList";

    public IEnumerable<Row> Make(Workbook book) => book.Each(File, row =>
    {
        var level = row.Number("level_required");
        return row.Unless("power", 100 + 100 * level).Unless("mm_base_power", 60 + 12 * level);
    });
}

namespace Brinewake.Program.Sheets;

/// <summary>Strength follows the level from which a ship can be bought. Nobody buys a fort, so forts bring their own power.</summary>
sealed class ShipRows : IRows
{
    public string File => "ShipTemplateList";

    public IEnumerable<Row> Make() => Sheet.Read(File).Select(row =>
    {
        var level = row.Number("level_required");
        return row.Unless("power", 100 + 100 * level).Unless("mm_base_power", 60 + 12 * level);
    });
}

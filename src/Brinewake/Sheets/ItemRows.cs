namespace Brinewake.Program.Sheets;

/// <summary>Guns, crew and utility items. Their order in lists and their power depend on the level that unlocks them.</summary>
abstract class ItemRows(string file) : IRows
{
    public string File => file;

    public IEnumerable<Row> Make(Workbook book) => book.Each(File, row =>
    {
        var level = row.Number("level_required");
        var (far, near) = Distances(row);
        return row.Unless("sorting_order", 10 * level).Unless("mm_base_power", 4 + level / 2f).Unless("far_weight", far).Unless("near_weight", near);
    });

    /// <summary>How much the item matters at a distance, and how much side by side.</summary>
    protected virtual (float Far, float Near) Distances(Row row)
    {
        var (_, shooting, boarding) = Ratings(row);
        return (0, Size(row) * (boarding + shooting / 2));
    }

    protected static int Size(Row row) => ShapeHelper.GetSlotsCount(Utils.ParseEnum<Shape>(row.Get("shape")));

    protected static (float Cannons, float Shooting, float Boarding) Ratings(Row row) =>
        Array.ConvertAll(row.List("battle_rating"), Utils.ParseFloat) is [var cannons, var shooting, var boarding, ..] ? (cannons, shooting, boarding) : default;
}

namespace Brinewake.Program.Sheets;

/// <summary>Guns, crew and utility items. Their order in lists and their power depend on the level that unlocks them.</summary>
abstract class ItemRows(string file) : IRows
{
    public string File => file;

    public IEnumerable<Row> Make(Workbook book) => book.Each(File, row =>
    {
        var level = row.Number("level_required");
        var (far, near) = Distances(row, Array.ConvertAll(row.List("battle_rating"), Utils.ParseFloat));
        return row.Unless("sorting_order", 10 * level).Unless("mm_base_power", 4 + level / 2f).Unless("far_weight", far).Unless("near_weight", near);
    });

    /// <summary>How much the item matters at a distance, and how much side by side. A ship keeps the distance that suits her deck.</summary>
    /// <param name="ratings">For cannons, shooting, boarding and defence.</param>
    protected virtual (float Far, float Near) Distances(Row row, float[] ratings) => default;
}

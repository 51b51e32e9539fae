/*
 * Appends to the rows of the ability sheet one ability for each gear piece and rarity, as
 * GearRows.Pieces goes through them. The id comes from GearRows.AbilityOf, which also fills the
 * gear's own ability column, so the two always match.
 */
namespace Brinewake.Program.Sheets;

/// <summary>The abilities in the sheet, and those of ship gear.</summary>
sealed class AbilityRows : IRows
{
    public string File => "AbilityTemplateList";

    public IEnumerable<Row> Make(Workbook book) => book.Read(File).Concat(GearRows.Pieces(book, (piece, rarity, value) => new Row(piece)
        .With("id", GearRows.AbilityOf(piece, rarity))
        .With("type", piece.Get("ability"))
        .With("value1", piece.Get("parameter"))
        .With("value2", value)
        .With("filter", piece.Get("filter"))
        .With("is_available_for_ui_show", "true")
        .With("name", "gear_" + piece.Get("piece"))
        .With("description", "gear_" + piece.Get("piece"))
        .With("icon", piece.Get("ability"))));
}

/*
 * Makes one settings row for each gear piece, under the id that GearRows writes into
 * common_settings for all its rarities.
 */
namespace Brinewake.Program.Sheets;

sealed class GearSettingsRows : IRows
{
    public string File => "ShipGearCommonSettings";

    public IEnumerable<Row> Make(Workbook book) => book.Each("ShipGear", piece => new Row(piece)
        .With("id", "gear_" + piece.Get("piece"))
        .With("type", piece.Get("type"))
        .With("icon", "gear_" + piece.Get("piece"))
        .With("name", piece.Get("piece")));
}

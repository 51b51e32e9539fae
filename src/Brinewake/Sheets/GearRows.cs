/*
 * Pieces visits every line of the gear sheet once per rarity and hands over the matching entry of
 * its values. Make builds the gear rows with it, and AbilityRows the abilities that they refer to.
 */
namespace Brinewake.Program.Sheets;

/// <summary>Creates each piece of ship gear in every rarity. Its ability improves with the rarity.</summary>
sealed class GearRows : IRows
{
    /// <summary>
    /// The level required for each rarity, indexed by the enum's number, as are the entries of
    /// values.
    /// </summary>
    static readonly int[] levels = [12, 12, 16, 22, 28];

    public string File => "ShipGear";

    public IEnumerable<Row> Make(Workbook book) => Pieces(book, (piece, rarity, _) => new Row(piece)
        .With("id", $"gear_{piece.Get("piece")}_{Utils.WriteEnum(rarity)}")
        .With("level_required", levels[(int)rarity])
        .With("rarity", Utils.WriteEnum(rarity))
        .With("ability", AbilityOf(piece, rarity))
        .With("common_settings", "gear_" + piece.Get("piece")));

    public static string AbilityOf(Row piece, GearRarity rarity) => $"ship_gear_{piece.Get("piece")}_{Utils.WriteEnum(rarity)}";

    public static IEnumerable<Row> Pieces(Workbook book, Func<Row, GearRarity, string, Row> make) =>
        book.Each("ShipGear", piece => Utils.GetEnumValues<GearRarity>().Select(rarity => make(piece, rarity, piece.List("values")[(int)rarity])));
}

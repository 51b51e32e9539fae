namespace Brinewake.Program.Sheets;

/// <summary>Ten levels for each ship that players can own.</summary>
sealed class ShipUpgradeRows : IRows
{
    const int Levels = 10;
    // Used in place of the purchase price for ships that were a gift.
    const int GiftPrice = 600;

    /// <summary>
    /// Parts for any ship turn up, and most players sail the next one before they have many. So the second level, which brings the first slots for
    /// fittings, needs none.
    /// </summary>
    static readonly int[] fragments = [0, 0, 1, 3, 5, 10, 16, 22, 28, 35];

    public string File => "ShipUpgrades";

    public IEnumerable<Row> Make(Workbook book) => book.Each("ShipTemplateList", ship =>
        ship.Get("is_unavailable_for_user") == "true" ? [] : Enumerable.Range(1, Levels).Select(level => Level(ship, level)));

    static Row Level(Row ship, int level)
    {
        var price = ship.Number("cost_purchase_soft") is > 0 and var written ? written : GiftPrice;
        return new Row(ship)
            .With("id", $"{ship.Id}_{level}")
            .With("template_id", ship.Id)
            .With("level", level)
            .With("soft_price", level == 1 ? 0 : Math.Round(price * 0.06 * level / 10) * 10)
            .With("fragment_price", fragments[level - 1])
            .With("parameters", Gains.Write(level == 1 ? [] : Parameters(level)))
            .With("abilities_upgrade", "{}")
            .With("gear_points", level switch { 2 => 2, 5 or 6 or 7 => 1, _ => 0 });
    }

    static IEnumerable<(string, string)> Parameters(int level)
    {
        yield return ("health", "5%");
        if (level is 4 or 8) yield return ("weight", "5%");
        if (level is 6 or 10) yield return ("speed", "3%");
    }
}

/*
 * Checks how SheetText changes tab-separated text row by row. Each case starts from a fresh sheet
 * and compares the whole text afterwards, so damage to any other line would show as well.
 */
namespace Brinewake.Game.Tests.Developers;

public class SheetTextTests
{
    const string Ships = "id\tname\tdeck\n*\t\ts1\nsloop\t\ts3\nbrig\tBrig\ts5\n";

    static string After(string text, params SheetChange[] changes)
    {
        var sheet = new SheetText("Ships", text);
        foreach (var change in changes) sheet.Change(change);
        return sheet.ToString();
    }

    [Test]
    public void A_change_touches_only_the_lines_of_its_rows() => Assert.Multiple(() =>
    {
        Assert.That(After(Ships, new SheetChange("sloop", new Dictionary<string, string> { ["deck"] = "s4" })),
            Is.EqualTo(Ships.Replace("s3", "s4")));
        // Below puts the new row right under the named one. The name is not given, so its cell
        // stays empty between two tabs.
        Assert.That(After(Ships, new SheetChange("cutter", new Dictionary<string, string> { ["deck"] = "s2" }, Below: "sloop")),
            Is.EqualTo(Ships.Replace("brig", "cutter\t\ts2\nbrig")));
        Assert.That(After(Ships, new SheetChange("cutter", new Dictionary<string, string> { ["deck"] = "s2" })),
            Is.EqualTo(Ships + "cutter\t\ts2\n"));
        // A change without cells deletes its row, and deleting a row that is not there changes
        // nothing.
        Assert.That(After(Ships, new SheetChange("brig", null), new SheetChange("gone", null)), Is.EqualTo(Ships.Replace("brig\tBrig\ts5\n", "")));
        // An empty sheet takes its columns from the change. The row's own id "a" wins over the "x"
        // given for the id column.
        Assert.That(After("", new SheetChange("a", new Dictionary<string, string> { ["id"] = "x", ["map"] = "1" })), Is.EqualTo("id\tmap\na\t1\n"));
    });

    /// <summary>
    /// The cases are a column that the sheet does not have, and a tab or line break that would
    /// split the cell.
    /// </summary>
    [TestCase("speed", "3")]
    [TestCase("deck", "s3\ts4")]
    [TestCase("deck", "s3\ns4")]
    public void What_would_break_the_sheet_is_refused(string column, string value) =>
        Assert.That(() => After(Ships, new SheetChange("sloop", new Dictionary<string, string> { [column] = value })),
            Throws.TypeOf<BadDataException>());
}

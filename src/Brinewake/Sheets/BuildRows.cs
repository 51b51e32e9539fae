/*
 * Fills item_upgrades of each build from the one cell *item_level, which holds either a finished
 * list or a single level for the whole deck.
 */
namespace Brinewake.Program.Sheets;

/// <summary>Items of a build have the build's level, unless their own is given.</summary>
sealed class BuildRows : IRows
{
    public string File => "EquipmentTemplateList";

    public IEnumerable<Row> Make(Workbook book) => book.Each(File, row =>
    {
        if (row.Get("*item_level").Contains(':')) return row.With("item_upgrades", row.Get("*item_level"));
        var level = row.Number("*item_level");
        if (level < 0) throw new BadDataException("items begin at level 1");
        // The item is the third part of a deck entry. Each one is listed once however often it is
        // placed, so two items at level 3 give "a:3,b:3".
        var items = row.List("equipment_map").Select(entry => entry.Split('-')[2]).Where(item => item != EquipmentTemplate.CAPTAIN_SLOT).Distinct();
        return level > 1 ? row.With("item_upgrades", string.Join(',', items.Select(item => $"{item}:{level}"))) : row;
    });
}

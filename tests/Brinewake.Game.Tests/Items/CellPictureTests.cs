/*
 * Checks the small grids that picture the shape of an item or the deck of a ship. New copies a
 * grid from its template, Init fills it, and Seen turns its cells into a string that can be
 * compared.
 */
namespace Brinewake.Game.Tests.Items;

public class CellPictureTests : FleetTest
{
    ItemUIGrid New(bool showEmptySlots = true)
    {
        var grid = new Template<FixedShipGrid>(World.Templates, "lobby/deck_picture").Copy(Game.Screen).slots;
        // Set before Init, which lays out the cells accordingly.
        grid.showEmptySlots = showEmptySlots;
        return grid;
    }

    /// <summary>The cells row by row from the upper left: X for a normal cell, + for one that an upgrade unlocks.</summary>
    static string Seen(ItemUIGrid grid) =>
        string.Concat(grid.Object.FindAll<ItemUISlot>().Select(slot => slot.ordinary.Active ? 'X' : slot.upgrade.Active ? '+' : '.'));

    /// <summary>
    /// Without empty cells a single square is just X. With them it sits in the last cell of a two
    /// by two frame, while the cross needs three by three.
    /// </summary>
    [TestCase(Shape.Square, false, "X"), TestCase(Shape.Square, true, "...X"), TestCase(Shape.LineHorizontal, true, "..XX"), TestCase(Shape.Cross, true, ".X.XXX.X.")]
    public void An_item_is_drawn_in_a_frame_that_tells_its_size(Shape shape, bool showEmptySlots, string cells)
    {
        var grid = New(showEmptySlots);
        grid.Init(shape);
        Assert.That(Seen(grid), Is.EqualTo(cells));
    }

    /// <summary>
    /// Read in rows of five: the two outer cells of the last row come with an upgrade, and turn
    /// from + to empty when upgrades are not shown.
    /// </summary>
    [TestCase(true, ".XXX.XXXXX+XXX+"), TestCase(false, ".XXX.XXXXX.XXX.")]
    public void A_deck_shows_all_its_places_or_those_that_the_player_has(bool showUpgradeSlots, string cells)
    {
        var grid = New();
        grid.Init(ShipTemplateList.Get("ship_sloop_wren"), showUpgradeSlots);
        Assert.That(Seen(grid), Is.EqualTo(cells));
    }
}

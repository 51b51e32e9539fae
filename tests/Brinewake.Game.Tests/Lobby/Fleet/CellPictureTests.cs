/*
 * Checks the squares that ItemUIGrid draws for item shapes and ship decks. New makes a grid with
 * three distinct colours, and Seen turns the squares back into text to compare.
 */
namespace Brinewake.Game.Tests.Lobby.Fleet;

public class CellPictureTests : FleetTest
{
    /// <summary>
    /// The three must differ, because Seen tells squares apart by colour alone; whatever is neither
    /// own nor bought becomes a dot.
    /// </summary>
    static readonly Colour own = new(1, 1, 1), bought = new(2, 2, 2), outside = new(3, 3, 3);

    ItemUIGrid New(bool showEmptySlots = true)
    {
        var holder = new SceneObject(World, "Picture", Game.Screen);
        holder.AddRect();
        var grid = holder.Add<ItemUIGrid>();
        (grid.ordinary, grid.upgrade, grid.disabled, grid.showEmptySlots) = (own, bought, outside, showEmptySlots);
        return grid;
    }

    /// <summary>Row by row from the north-west: X for a cell, + for one that an upgrade opens.</summary>
    static string Seen(ItemUIGrid grid) => string.Concat(grid.Object.Children.ToArray().Select(square => square.Get<Image>()!.Colour)
        .Select(colour => colour == own ? 'X' : colour == bought ? '+' : '.'));

    [TestCase(Shape.Square, false, "X"), TestCase(Shape.Square, true, "...X"), TestCase(Shape.LineHorizontal, true, "..XX"), TestCase(Shape.Cross, true, ".X.XXX.X.")]
    public void An_item_is_drawn_in_a_frame_that_tells_its_size(Shape shape, bool showEmptySlots, string cells)
    {
        var grid = New(showEmptySlots);
        grid.Init(shape);
        Assert.That(Seen(grid), Is.EqualTo(cells));
    }

    /// <summary>
    /// In rows of five this reads .XXX. then XXXXX then +XXX+. Hiding upgrade slots turns each +
    /// into a dot, but the squares stay, so the picture keeps its size.
    /// </summary>
    [TestCase(true, ".XXX.XXXXX+XXX+"), TestCase(false, ".XXX.XXXXX.XXX.")]
    public void A_deck_shows_all_its_places_or_those_that_the_player_has(bool showUpgradeSlots, string cells)
    {
        var grid = New();
        grid.Init(ShipTemplateList.Get("ship_sloop_wren"), showUpgradeSlots);
        Assert.That(Seen(grid), Is.EqualTo(cells));
    }
}

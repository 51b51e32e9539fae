/*
 * Drives the ship grid editor by clicks and typed text and looks at the changes that reach the
 * sheets in memory. Each test begins with OpenEditor, which writes the ship table before it opens
 * the tool. ToolTest empties Saved before each test, so what is found there comes from the test
 * itself.
 */
using Brinewake.Lobby.Developers.ShipGrid;

namespace Brinewake.Game.Tests.Developers;

public class ShipGridTests : ToolTest
{
    const string Wren = "ship_sloop_wren";

    void OpenEditor()
    {
        // The only row has nothing but its id. The eight tabs after it keep an empty cell under
        // each of the other columns.
        Sheets.Write(nameof(ShipTemplateList),
            $"id\tname\ticon_name\tmodel\tequipment_template\tslot_array\tupgrade_cost\tupgrade_max_weight_increase\tis_unavailable_for_user\n{Wren}\t\t\t\t\t\t\t\t\n");
        Open<GDShipGridEditor>("ship_grid");
    }

    string SavedDeck => Sheets.Saved[^1].Cells![ShipTemplate.SlotsColumnName];

    [Test]
    public void What_is_painted_is_what_is_saved()
    {
        OpenEditor();
        // The expected text is made from the ship's grid before the editor saves, so loading and
        // saving without a stroke must give the same deck.
        var deck = ShipGridTemplateConverter.Write(ShipTemplateList.Get(Wren).grid);
        Game.Click("saveButton");
        Assert.That((Sheets.Saved.Count, SavedDeck), Is.EqualTo((1, deck)), "an untouched deck");

        // One row of four columns leaves exactly one cell for each of the four paints below.
        Write("rowsInput", "1");
        Write("columnsInput", "4");
        foreach (var (paint, cell) in new[] { ("paint_Q", 0), ("paint_E", 1), ("paint_1", 2), ("paint_R", 3) })
        {
            Game.Click(paint);
            Game.Click($"slot_0_{cell}");
        }
        Game.Click("saveButton");
        Assert.That(SavedDeck, Is.EqualTo("s1p1u1,2"));
    }

    [Test]
    public void Painted_cells_are_not_dropped_without_a_question()
    {
        OpenEditor();
        var unsaved = World.Root.Find<UnsavedWork>()!;
        // Looking through the ships without painting must not bring up the question. The cards are
        // copied first, because a click may change the tree that is being searched.
        foreach (var ship in World.Root.FindAll<ShipCard>().ToArray())
        {
            ship.OnClick(new Pointer());
            Assert.That(unsaved.Object.Active, Is.False, ship.Template.id);
        }
        Game.Click("paint_Q");
        Game.Click("slot_0_0");
        // Once a cell is painted, both ways out have to ask. Keeping the work leaves the editor
        // open, and only dropping it lets the editor go.
        Game.Click("equipButton");
        Game.Click("keepWork");
        Assert.That(World.Root.Find<GDShipGridEditor>(), Is.Not.Null);
        Game.Click("leave");
        Game.Click("dropWork");
        Game.Frames(6);
        Assert.That(World.Root.Find<GDShipGridEditor>(), Is.Null);
    }

    [Test]
    public void An_upgrade_without_a_price_is_not_saved()
    {
        OpenEditor();
        // This paint marks a cell for an upgrade that has no price on this ship, so saving must
        // write nothing at all.
        Game.Click("paint_5");
        Game.Click("slot_1_1");
        Game.Click("saveButton");
        Assert.That(Sheets.Saved, Is.Empty);
    }

    [Test]
    public void A_new_ship_looks_like_the_chosen_one_and_waits_for_her_release()
    {
        OpenEditor();
        Write("newShip", "ship_sloop_petrel");
        Game.Click("addShip");
        var saved = Sheets.Saved.Single();
        // The new row goes under the chosen ship and borrows her model by her id, as her own model
        // cell is empty. Users cannot get it yet.
        Assert.That((saved.Id, saved.Below, saved.Cells!["model"], saved.Cells["is_unavailable_for_user"]),
            Is.EqualTo(("ship_sloop_petrel", Wren, Wren, "true")));
        // A name that looks like a path is refused, so the count stays at the one row added
        // before.
        Write("newShip", "../ship");
        Game.Click("addShip");
        Assert.That(Sheets.Saved, Has.Count.EqualTo(1), "no name for a row");
    }

    /// <summary>
    /// Zeros at the end are cut, but a zero between two prices stays, since the position tells
    /// which upgrade a price belongs to.
    /// </summary>
    [TestCase("100 0 250 0 0", "100,0,250")]
    [TestCase("0 0 0 0 0", "")]
    public void Upgrades_end_with_the_last_that_costs_something(string written, string saved)
    {
        OpenEditor();
        Game.Click("pricesButton");
        foreach (var (input, price) in World.Root.FindAll<ShipUpdatePriceInput>().Zip(written.Split(' '))) input.updatePrice.Value = price;
        // This stays null if saving raises no event, and the Join below then fails the test.
        int[]? prices = null;
        World.Root.Find<UpdatePriceModal>()!.onSave += all => prices = all;
        Game.Click("savePrices");
        Assert.That(string.Join(',', prices!), Is.EqualTo(saved));
        // The window must show all five prices again, including the zeros that were cut from the
        // saved list.
        Game.Click("pricesButton");
        Assert.That(World.Root.FindAll<ShipUpdatePriceInput>().Select(input => $"{input.Price}"), Is.EqualTo(written.Split(' ')),
            "asked again before the deck is saved");
    }

    [Test]
    public void What_is_no_number_is_no_price()
    {
        OpenEditor();
        Game.Click("pricesButton");
        // The second character is the letter o. Save is called directly, so its exception reaches
        // the assertion.
        World.Root.Find<ShipUpdatePriceInput>()!.updatePrice.Value = "1o";
        Assert.That(World.Root.Find<UpdatePriceModal>()!.Save, Throws.InstanceOf<FormatException>());
    }

    [Test]
    public void Nobody_changes_the_paint_while_a_number_is_written()
    {
        OpenEditor();
        var palette = World.Root.Find<ShipSlotPaintPalette>()!;
        Game.Click("paint_Q");
        // The click puts the focus into a number field. While it is there, choosing the second
        // paint must have no effect and the first stays selected.
        Game.Click("rowsInput");
        Game.Frames(1);
        palette.paints[1].OnPointerClick();
        Assert.That(palette.SelectedPaint, Is.SameAs(palette.paints[0]));
    }
}

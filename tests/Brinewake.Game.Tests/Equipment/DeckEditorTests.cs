/*
 * Tests the sample deck editor through mouse input and through its grid. The set-up opens the
 * editor, fills in the sample and waits two frames, so that cards and cells can be hit. The tests
 * then look at what stands in a cell, whether a cell is open, or how far the grid was scaled.
 */
namespace Brinewake.Game.Tests.Equipment;

/// <summary>A rotated deck on a flat surface, with a card for every item.</summary>
public class DeckEditorTests : FleetTest
{
    const string Gun = "weapon_iron_cannon";
    SampleDeckEditor editor = null!;

    [SetUp]
    public void OpenEditor()
    {
        editor = Game.Open<SampleDeckEditor>("samples/deck_editor");
        editor.ShowSample();
        Game.Frames(2);
    }

    /// <summary>
    /// Looks at index 1 of the cell's items, where the gun lands, and gives null for an empty
    /// place.
    /// </summary>
    string? At(int row, int column) => editor.grid.GetSlot(new(row, column))!.Items[1]?.TemplateId;

    void ClickCell(int row, int column)
    {
        World.Ui.Move(Headless.PointOf(editor.grid.GetSlot(new(row, column))!.Object));
        World.Ui.Press();
        World.Ui.Release();
        Game.Frames(1);
    }

    [Test]
    public void A_chosen_card_is_a_brush_until_it_is_clicked_again()
    {
        Game.Click(Gun);
        ClickCell(1, 3);
        // The second click on the card puts the brush away, so the next cell stays empty.
        Game.Click(Gun);
        ClickCell(1, 4);
        Assert.That((At(1, 3), At(1, 4)), Is.EqualTo((Gun, null as string)));
    }

    [TestCase(false, Gun), TestCase(true, null)]
    public void Only_an_open_card_can_be_pulled_onto_the_deck(bool isLocked, string? placed)
    {
        World.Root.FindAll<EquipmentItemForEditor>().First(card => card.Data.templateId == Gun).ChangeLockPanelStatus(isLocked);
        Game.Drag(Gun, Headless.PointOf(editor.grid.GetSlot(new(1, 3))!.Object));
        Assert.That(At(1, 3), Is.EqualTo(placed));
    }

    [Test]
    public void A_hull_upgrade_taken_back_takes_along_what_stood_in_its_cells()
    {
        // Picks a cell that opens with the first upgrade. It must be activated before the drop,
        // since a closed cell takes nothing.
        var cell = editor.grid.Slots.First(slot => slot.Data?.requiredUpgrade == 1);
        editor.grid.ActivateUpgradeSlot(1);
        cell.OnDrop(New(editor.grid, Gun));
        Assert.That(cell.IsNotCrewItemInSlot);
        editor.grid.DeactivateUpgradeSlot(1);
        Assert.That((cell.IsActive, cell.IsAnyItemInSlot), Is.EqualTo((false, false)));
    }

    /// <summary>The ship's unlocked cells are four wide and eight long.</summary>
    [TestCase(300, 600, 1), TestCase(300, 240, 0.5f), TestCase(60, 600, 0.25f)]
    public void A_deck_that_stands_upright_fits_into_its_room(float width, float height, float scale)
    {
        var room = editor.grid.Object.Parent!.Rect!;
        (room.Place, room.Width, room.Height, room.Grow) = (new(new(0.5f), new(0.5f)), width, height, 0);
        var ship = new Ship(new ShipData("ship_frigate_heron"), false, null);
        editor.grid.Init(ship.Data.template.gridSize, ship.Slots, null, isPlayer: true, Cell, GridAxesType.LookToRight);
        editor.grid.AlignToParentByUsedSize();
        Assert.That(editor.grid.Object.Scale.X, Is.EqualTo(scale).Within(1e-4));
    }
}

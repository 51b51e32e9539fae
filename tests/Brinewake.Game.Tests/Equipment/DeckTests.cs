/*
 * Tests the rules for placing items on a ship's deck, first by dropping them on cells in code and
 * then by mouse. Every test starts with an empty brig and a grid that shows it; items are dropped
 * on the grid and the result is read from the ship, so the link between the two is tested as well.
 * A cell has two layers that matter here, 0 for crew and 1 for guns. Item settings and cell limits
 * are changed in some tests to reach rare cases.
 */
namespace Brinewake.Game.Tests.Equipment;

public class DeckTests : FleetTest
{
    const string Gun = "weapon_iron_cannon", Sailor = "crew_deckhand";
    Ship ship = null!;
    EquipmentGrid grid = null!;

    [SetUp]
    public void EmptyDeck()
    {
        ship = new Ship(new ShipData("ship_brig_tern"), false, Profile);
        grid = Open(ship);
    }

    /// <summary>
    /// Drops a new item on a cell and returns it even when it was refused. A refused item is
    /// destroyed at once, so it does not linger in the scene; callers tell the cases apart by
    /// InSlot.
    /// </summary>
    BaseItem Place(string templateId, int row, int column)
    {
        var item = New(grid, templateId);
        grid.GetSlot(new(row, column))!.OnDrop(item);
        if (!item.InSlot) item.Object.Destroy();
        return item;
    }

    string? At(int row, int column, int layer) => ship.GetSlot(new(row, column))?.Equipment[layer]?.TemplateId;

    [Test]
    public void An_item_takes_the_place_of_what_it_covers_on_its_layer()
    {
        var (first, sailor) = (Place(Gun, 1, 1), Place(Sailor, 1, 2));
        // This gun shares the cell with the sailor but stands on the other layer, so both stay.
        // The mortar then covers rows 1 and 2 of columns 1 and 2 and pushes out both guns, which
        // leaves two items, the mortar and the sailor.
        var second = Place(Gun, 1, 2);
        var wide = Place("weapon_siege_mortar", 1, 1);
        Assert.That(wide.InSlot);
        Assert.That((first.Exists(), second.Exists(), sailor.Exists()), Is.EqualTo((false, false, true)));
        Assert.That((At(1, 1, 1), At(2, 2, 1), At(1, 2, 0)), Is.EqualTo(("weapon_siege_mortar", "weapon_siege_mortar", Sailor)));
        Assert.That(ship.EquipmentWeight, Is.EqualTo(ship.Equipment.Sum(item => item.Weight)));
        Assert.That(ship.Equipment, Has.Count.EqualTo(2));
    }

    /// <summary>
    /// The three cases fail for different reasons: there is no usable cell, the cell is still
    /// closed, or just a part of the item finds room.
    /// </summary>
    [TestCase(Gun, 0, 0, TestName = "No cell")]
    [TestCase(Gun, 2, 0, TestName = "A cell that an upgrade opens")]
    [TestCase("weapon_siege_mortar", 1, 6, TestName = "Half beyond the rail")]
    public void What_does_not_fit_stays_off_the_deck(string item, int row, int column)
    {
        Place(item, row, column);
        Assert.That(ship.Equipment, Is.Empty);
    }

    [Test]
    public void Nobody_stands_where_a_gun_cannot_be_served()
    {
        ((WeaponSettings)New(grid, Gun).EquipmentModel.settings!).crewSpecialPoints = [];
        // The settings changed above were reached through another gun, yet the test relies on them
        // for the gun placed next. Without crew points that gun leaves no room for a sailor in its
        // cell.
        var sailor = Place(Sailor, 1, 1);
        var gun = Place(Gun, 1, 1);
        Assert.That((sailor.Exists(), Place(Sailor, 1, 1).InSlot), Is.EqualTo((false, false)));
        // Taking the gun off must free the cell for crew again, so the ban belongs to the gun and
        // not to the cell.
        gun.UnEquip();
        Assert.That(Place(Sailor, 1, 1).InSlot);
    }

    [Test]
    public void A_captain_stands_alone()
    {
        Place(Gun, 1, 1);
        Place(Sailor, 1, 1);
        var captain = New(grid, CaptainTemplateList.Get("captain_quill").crewTemplateId);
        ((Crew)captain.EquipmentModel).MarkAsCaptain();
        // The captain replaces the gun and the sailor although they stand on different layers.
        // Afterwards neither kind is accepted in his cell.
        grid.GetSlot(new(1, 1))!.OnDrop(captain);
        Assert.That(ship.Equipment, Has.Count.EqualTo(1));
        Assert.That((Place(Gun, 1, 1).InSlot, Place(Sailor, 1, 1).InSlot), Is.EqualTo((false, false)));
    }

    /// <summary>
    /// The newcomers would push the sailor out for different reasons: the same layer, no crew
    /// points, or a captain's claim to the whole cell. In all three cases the drop must be refused
    /// and the sailor kept.
    /// </summary>
    [TestCase("sailor"), TestCase("gun that cannot be served"), TestCase("captain")]
    public void Nothing_replaces_an_item_that_cannot_leave_the_deck(string newcomer)
    {
        var sailor = Place(Sailor, 1, 1);
        sailor.CanLeaveDeck = false;
        var item = New(grid, newcomer switch { "sailor" => "crew_rifleman", "captain" => CaptainTemplateList.Get("captain_quill").crewTemplateId, _ => Gun });
        if (item.EquipmentModel.settings is WeaponSettings gun) gun.crewSpecialPoints = [];
        if (newcomer == "captain") ((Crew)item.EquipmentModel).MarkAsCaptain();
        grid.GetSlot(new(1, 1))!.OnDrop(item);
        Assert.That((sailor.Exists(), item.InSlot), Is.EqualTo((true, false)));
    }

    // ---- dragging items

    Vector2 PointOf(int row, int column) => Headless.PointOf(grid.GetSlot(new(row, column))!.Object);

    /// <summary>
    /// Moves in four steps with the button held, so that the input sees a drag and not a jump. The
    /// optional action runs at the target, just before the release.
    /// </summary>
    void Drag(Vector2 from, Vector2 to, Action? onTheWay = null)
    {
        World.Ui.Move(from);
        World.Ui.Press();
        for (var i = 1; i <= 4; i++) World.Ui.Move(Vector2.Lerp(from, to, i / 4f));
        onTheWay?.Invoke();
        World.Ui.Release();
        Game.Frames(1);
    }

    [Test]
    public void The_player_moves_items_and_throws_them_overboard()
    {
        var gun = Place(Gun, 1, 1);
        Drag(PointOf(1, 1), PointOf(2, 3));
        Assert.That((At(1, 1, 1), At(2, 3, 1)), Is.EqualTo((null as string, Gun)));
        // Ends 200 units away from the cell, outside the deck. Letting go there destroys the item.
        Drag(PointOf(2, 3), PointOf(2, 3) - new Vector2(0, 200));
        Assert.That((gun.Exists(), ship.Equipment.Count), Is.EqualTo((false, 0)));
    }

    /// <summary>
    /// The first number is the mouse button, the second the count of items left. Button 0 leaves
    /// the gun in place and button 1 removes it.
    /// </summary>
    [TestCase(0, 1), TestCase(1, 0)]
    public void A_right_click_takes_an_item_off(int button, int left)
    {
        Place(Gun, 1, 1);
        World.Ui.Move(PointOf(1, 1));
        World.Ui.Press(button);
        World.Ui.Release();
        Game.Frames(1);
        Assert.That(ship.Equipment, Has.Count.EqualTo(left));
    }

    [Test]
    public void The_other_button_sends_a_dragged_item_back()
    {
        Place(Gun, 1, 1);
        // Button 1 goes down at the target before the release. That cancels the drag, so the gun
        // is back in its first cell and the target stays empty.
        Drag(PointOf(1, 1), PointOf(2, 3), () => World.Ui.Press(1));
        Assert.That((At(1, 1, 1), At(2, 3, 1)), Is.EqualTo((Gun, null as string)));
    }

    [Test]
    public void While_an_item_is_dragged_the_cells_tell_what_would_happen()
    {
        Place(Gun, 1, 2);
        var mortar = Place("weapon_siege_mortar", 1, 4);
        World.Ui.Move(PointOf(1, 4));
        World.Ui.Press();
        // The corner where four cells meet, turned into screen coordinates. A mortar centred there
        // covers rows 0 and 1 of columns 1 and 2, so its south-eastern part lies on the gun at row
        // 1, column 2, and is the one marked "replace".
        var between = grid.Object.FindAbove<Surface>()!.ToScreen(Vector3.Transform(new(grid.Plane.Corner(1, 2), 0), grid.Object.ToWorld));
        World.Ui.Move(between);
        Game.Frames(1);
        Assert.That((Look(Side.Center), Look(Side.East), Look(Side.South), Look(Side.SouthEast)), Is.EqualTo(("free", "free", "free", "replace")));
        World.Ui.Move(PointOf(0, 0));
        Game.Frames(1);
        Assert.That(Look(Side.Center), Is.EqualTo("impossible"));
        // Limits the cells to guns. The place that was free for the mortar a moment ago must now
        // be shown as impossible.
        foreach (var slot in grid.Slots) slot.SetAvailableTemplateId(Gun);
        World.Ui.Move(between);
        Game.Frames(1);
        Assert.That(Look(Side.Center), Is.EqualTo("impossible"), "the tutorial asks for something else");

        // Translates the colour of one highlighted cell into a word. Whatever is neither the free
        // nor the replacing colour counts as "impossible".
        string Look(Side side)
        {
            var cell = mortar.highlights.Find(side)!;
            return cell.image.Colour == cell.availableColor ? "free" : cell.image.Colour == cell.intersectionSlotsColor ? "replace" : "impossible";
        }
    }
}

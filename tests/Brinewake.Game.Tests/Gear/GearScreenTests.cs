/*
 * Operates the gear screen and the fusion dialog by clicks and drags and checks that the player's
 * profile and the server's record agree afterwards. Prepare supplies two ships and six pieces of
 * gear. The tests open the screen with OpenGear, move pieces with Press or Drag, and read the
 * result from the slots on the screen or, through Worn, from both documents. Changes that a test
 * makes by hand often have to be made in Profile and in Record, because both are consulted.
 */
namespace Brinewake.Game.Tests.Gear;

public class GearScreenTests : FleetScreensTest
{
    const string Wren = "ship_sloop_wren";

    ShipGearScreen Screen => (ShipGearScreen)Lobby.GetCurrentScreen()!;
    ShipGearFuseDialog Fusion => (ShipGearFuseDialog)Dialogs.CurrentDialog!;
    /// <summary>
    /// Returns the id of the piece in that slot, or an empty string if there is none. If profile
    /// and record differ, it returns a text that equals no id, so the comparison fails with a
    /// readable message.
    /// </summary>
    static string Worn(string ship, GearType type) => Profile.GetShip(ship)!.gear.GetValueOrDefault(type, "") is var here
        && here == Record.GetShip(ship)!.gear.GetValueOrDefault(Utils.WriteEnum(type), "") ? here : "another one in the document";

    /// <summary>Two ships with slots for health and damage gear. The second one uses "keel".</summary>
    protected override void Prepare(ServerProfileData player)
    {
        player.AddShip(new() { id = "2", templateId = "ship_brig_tern", captain = GameParameters.defaultCaptain });
        player.equipmentMap["2"] = [];
        player.shipyard = [.. player.shipyard, "2"];
        player.ships[1].EquipGear("health", "keel");
        // Three equal nails are what a fusion needs. Keel is worn by the second ship, and the
        // other pieces lie unused.
        player.shipGear = [new("keel", "gear_keel_common"), new("powder", "gear_powder_rare"),
            .. "abc".Select(id => new ServerShipGearData($"{id}", "gear_nails_common")), new("best", "gear_sabre_legendary")];
        // Each bit of gearSlots is one open slot. The first ship has two open, which uses up all
        // points of level 4; the second has five.
        player.shipUpgradeData = [new ServerShipUpgradeData(Wren) { level = 4, gearSlots = 0b01001 },
            new ServerShipUpgradeData("ship_brig_tern") { gearSlots = 0b11111 }];
    }

    [Test]
    public void Gear_bought_meanwhile_appears_and_what_is_fitted_stays()
    {
        OpenGear();
        Game.Hand.Drag(Headless.PointOf(Game.Hand.Reach("gear_powder")!), Headless.PointOf(Place(GearType.Damage)));
        Wait();
        // The reward arrives while the screen is open and the powder is fitted, so the list must
        // be refreshed without emptying the slot.
        UserProfile.AddReward(new Reward { shipGear = [new ShipGearData("bought", "gear_nails_common")] }, false);
        Assert.That(Screen.gearInventory.Items.Select(card => card.Data!.id), Does.Contain("bought"));
        Assert.That(Screen.GetSlotByType(GearType.Damage).InstalledGearItem?.Data!.id, Is.EqualTo("powder"));
    }

    string Ship => Profile.activeShip;

    void OpenGear()
    {
        Open<ShipGearScreen>(() => Lobby.OpenGearScreen(), LobbyScreen.ShipGear);
        Game.Frames(2);
    }

    /// <summary>
    /// Waits until the change of screen is over, so that what was fitted can be read from the
    /// profile and the record.
    /// </summary>
    void Leave()
    {
        Lobby.OpenPreviousScreen();
        Until(() => Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home });
        Wait();
    }

    void Press(string name)
    {
        // Reach gives null when the control cannot be clicked, and the exception then says what is
        // in the way.
        Game.Hand.Click(Game.Hand.Reach(name) ?? throw new InvalidOperationException($"{name}: {Game.Hand.HindranceOf(name)}"));
        Wait();
    }

    SceneObject Place(GearType type) => Screen.GetSlotByType(type).gearContainer;

    [Test]
    public void A_piece_is_put_in_by_two_clicks_or_a_pull_and_moves_over_from_another_ship()
    {
        OpenGear();
        Press("gear_keel");
        Assert.That(Screen.GetSlotByType(GearType.Health).InstalledGearItem?.Data!.id, Is.EqualTo("keel"),
            "the first piece of the list is chosen from the start");
        // The slot that does not fit comes first. In the other order, the damage slot would be
        // filled already and the refusal would prove nothing.
        foreach (var (target, fits) in new[] { (GearType.Health, false), (GearType.Damage, true) })
        {
            Game.Hand.Drag(Headless.PointOf(Game.Hand.Reach("gear_powder")!), Headless.PointOf(Place(target)));
            Wait();
            Assert.That(Screen.GetSlotByType(GearType.Damage).InstalledGearItem != null, Is.EqualTo(fits));
        }
        Leave();
        // The keel was worn by ship 2 before, so its slot there must now be empty.
        Assert.That((Worn(Ship, GearType.Health), Worn(Ship, GearType.Damage), Worn("2", GearType.Health)), Is.EqualTo(("keel", "powder", "")));
        OpenGear();
        Game.Hand.Drag(Headless.PointOf(Place(GearType.Damage)), new(400, 900));
        Wait();
        Leave();
        Assert.That(Worn(Ship, GearType.Damage), Is.Empty, "pulled out and dropped into the sea");
    }

    [Test]
    public void The_way_to_the_pieces_is_marked_for_the_ship_that_is_shown()
    {
        // Two nails are left, one short of a fusion.
        Profile.shipGear.RemoveAll(gear => gear.id == "a");
        // Closes all places of the second ship, while the pieces that could fill them stay.
        Profile.GetShipUpgradeData("ship_brig_tern").gearSlots = 0;
        var screen = Open<EquipmentScreen>(() => Lobby.OpenEquipmentScreen(), LobbyScreen.Equipment);
        var mark = screen.Object.Find<ShipGearButtonNotificator>()!.notificator;
        Assert.That(mark.Active, "a place is free, and a piece for it");
        screen.ChangeShip(true);
        Wait();
        Assert.That(mark.Active, Is.False, "her places are closed");
    }

    /// <summary>
    /// The text of the hint that is showing, or an empty string if none is active.
    /// </summary>
    string Hint => World.Root.Find<PopupHintWindow>() is { Object.Active: true } hint ? hint.title.Value : "";

    [Test]
    public void Places_open_for_points()
    {
        OpenGear();
        Assert.That(Screen.GetRemainingGearPoints(), Is.Zero);
        Screen.UnlockSlot((int)GearType.Captain);
        Assert.That(Hint, Is.EqualTo("No points left"));
        // Profile and record both get the new level, since the screen reads one and the server the
        // other.
        Record.GetShipUpgradeData(Wren)!.level = Profile.GetShipUpgradeData(Wren).level = 6;
        var sabre = Screen.GetItemFromInventory(UserProfile.GetGear("best"))!;
        Screen.OnGearClick(sabre);
        // The first click chooses the piece and the second tries to put it in, which the closed
        // slot refuses.
        Screen.OnGearClick(sabre);
        Assert.That(Hint, Is.EqualTo("Unlock this slot first"));
        Screen.UnlockSlot((int)GearType.Captain);
        Wait();
        // Opening the captain's slot sets one more bit, 0b01001 becoming 0b01101, on both sides.
        Assert.That((Record.GetShipUpgradeData(Wren)!.gearSlots, Profile.GetShipUpgradeData(Wren).gearSlots), Is.EqualTo((0b01101, 0b01101)));
    }

    [Test]
    public void A_new_ship_takes_her_first_piece_before_any_parts_are_found()
    {
        const string Aurora = "ship_lineship_aurora";
        // Exactly her price, so the purchase leaves nothing over.
        Record.softCash = ShipTemplateList.Get(Aurora).costPurchaseSoft;
        ServerConnection.UpgradeShipParameters(Aurora, () => { });
        ServerConnection.UnlockShipGearSlot(Aurora, (int)GearType.Damage);
        Wait();
        Assert.That(Record.GetShipUpgradeData(Aurora)?.GetGearSlotState((int)GearType.Damage), Is.True);
    }

    [Test]
    public void Three_equal_pieces_become_one_better_that_stays_on_the_ship()
    {
        // One of the three nails is worn by the other ship, so the fusion has to put its product
        // into that slot.
        Record.GetShip("2")!.EquipGear("defense", "b");
        Profile.GetShip("2")!.SetGearInSlot(GearType.Defense, "b");
        OpenGear();
        Press("gear_keel");
        // A single click only chooses the powder, whereas the keel was chosen from the start and
        // goes in at once.
        Press("gear_powder");
        Press("fuse");
        // The keel is offered among the nails as a piece that does not match. Pieces that cannot
        // be reached are passed over.
        foreach (var piece in new[] { "gear_a", "gear_b", "gear_keel", "gear_c" }) if (Game.Hand.Reach(piece) != null) Press(piece);
        Assert.That((Fusion.fuse.Interactable, Fusion.resultSlot.Gear!.templateId), Is.EqualTo((true, "gear_nails_uncommon")));
        Fusion.OnFuseClick();
        Wait();
        Game.Seconds(1);
        // The id of the new piece is not known in advance, so it is read from the slot that held
        // b.
        var made = Worn("2", GearType.Defense);
        // Six pieces less three nails plus the new one make 4.
        Assert.That((Profile.GetShipGear(made)?.templateId, Record.GetShipGear(made)?.templateId, Profile.shipGear.Count, Record.shipGear.Length),
            Is.EqualTo(("gear_nails_uncommon", "gear_nails_uncommon", 4, 4)));
        Assert.That(Screen.GetSlotByType(GearType.Health).InstalledGearItem?.Data!.id, Is.EqualTo("keel"), "what was put in before is still there");
        Assert.That(Screen.slots.Count(slot => slot.outline.Active), Is.EqualTo(1));
    }
}

/*
 * Tests the shipyard dialog, where ships are ordered, repaired and given amulets. Prepare gives
 * the player three ships; each test then opens the dialog, acts through the pointer or the
 * dialog's own methods, and looks at Profile and Record. The helpers wait for opening, closing and
 * layout, so a test that goes round them must wait for itself. A new order is checked only after
 * the dialog has closed.
 */
namespace Brinewake.Game.Tests.Ships;

public class FleetDialogTests : FleetScreensTest
{
    const string Wren = "ship_sloop_wren", Heron = "ship_frigate_heron", Tern = "ship_brig_tern";

    ShipyardDialog Fleet => (ShipyardDialog)Dialogs.CurrentDialog!;
    static string Order(IEnumerable<string?> ids) => string.Join(' ', ids.Select(id => Profile.GetShip(id)!.templateId));

    /// <summary>Three ships, the second of which is being repaired.</summary>
    protected override void Prepare(ServerProfileData player)
    {
        foreach (var (id, ship) in new[] { ("2", Heron), ("3", Tern) })
        {
            player.AddShip(new() { id = id, templateId = ship, captain = GameParameters.defaultCaptain });
            player.equipmentMap[id] = [];
            player.shipyard = [.. player.shipyard, id];
        }
        // Index 1 is the heron, as the player's first ship was there before. Her full repair time
        // lies ahead, so a repair can be bought.
        player.ships[1].repairTime = Utils.GetCurrentTime() + (long)ShipTemplateList.Get(Heron).repairTime.TotalSeconds;
        player.amuletsStorage.amulets = [new(AmuletsTemplateList.Iterator.First().id, 1)];
    }

    void OpenFleet()
    {
        Dialogs.OpenDialog(new(Dialog.Shipyard, false));
        Until(() => Dialogs.CurrentDialog is ShipyardDialog { IsOpened: true });
        Game.Frames(2);
    }

    void Drag(string ship, string to, bool letGo = true)
    {
        // With letGo false the ship stays in the hand, so a test can cancel the drag.
        Game.Hand.Drag(Headless.PointOf(Game.Find<SceneObject>(ship)), Headless.PointOf(Game.Find<SceneObject>(to)), letGo);
        Game.Frames(2);
    }

    void Press(string name)
    {
        Game.Hand.Click(Game.Hand.Reach(name)!);
        Wait();
    }

    void CloseFleet()
    {
        Fleet.OnCloseClick();
        Until(() => Dialogs.CurrentDialogName == Dialog.None);
    }

    /// <summary>
    /// The dragged ship takes the place of the one it is dropped on: the wren leaves place 0, the
    /// heron moves up, and the wren lands in place 1.
    /// </summary>
    [TestCase(Tern, Wren, $"{Tern} {Wren} {Heron}")]
    [TestCase(Wren, Heron, $"{Heron} {Wren} {Tern}")]
    [TestCase(Wren, "title", $"{Heron} {Tern} {Wren}", TestName = "Dropped outside it goes to the end")]
    public void Ships_are_dragged_into_order(string ship, string to, string expected)
    {
        OpenFleet();
        Drag(ship, to);
        CloseFleet();
        Assert.That((Order(Profile.shipyard), Order(Record.shipyard)), Is.EqualTo((expected, expected)));
    }

    [Test]
    public void An_order_outlasts_a_look_elsewhere_but_not_a_change_of_mind()
    {
        OpenFleet();
        Drag(Tern, Wren);
        Fleet.OnClickOpenAmuletShopDialog();
        Until(() => Dialogs.CurrentDialog is AmuletShop { IsOpened: true });
        Dialogs.CloseCurrentDialog();
        Until(() => Dialogs.CurrentDialog is ShipyardDialog);
        // Escape takes back only this unfinished drag; the order made before the visit to the shop
        // stays.
        Drag(Tern, Heron, letGo: false);
        World.Ui.Type(Key.Escape);
        Game.Frames(2);
        CloseFleet();
        Assert.That(Order(Record.shipyard), Is.EqualTo($"{Tern} {Wren} {Heron}"));
    }

    [Test]
    public void A_question_asked_while_the_fleet_closes_ends_with_it()
    {
        OpenFleet();
        Fleet.OnCloseClick();
        // The button is pressed through its handler while the dialog is already closing. The
        // question it opens must not outlive the dialog.
        Fleet.gridContainer.Find<ButtonWithPrice>()!.Object.Get<Button>()!.OnClick(World.Ui.Pointer);
        Assert.That(World.Root.Find<ModalWindow>()!.IsOpened);
        Until(() => Dialogs.CurrentDialogName == Dialog.None);
        var panel = World.Root.Find<TopDataPanel>()!;
        Assert.That((World.Root.Find<ModalWindow>()!.IsOpened, panel.softCashResourceContainer.Active, panel.homeButtons.Active,
            panel.backButton.Object.Active), Is.EqualTo((false, true, true, false)));
    }

    [Test]
    public void The_fleet_may_close_before_it_has_opened()
    {
        Dialogs.OpenDialog(new(Dialog.Shipyard, false));
        Until(() => Dialogs.CurrentDialog != null);
        // Init and close come before the dialog is known to be open, so closing must work from
        // that state and leave the order alone.
        Fleet.Init(false, () => { });
        Fleet.OnCloseClick();
        Until(() => Dialogs.CurrentDialogName == Dialog.None);
        Assert.That(Order(Record.shipyard), Is.EqualTo($"{Wren} {Heron} {Tern}"));
    }

    [Test]
    public void A_repair_costs_what_it_is_worth_when_the_player_agrees()
    {
        OpenFleet();
        var gems = Profile.hardCash;
        Press("repairButton");
        // The price falls between question and answer: with one second left on both sides the
        // repair costs 1 gem, whatever it cost when the question was asked.
        Profile.GetShip("2")!.repairTime = Record.ships[1].repairTime = Utils.GetCurrentTime() + 1;
        Press("contextButton");
        Wait();
        Assert.That((Profile.hardCash, Record.hardCash), Is.EqualTo((gems - 1, gems - 1)));
        Assert.That((Profile.GetShip("2")!.NeedRepair(), Game.Find<ButtonWithPrice>("repairButton").Object.InUse), Is.EqualTo((false, false)));
    }

    /// <summary>
    /// With the three ships, 1 and 12 empty places need 4 and 15 cells and get 15; 13 need 16 and
    /// get 20; 18 need exactly the 21 they get.
    /// </summary>
    [TestCase(1, 15), TestCase(12, 15), TestCase(13, 20), TestCase(18, 21)]
    public void The_window_is_full_of_places(int emptyPlaces, int cells)
    {
        Profile.emptyShipyardSlots = emptyPlaces;
        OpenFleet();
        Assert.That(Fleet.gridContainer.Children.Length, Is.EqualTo(cells));
    }

    [Test]
    public void An_amulet_is_hung_on_a_ship()
    {
        var amulet = Record.amuletsStorage.amulets[0].id!;
        OpenFleet();
        Fleet.OnClickOpenAmuletShopDialog();
        Until(() => Dialogs.CurrentDialog is AmuletShop { IsOpened: true });
        World.Root.FindAll<AmuletCard>().First(card => card.TemplateId == amulet).OnApplyClick();
        Until(() => Dialogs.CurrentDialog is ShipyardDialog);
        // ToArray finds both points before the first click, since the ships may be out of reach
        // after it. Only the first one, with id 3, gets the amulet.
        foreach (var place in new[] { Tern, Wren }.Select(ship => Headless.PointOf(Game.Hand.Reach(ship)!)).ToArray()) Game.Hand.Click(place);
        Until(() => Dialogs.CurrentDialog is AmuletShop { IsOpened: true });
        Assert.That(Profile.amuletsStorage.GetShipAmulets("3", AmuletStorageType.Default), Is.EqualTo(new[] { amulet }));
        Assert.That((Profile.amuletsStorage.equippedAmuletsDefault.Count, Record.amuletsStorage.equippedAmuletsDefault["3"].Count),
            Is.EqualTo((1, 1)), "the second click came too late");
    }

    [Test]
    public void Who_leaves_the_shop_while_buying_an_amulet_is_not_called_back()
    {
        OpenFleet();
        Fleet.OnClickOpenAmuletShopDialog();
        Until(() => Dialogs.CurrentDialog is AmuletShop { IsOpened: true });
        Game.Hand.Click(Game.Hand.Reach("buyButtonWithPrice")!);
        // One frame passes the click on, then the shop is closed without waiting for the answer.
        // The amulet is still bought, and the player stays with the fleet.
        Game.Frames(1);
        Dialogs.CloseCurrentDialog();
        Wait();
        Assert.That((Dialogs.CurrentDialogName, Profile.amuletsStorage.amulets.Count), Is.EqualTo((Dialog.Shipyard, 2)));
    }
}

/*
 * Drives the ship screens as a player would and compares the client's Profile with Record, the
 * other side's copy. A test opens a screen through Lobby, clicks named buttons, waits with Until
 * or Wait for changes and answers, and then checks the result. Place -1 stands for buying into an
 * empty place, while a place number names the berth whose ship may have to go. Some tests set
 * Profile directly to reach a state that would otherwise take play.
 */
namespace Brinewake.Game.Tests.Ships;

public class CatalogueTests : FleetScreensTest
{
    /// <param name="skips">How the player ends the celebration; otherwise it ends by itself.</param>
    [TestCase(""), TestCase("click"), TestCase("enter"), TestCase("escape")]
    public void A_new_ship_stands_alone_until_the_player_goes_on(string skips)
    {
        // The equipment screen comes first so that the purchase leads back to it; opened without
        // it, as in the next test, the ship screen gives way to Home.
        Open<EquipmentScreen>(() => Lobby.OpenEquipmentScreen(), LobbyScreen.Equipment);
        var screen = Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(-1, "ship_sloop_gull"), LobbyScreen.Ship);
        // Taken before the purchase, because the check at the end needs the very container in
        // which the ship is shown.
        var berth = World.Root.FindAll<HomeView>().Single(view => view.Object.InUse).shipContainer;
        Click("buyButton");
        Until(() => screen.celebration.InUse);
        Assert.That((screen.shipInfo.Object.InUse, World.Root.Find<TopDataPanel>()!.IsEnabled), Is.EqualTo((false, false)));
        if (skips == "click") Game.Hand.Click(World.Ui.Screen / 2);
        else if (skips == "enter") World.Ui.Type(Key.Enter);
        else if (skips == "escape") GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
        // After 0.3 seconds a skipped celebration has already given way, while one left alone
        // still runs.
        Game.Seconds(0.3);
        Assert.That(Lobby.CurrentScreen == LobbyScreen.Equipment, Is.EqualTo(skips.Length > 0));
        Until(() => Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Equipment });
        Assert.That((Profile.GetCurrentShip()!.templateId, World.Root.Find<TopDataPanel>()!.IsEnabled), Is.EqualTo(("ship_sloop_gull", true)));
        Assert.That((berth.Position.Y, berth.Scale.Y), Is.EqualTo((0f, 1f)).Within(0.001f), "The next visit would find the ship in the air.");
    }

    [Test]
    public void A_second_ship_is_bought_into_an_empty_place()
    {
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(-1, "ship_sloop_gull"), LobbyScreen.Ship);
        Click("buyButton");
        Until(() => Lobby.CurrentScreen == LobbyScreen.Home);
        Assert.That((Profile.GetCurrentShip()!.templateId, Profile.shipyard.Length, Record.shipyard.Length), Is.EqualTo(("ship_sloop_gull", 2, 2)));
        // The client must have paid the full price out of 50000, and the record must agree with
        // the client.
        Assert.That((Profile.softCash, Record.softCash),
            Is.EqualTo((50000 - ShipTemplateList.Get("ship_sloop_gull").costPurchaseSoft, Profile.softCash)));
    }

    [Test]
    public void What_can_be_paid_by_now_is_no_longer_marked()
    {
        // Without money the price starts out marked, so the test can see the mark go.
        Profile.softCash = 0;
        var price = Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(-1, "ship_sloop_gull"),
            LobbyScreen.Ship).buyButton.currencyContainer.Find<CurrencyPanel>()!.amount.Rect!;
        Assert.That(price.Paint, Is.EqualTo("price.missing"));
        World.Root.Find<QuickRewardHandler>()!.HandleInstantWithPartsReward(new Reward { softCash = 50000 });
        // The price is looked at only after the reward has finished arriving.
        Until(() => !World.Root.Find<RewardResourcesUI>()!.InProgress);
        Assert.That(price.Paint, Is.Null);
    }

    [Test]
    public void A_paid_ship_makes_way_only_after_a_question()
    {
        var bought = false;
        // Buys the gull without the screen, so that place 1 holds a paid ship when the puffin is
        // offered there.
        ServerConnection.BuyShip("ship_sloop_gull", -1, () => bought = true);
        Until(() => bought);
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(1, "ship_sloop_puffin"), LobbyScreen.Ship);
        Click("buyButton");
        // Nothing has been exchanged yet: there are still two ships while the question is open.
        Assert.That((Game.Find<SwapShipsWindow>("swapShipsWindow").Object.Active, Profile.ships.Count), Is.EqualTo((true, 2)));
        ((ShipChangeScreen)Lobby.GetCurrentScreen()!).OnAcceptShipPurchase();
        Wait();
        Assert.That(Profile.ships.Select(ship => ship.templateId), Is.EquivalentTo(new[] { "ship_sloop_wren", "ship_sloop_puffin" }));
        Assert.That(Record.shipyard, Is.EqualTo(Profile.shipyard));
    }

    [Test]
    public void A_lent_ship_makes_way_for_none()
    {
        ServerConnection.EnableOfferTrial("offer_ship_osprey", null);
        Wait();
        var lent = Profile.activeShip;
        // After the trial starts the lent ship is the active one, and the purchase is aimed at the
        // selected place. It must add a third ship instead of replacing her.
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(Profile.GetSelectedShipyardSlot(), "ship_sloop_gull"), LobbyScreen.Ship);
        Click("buyButton");
        Wait();
        Assert.That((Profile.GetShip(lent) != null, Profile.ships.Count, Record.ships.Length), Is.EqualTo((true, 3, 3)));
    }

    [Test]
    public void A_lent_ship_also_goes_back_if_her_offer_no_longer_exists()
    {
        ServerConnection.EnableOfferTrial("offer_ship_osprey", null);
        Wait();
        Profile.limitedShipyard.slots[0].battlesLeft = 0;
        // Reading the table with no rows takes the offers away, so the controller has to return
        // the ship without finding her offer.
        TestTable.Read<OffersExtraList>();
        var controller = World.Root.Find<OfferTrialController>()!;
        Assert.That(controller.HasInfoToShow());
        controller.ShowInfo();
        Wait();
        Assert.That((Profile.ships.Count, Record.ships.Length, controller.HasInfoToShow()), Is.EqualTo((1, 1, false)));
    }

    [Test]
    public void Anybodys_ship_can_be_shown_with_its_name_and_deck()
    {
        Open<EquipmentPreviewScreen>(() => Lobby.OpenUpgradeShipScreen(Profile.GetCurrentShip()!), LobbyScreen.EquipmentPreview);
        // A Ship built afresh from the same data gives the number of items the grid must show.
        Assert.That(World.Root.Find<EquipmentGrid>()!.Items.Count(), Is.EqualTo(new Ship(Profile.GetCurrentShip()!, false, Profile).Equipment.Count));
        Assert.That(World.Root.Find<TopDataPanel>()!.GetPanelNameKey(),
            Is.EqualTo("ship_name_" + ShipTemplateList.Get(Profile.GetCurrentShip()!.templateId).name));
    }

    [Test]
    public void A_ship_has_her_masts_again_after_a_look_at_her_deck()
    {
        Open<EquipmentScreen>(() => Lobby.OpenEquipmentScreen(), LobbyScreen.Equipment);
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(0), LobbyScreen.Ship);
        var masts = World.Root.FindAll<ShipObject>().Single(ship => ship.Object.InUse).Object.FindAll<Model>()
            .Where(model => model.Shader == ShipRenderer.SHADER_SHIP_HIDE);
        // Zero means that nothing is dissolved. Not.Empty is needed because All.Zero would also
        // pass if no mast were found.
        Assert.That(masts.Select(model => model.Values[ShipRenderer.PROPERTY_DISSOLVE]), Is.Not.Empty.And.All.Zero);
    }

    [Test]
    public void What_only_this_ship_can_do_is_told_until_the_next_press()
    {
        var hint = Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(0), LobbyScreen.Ship).shipInfo.abilityHintContainer;
        Click("abilityButton");
        Assert.That(hint.Active);
        World.Ui.Move(new(960, 540));
        World.Ui.Press();
        // One frame between press and release lets the screen notice the press.
        Game.Frames(1);
        World.Ui.Release();
        Wait();
        Assert.That(hint.Active, Is.False);
    }

    [Test]
    public void A_hull_upgrade_is_ordered_on_its_own_screen()
    {
        Open<ShipUpgradeScreen>(() => Lobby.OpenUpgradeShipScreen("ship_sloop_wren"), LobbyScreen.ShipUpgrade);
        Click("upgrade_1");
        Click("upgradeButton");
        // Gems are compared between the two sides, not with a fixed price.
        Assert.That((Profile.HasShipUpgrade("ship_sloop_wren", 1), Record.HasShipUpgrade("ship_sloop_wren", 1), Profile.hardCash),
            Is.EqualTo((true, true, Record.hardCash)));
    }

    [Test]
    public void A_ship_above_the_players_level_only_says_so()
    {
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(-1, "ship_galleon_ghost"), LobbyScreen.Ship);
        Assert.That((Game.Find<SceneObject>("buyButton").Active, Game.Find<SceneObject>("disableReasonKey").Active), Is.EqualTo((false, true)));
    }

    [TestCase("ship_sloop_wren", false), TestCase("ship_sloop_gull", true)]
    public void A_ship_can_be_given_levels_before_she_is_bought(string ship, bool isForSale)
    {
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(0, ship), LobbyScreen.Ship);
        Assert.That((Game.Find<SceneObject>("upgradeButton").Active, Game.Find<SceneObject>("buyButton").Active), Is.EqualTo((true, isForSale)));
    }

    [Test]
    public void Parts_are_only_asked_for_if_the_next_level_needs_them()
    {
        var info = Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(0), LobbyScreen.Ship).shipInfo;
        Assert.That(info.fragmentsProgress.Value, Is.Empty);
        // Set on the client only: from level 2 the next level is 3, whose row has a price in
        // parts. The player holds none, hence the leading 0.
        Profile.shipParameterUpgrades = [new("ship_sloop_wren", 2, 0)];
        info.ShowFragments();
        Assert.That(info.fragmentsProgress.Value, Is.EqualTo($"0 / {ShipUpgradeList.Get("ship_sloop_wren", 3)!.fragmentPrice}"));
    }

    /// <summary>
    /// The same upgrade number can lie elsewhere on another ship: upgrade 1 is at the back of the
    /// wren but in the middle of the puffin.
    /// </summary>
    [TestCase("ship_sloop_wren", 1, ShipUpgradeScreen.UpgradeType.Back)]
    [TestCase("ship_sloop_puffin", 1, ShipUpgradeScreen.UpgradeType.Middle)]
    [TestCase("ship_sloop_puffin", 2, ShipUpgradeScreen.UpgradeType.Back)]
    [TestCase("ship_sloop_wren", 7, ShipUpgradeScreen.UpgradeType.None)]
    public void An_upgrade_tells_where_its_cells_lie(string ship, int upgrade, ShipUpgradeScreen.UpgradeType place) =>
        Assert.That(ShipUpgradeScreen.CalcUpgradeType(ShipTemplateList.Get(ship), upgrade), Is.EqualTo(place));
}

/*
 * Plays through the equipment screen as the player uses it: dragging, clicking, keys, saving,
 * leaving, upgrades and captains. The state lives in three places that the tests keep apart: the
 * deck on the screen, the player's profile and the server's record. Changes to the deck stay on
 * the screen until they are saved, whereas bought upgrades take effect at once. The set-up opens
 * the screen from the lobby, and some tests reopen it or load the scene again after changing what
 * it reads on opening.
 */
namespace Brinewake.Game.Tests.Equipment;

public class EquipmentScreenTests : FleetScreensTest
{
    const string Gun = "weapon_iron_cannon", Keg = "utility_water_keg";
    EquipmentScreen screen = null!;

    /// <summary>
    /// The ship as the profile holds it. It differs from the deck on the screen while changes are
    /// unsaved.
    /// </summary>
    static ShipData Current => Profile.GetCurrentShip()!;
    Ship Deck => screen.ShipObject!.Ship;

    /// <summary>
    /// Adds the keg to what the player can craft, so that the list has a card for it when a test
    /// looks for one.
    /// </summary>
    protected override void Prepare(ServerProfileData player) =>
        player.craftDataTemplates = [.. player.craftDataTemplates, ServerSimulator.CreateCraftDataTemplate(Keg)];

    [SetUp] public void OpenDeck() => screen = Open<EquipmentScreen>(() => Lobby.OpenEquipmentScreen(), LobbyScreen.Equipment);

    Vector2 PointOf(int row, int column) => Headless.PointOf(screen.Grid.GetSlot(new(row, column))!.Object);

    /// <summary>
    /// Searches again whenever it is read. After an item has been placed it gives another cell, so
    /// a test that needs the same cell later must store it first.
    /// </summary>
    Vector2Int FreeCell => screen.Grid.Slots.First(slot => slot is { IsActive: true, IsAnyItemInSlot: false }).Coords;

    [Test]
    public void What_is_dragged_to_the_deck_and_saved_is_what_fights()
    {
        var cell = FreeCell;
        Game.Drag(Gun, PointOf(cell.x, cell.y));
        Assert.That(Deck.GetSlot(cell)!.Equipment[1]?.TemplateId, Is.EqualTo(Gun));
        Assert.That(Current.GetSlot(cell).HasItems, Is.False, "Nothing reaches the profile before it is saved");
        Click("saveButton");
        Assert.That(Lobby.CurrentScreen, Is.EqualTo(LobbyScreen.Home));
        // Converts the server's record afresh, which shows that the item was really sent and not
        // just written to the local profile.
        var stored = ServerDataConverter.ConvertUserProfile(Record).GetCurrentShip()!;
        Assert.That((stored.GetSlot(cell).Item(1), Current.GetSlot(cell).Item(1)), Is.EqualTo((Gun, Gun)));
    }

    [TestCase(Gun), TestCase(Keg)]
    public void The_keyboard_alone_places_items_beside_the_sailors(string item)
    {
        Game.Drag("crew_rifleman", PointOf(FreeCell.x, FreeCell.y));
        // Counted after the sailor has been placed, so the later comparison shows whether the keys
        // replaced a sailor or put an item in his way.
        var (items, sailors) = (CountItems(), Deck.Equipment.Count(placed => placed is Crew));
        World.Ui.SetFocus(Game.Hand.Find(item)!.Get<Button>());
        // Enter on the focused card and two presses of Space must together add exactly two items.
        foreach (var key in new[] { Key.Enter, Key.Space, Key.Space }) World.Ui.Type(key);
        Game.Frames(1);
        Assert.That((CountItems(), Deck.Equipment.Count(placed => placed is Crew)), Is.EqualTo((items + 2, sailors)));

        int CountItems() => Deck.Equipment.Count(placed => placed.TemplateId == item);
    }

    [Test]
    public void An_item_hovers_in_the_hand_and_raises_dust_where_it_lands()
    {
        var cell = PointOf(FreeCell.x, FreeCell.y);
        // Keeps the button down, so the item is still in the hand when its height is read.
        Game.Hand.Drag(Game.Hand.Find(Gun) is { } card ? Hand.PointOf(card) : default, cell, letGo: false);
        Game.Frames(20);
        // The model is fetched while the item is dragged and used again after the release, because
        // by then no item counts as dragged.
        var held = World.Root.FindAll<BaseItem>().Single(item => item.IsDragged).Model3D!;
        Assert.That((held.Object.Position.Y > 0, Dust()), Is.EqualTo((true, 0)));
        World.Ui.Release();
        // After the same number of frames the model must lie exactly at height 0, with one effect
        // running.
        Game.Frames(20);
        Assert.That((held.Object.Position.Y, Dust()), Is.EqualTo((0f, 1)));

        int Dust() => World.Root.FindAll<ParticleSystemEffect>().Count(effect => effect.Object.Active);
    }

    [Test]
    public void An_item_dropped_before_its_model_has_loaded_gets_only_one()
    {
        // The drop happens before any extra frame has passed. The frames afterwards give a late
        // model time to appear, and a second one would show in the count.
        Game.Drag("crew_rifleman", PointOf(FreeCell.x, FreeCell.y));
        Game.Frames(20);
        Assert.That(EquipmentVisualizationModel.All.Count(model => model.AbstractItem.TemplateId == "crew_rifleman"), Is.EqualTo(1));
    }

    [TestCase(false), TestCase(true)]
    public void Only_a_changed_deck_is_sent(bool isChanged)
    {
        if (isChanged) Game.Drag(Gun, PointOf(FreeCell.x, FreeCell.y));
        Assert.That(screen.saveButton.Rect.Paint, Is.EqualTo(isChanged ? "button.primary" : "button.off"));
        // Empties the stored equipment as a marker. If saving sends the deck, the entry is filled
        // again; if nothing changed, it stays empty.
        Record.equipmentMap[Current.id] = [];
        Click("saveButton");
        Assert.That(Record.equipmentMap[Current.id].Any(), Is.EqualTo(isChanged));
    }

    /// <summary>
    /// Button 1 must open the same dialog whether or not the card is already chosen as the brush.
    /// </summary>
    [TestCase(false), TestCase(true)]
    public void The_other_button_tells_about_an_item(bool isChosen)
    {
        if (isChosen) Game.Click(Gun);
        Game.Hand.Click(Hand.PointOf(Game.Hand.Find(Gun)!), 1);
        Game.Frames(2);
        Assert.That(Dialogs.CurrentDialogName, Is.EqualTo(Dialog.ItemUpgrade));
    }

    /// <summary>
    /// Both buttons belong to the question that appears on leaving. Each leads home, and the
    /// profile shows whether the item was kept.
    /// </summary>
    [TestCase("contextButton", true), TestCase("discardButton", false)]
    public void Who_leaves_a_changed_deck_can_still_save_it(string button, bool isSaved)
    {
        var cell = FreeCell;
        Game.Drag(Gun, PointOf(cell.x, cell.y));
        Lobby.OpenPreviousScreen();
        Game.Frames(2);
        Game.Click(button);
        Wait();
        Assert.That((Lobby.CurrentScreen, Current.GetSlot(cell).HasItems), Is.EqualTo((LobbyScreen.Home, isSaved)));
    }

    [Test]
    public void A_double_click_on_the_back_button_asks_whether_to_save()
    {
        // The change is needed because an unchanged deck would be left without a question.
        Game.Drag(Gun, PointOf(FreeCell.x, FreeCell.y));
        Game.Click("backButton");
        // Comes right after the first click and must not answer the question that this one opened.
        // After a second's pause the same button does close the question, and the player stays on
        // the screen.
        Game.Click("backButton");
        Assert.That(World.Root.Find<ModalWindow>()!.IsOpened);
        Game.Seconds(1);
        Game.Click("backButton");
        Assert.That((World.Root.Find<ModalWindow>()!.IsOpened, Lobby.CurrentScreen), Is.EqualTo((false, LobbyScreen.Equipment)));
    }

    [Test]
    public void The_tutorial_hears_what_the_player_does()
    {
        var heard = new List<string>();
        var (card, cell) = (World.Root.FindAll<EquipmentItem>().First(one => one.Data.templateId == Gun), screen.Grid.GetSlot(FreeCell)!);
        card.AddOnLeaveIdleStateAction(() => heard.Add("begin"));
        card.AddOnEndDragAction(() => heard.Add("end"));
        cell.AddTutorialClickCallback(() => heard.Add("click"));
        // Ends 300 units below the cell, off the deck, so the drag is heard without an item being
        // placed.
        Game.Drag(Gun, PointOf(cell.Coords.x, cell.Coords.y) - new Vector2(0, 300));
        World.Ui.Move(PointOf(cell.Coords.x, cell.Coords.y));
        World.Ui.Press();
        World.Ui.Release();
        Game.Frames(1);
        // With dragging switched off the next attempt must report nothing, so the list ends with
        // the click on the cell.
        card.dragEnabled = false;
        Game.Drag(Gun, PointOf(cell.Coords.x, cell.Coords.y));
        Assert.That(heard, Is.EqualTo(new[] { "begin", "end", "click" }));
    }

    [Test]
    public void A_chosen_card_places_one_item_with_each_click()
    {
        // Chooses the card first; the click on the free cell then places the item without any
        // dragging.
        Game.Click(Gun);
        var cell = FreeCell;
        World.Ui.Move(PointOf(cell.x, cell.y));
        World.Ui.Press();
        World.Ui.Release();
        Game.Frames(2);
        Assert.That(Deck.GetSlot(cell)!.Equipment[1]?.TemplateId, Is.EqualTo(Gun));
    }

    /// <summary>
    /// Both drags go sideways and up at once. The item must leave the list without the vertical
    /// part scrolling it, even when the way is long.
    /// </summary>
    [TestCase(-400, 100), TestCase(-1000, 400, Description = "as quickly as on a slow machine")]
    public void Dragging_an_item_out_leaves_the_list_where_it_was(float x, float y)
    {
        var card = Hand.PointOf(Game.Hand.Find(Gun)!);
        Game.Hand.Drag(card, card + new Vector2(x, y));
        Game.Frames(1);
        Assert.That(screen.InventoryScrollRect.At.Y, Is.Zero);
    }

    /// <summary>
    /// 30 units sideways still count as a click and choose the card. 40 units along the list scroll
    /// it and leave the card unchosen.
    /// </summary>
    [TestCase(30, 0, true), TestCase(0, 40, false, Description = "scrolls the list")]
    public void The_mouse_may_move_a_little_during_a_click(float x, float y, bool isChosen)
    {
        var card = Game.Hand.Find(Gun)!;
        Game.Hand.Drag(Hand.PointOf(card), Hand.PointOf(card) + new Vector2(x, y));
        Game.Frames(1);
        Assert.That(card.Get<EquipmentItem>()!.Selected, Is.EqualTo(isChosen));
    }

    [TestCase(0, 2), TestCase(1, 1)]
    public void The_second_click_or_the_other_button_tells_about_an_item(int button, int clicks)
    {
        World.Ui.Move(Headless.PointOf(Game.Find<SceneObject>(Gun)));
        for (var click = 0; click < clicks; click++)
        {
            // Checked before each press, so in the case with two clicks it also proves that the
            // first one opened nothing.
            Assert.That(Dialogs.CurrentDialogName, Is.EqualTo(Dialog.None));
            World.Ui.Press(button);
            World.Ui.Release();
            Game.Frames(1);
        }
        Wait();
        Assert.That(Dialogs.CurrentDialog, Is.TypeOf<ItemUpgradeDialog>());
    }

    /// <summary>The list is short until then, so an item that left the deck could not be placed again.</summary>
    [TestCase("click"), TestCase("drag"), TestCase("other sailor dragged"), TestCase("other sailor clicked")]
    public void Before_the_first_victory_nothing_leaves_the_deck(string attempt)
    {
        // Puts the player before the first victory. The screen is left and opened again so that it
        // is prepared under this condition.
        Profile.skirmishNextPredefinedEnemyIndex = 0;
        Lobby.OpenPreviousScreen();
        Until(() => Lobby is { CurrentScreen: LobbyScreen.Home, ScreenChanging: false });
        OpenDeck();
        Assert.That(screen.clearButton.Interactable, Is.False);
        // A copy taken before the attempt, since the grid's own list would change along with the
        // deck.
        var before = screen.Grid.Items.ToArray();
        // Picks an ordinary crew member on layer 0. The captain's unit is left out, so the test is
        // about a plain sailor.
        var at = Headless.PointOf(before.First(item => item is { TargetLayer: 0, EquipmentModel.IsCaptainUnit: false }).Object);
        switch (attempt)
        {
            case "click": Game.Hand.Click(at, 1); break;
            case "drag": Game.Hand.Drag(at, new(at.X, 5)); break;
            case "other sailor dragged": Game.Drag("crew_rifleman", at); break;
            case "other sailor clicked":
                Game.Click("crew_rifleman");
                Game.Hand.Click(at);
                break;
        }
        Game.Frames(2);
        // Compares the items themselves without regard to order, so a sailor exchanged for one of
        // the same kind would be noticed too.
        Assert.That(screen.Grid.Items, Is.EquivalentTo(before));
    }

    [Test]
    public void Only_a_deck_with_something_on_it_can_be_cleared()
    {
        Click("clearButton");
        Assert.That((Deck.IsAnySailorOnBoard(), screen.clearButton.Interactable), Is.EqualTo((false, false)));
        // One gun is enough to make the button usable again, although there is still no sailor on
        // board.
        Game.Drag(Gun, PointOf(FreeCell.x, FreeCell.y));
        Assert.That(screen.clearButton.Interactable);
    }

    [Test]
    public void A_ship_that_is_too_heavy_or_empty_cannot_be_saved()
    {
        // Adds guns until the weight first exceeds the limit. The free cell is looked up anew in
        // each round, because the last one is now taken.
        while (Deck.EquipmentWeight <= Deck.MaxWeight)
        {
            var cell = FreeCell;
            Game.Drag(Gun, PointOf(cell.x, cell.y));
        }
        // The second click must not slip past the hint that the first one brought up: both times
        // the screen stays and the hint is visible.
        for (var click = 0; click < 2; click++)
        {
            Game.Click("saveButton");
            Game.Frames(4);
            Assert.That((Lobby.CurrentScreen, World.Root.Find<PopupHintWindow>()!.Object.Active), Is.EqualTo((LobbyScreen.Equipment, true)));
        }
        // The second reason for a refusal: with no crew the save ends in a message instead of the
        // hint.
        screen.ClearEquipment();
        Game.Frames(2);
        screen.SaveShipEquipment();
        Assert.That((Lobby.CurrentScreen, World.Root.Find<PopupFadeMessage>()!.label.Key),
            Is.EqualTo((LobbyScreen.Equipment, (TextKey)"ship_needs_crew")));
    }

    [Test]
    public void Leaving_a_changed_deck_asks_first()
    {
        screen.ClearEquipment();
        Lobby.OpenPreviousScreen();
        Assert.That((Lobby.CurrentScreen, World.Root.Find<ModalWindow>()!.IsOpened), Is.EqualTo((LobbyScreen.Equipment, true)));
        // Discards the emptied deck. The crew is still there in the profile, so clearing had
        // changed just the screen.
        screen.DontSaveEquipmentAndClose();
        Until(() => Lobby is { CurrentScreen: LobbyScreen.Home, ScreenChanging: false });
        Assert.That(Current.HasCrew());
    }

    /// <summary>At home, another ship can be clicked while the deck is still being prepared.</summary>
    [Test]
    public void A_ship_that_loads_late_does_not_replace_the_one_on_deck()
    {
        var (lobby, deck) = (World.Root.Find<LobbyLogic>()!, screen.ShipObject!.Object.Parent!);
        // Takes a ship with a different model, so that a mix-up on the deck could be told from the
        // current ship.
        var other = ShipTemplateList.Iterator.First(ship => ship.model != Current.GetModelId());
        lobby.LoadShipModel(new Ship(new ShipData(other.id), false, Profile), new SceneObject(World, "Harbour", World.Root), default, null);
        // Both ships are requested without a frame between them, under different parents.
        // Whichever finishes last, the deck must hold the current ship.
        lobby.LoadShipModel(new Ship(Current, false, Profile), deck, default, null);
        Game.Frames(3);
        Assert.That(deck.Find<ShipObject>()?.Ship.Data, Is.EqualTo(Current));
    }

    /// <summary>After a defeat the lobby opens this screen first, even if it was never opened before.</summary>
    [Test]
    public void The_lobby_can_begin_with_the_deck()
    {
        // Resets the screen's settings before the scene is loaded, so nothing from the earlier
        // opening helps it.
        EquipmentScreen.Settings = new();
        LobbyUI.SetLastScreen(LobbyScreen.Equipment);
        World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        // Waits for the lobby, the right screen and its data together, as the screen can be
        // current before its data has arrived.
        Until(() => LobbyUI.DoesInstanceExist() && Lobby.GetCurrentScreen() is EquipmentScreen { IsDataLoaded: true });
        // Looks the screen up again, because the field still refers to the one from before the
        // scene was loaded.
        Assert.That(World.Root.Find<EquipmentScreen>()!.ShipObject!.Ship.Data.id, Is.EqualTo(Profile.activeShip));
        Game.Seconds(0.5);
        Click("openGearButton");
        Assert.That((Lobby.CurrentScreen, Current.id), Is.EqualTo((LobbyScreen.ShipGear, Record.activeShip)));
    }

    [Test]
    public void After_a_defeat_a_ship_that_would_have_won_is_only_shown()
    {
        var tip = SkirmishTipTemplateList.First();
        // Stores the enemy that the tip is meant for as the one who won, so that the hint shows
        // the deck advised against him.
        UserProfile.SaveVictoriousEnemyTemplate(tip.enemyTemplate);
        // Keeps the player's own ship, to check at the end that the very same object returns and
        // not a rebuilt copy.
        var own = Deck;
        screen.ShowHint();
        Wait();
        Assert.That(Deck.Data.templateId, Is.EqualTo(EquipmentTemplateList.Get(tip.counterTemplate).shipTemplateId));
        Assert.That(screen.Grid.Items, Is.Not.Empty.And.All.Property(nameof(BaseItem.AvailableForChange)).False);
        Assert.That(screen.changeShipButtonsContainer.Any(button => button.Active), Is.False);
        // The first step back leaves the hint and not the screen, so the equipment screen is still
        // current afterwards.
        Lobby.OpenPreviousScreen();
        Wait();
        Assert.That((Lobby.CurrentScreen, Deck), Is.EqualTo((LobbyScreen.Equipment, own)));
    }

    [Test]
    public void An_upgraded_hull_opens_its_cells()
    {
        var locked = screen.Grid.Slots.First(slot => slot is { IsActive: false, IsUpgradeble: true });
        // Stands in for the click on the closed cell and brings up the window with the price.
        LobbyEventManager.SendEvent(LobbyEvents.ShowUpgradeEquipmentGrid, locked);
        Game.Seconds(0.5);
        var gems = Profile.hardCash;
        // Pays with gems. The profile and the server's record must both lose the price once and
        // agree afterwards.
        Click(World.Root.Find<PopupHintWindow>()!.ContextButton.Object);
        Assert.That((locked.IsActive, Profile.hardCash, Record.hardCash),
            Is.EqualTo((true, gems - Current.template.GetUpgradeCost(1), gems - Current.template.GetUpgradeCost(1))));
    }

    [Test]
    public void A_closed_cell_explains_itself_until_the_second_click()
    {
        // Without available functions the hull cannot be upgraded, so a closed cell explains
        // itself.
        Profile.availableFunctions = [];
        var closed = screen.Grid.Slots.Where(slot => slot is { IsActive: false, IsUpgradeble: true }).ToArray();
        // The first cell shows the hint, a different cell shows it again, and a second click on
        // that same cell hides it.
        foreach (var (cell, isExplained) in new[] { (closed[0], true), (closed[^1], true), (closed[^1], false) })
        {
            Game.Hand.Click(cell.Object);
            // Waits out the double-click time, so the clicks are treated as separate ones.
            Game.Seconds(Ui.DoubleClickSeconds);
            Assert.That(World.Root.Find<PopupHintWindow>()!.Object.Active, Is.EqualTo(isExplained));
        }
    }

    [Test]
    public void A_closed_cell_explains_why_it_took_nothing()
    {
        Profile.availableFunctions = [];
        Game.Drag(Gun, Headless.PointOf(screen.Grid.Slots.First(slot => slot is { IsActive: false, IsUpgradeble: true }).Object));
        Assert.That(World.Root.Find<PopupHintWindow>()!.Object.Active);
    }

    /// <summary>
    /// With exactly the price the cell opens and the hint goes. With one gem too few the cell stays
    /// closed and a hint is visible, without any dialog.
    /// </summary>
    [TestCase(0), TestCase(-1)]
    public void By_keys_a_hull_upgrade_costs_the_last_gems_or_leads_to_more(int difference)
    {
        var locked = screen.Grid.Slots.First(slot => slot is { IsActive: false, IsUpgradeble: true });
        // Sets the profile and the record to the same amount, so that both sides judge the
        // purchase alike.
        Profile.hardCash = Record.hardCash = Current.template.GetUpgradeCost(1) + difference;
        LobbyEventManager.SendEvent(LobbyEvents.ShowUpgradeEquipmentGrid, locked);
        Game.Seconds(0.5);
        var hint = World.Root.Find<PopupHintWindow>()!;
        World.Ui.SetFocus(hint.ContextButton.Object.Get<Button>());
        World.Ui.Type(Key.Enter);
        Wait();
        Assert.That((locked.IsActive, hint.Object.Active, Dialogs.CurrentDialogName), Is.EqualTo((difference == 0, difference < 0, Dialog.None)));
    }

    [Test]
    public void Upgrades_bought_meanwhile_count_on_a_deck_that_is_not_saved()
    {
        // Makes the deck differ from the saved one. The upgrade has to reach these items too,
        // without the deck being loaded again.
        Game.Drag(Gun, PointOf(FreeCell.x, FreeCell.y));
        bool IsLighter(ItemUpgradeTemplate row) => row.secondAbilityTemplateId == "general_feather";
        var item = Deck.Equipment.First(item => ItemUpgradeTemplateList.GetAll(item.TemplateId).Any(IsLighter));
        var (before, load, health) = (item.Weight, Deck.EquipmentWeight, item.TotalHp);
        // The level at which the lighter variant is offered. It serves below both as the new level
        // and as the index of the choice.
        var choice = ItemUpgradeTemplateList.GetAll(item.TemplateId).First(IsLighter).level;
        var upgrades = Profile.GetItemUpgradeInfo(item.TemplateId);
        (upgrades.level, upgrades.abilities[choice]) = (choice, 1);
        // The profile was changed directly, so this event is what makes the open deck work out its
        // values again.
        LobbyEventManager.SendEvent(LobbyEvents.ItemUpgraded);
        Assert.That((item.Weight < before, item.TotalHp > health), Is.EqualTo((true, true)));
        // The upgrade counts for all items of the same kind. Three of them, each 2 lighter, would
        // bring the load down by 6.
        Assert.That(Deck.EquipmentWeight, Is.EqualTo(load + Deck.Equipment.Count(other => other.TemplateId == item.TemplateId) * (item.Weight - before)));
    }

    [Test]
    public void A_captain_is_hired_seated_and_stands_on_deck()
    {
        Click("captainButton");
        Click("captain_reek");
        Click("unlockButton");
        Game.Seconds(1);
        // The message about the hiring has to be closed first; the next click on the captain then
        // seats him.
        Click(Game.Find<SceneObject>("closeSuccessButtons"));
        Click("captain_reek");
        var unit = CaptainTemplateList.Get("captain_reek").crewTemplateId;
        Assert.That((Record.GetCaptain("captain_reek")?.upgradeLevel, Record.ships[0].captain), Is.EqualTo((1, "captain_reek")));
        // Compares the deck on the screen with the captain's cell in the profile, so he must be
        // the right unit in the right place.
        Assert.That((Deck.captainUnit?.TemplateId, screen.Grid.GetCaptainSlot()?.Coords), Is.EqualTo((unit, Current.GetCaptainSlot().coords)));
        Assert.That(World.Root.Find<LobbyLogic>()!.CurrentShip!.captainUnit?.TemplateId, Is.EqualTo(unit),
            "A ship is asked for her crew before she sails");
        // Builds a ship from the server's record, as the test of a saved deck does, to see that
        // the captain's abilities come along.
        var fighter = new Ship(ServerDataConverter.ConvertUserProfile(Record).GetCurrentShip()!, false, Profile);
        Assert.That(fighter.captainUnit?.battleAbilities, Is.Not.Empty, "He acts in battle");
    }

    [Test]
    public void The_captain_stands_among_his_crew_while_a_sailor_steers()
    {
        (string? Captain, string Helmsman) Seen() => (Deck.captainUnit?.TemplateId, World.Root.FindAll<CaptainBattleModel>().Single().TemplateId);
        // Taken before hiring, to have the helmsman for comparison. Reading it also fails if there
        // is not exactly one model at the helm.
        var withoutCaptain = Seen();
        Click("captainButton");
        Click("captain_reek");
        Click("unlockButton");
        Game.Seconds(1);
        // Leaves the message about the hiring with the back button this time.
        GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
        Wait();
        Click("captain_reek");
        Assert.That(Seen(), Is.EqualTo((CaptainTemplateList.Get("captain_reek").crewTemplateId, withoutCaptain.Helmsman)));
        // A second click on the seated captain takes him off the deck, while the helmsman remains
        // the same throughout.
        Click("captain_reek");
        Assert.That(Seen(), Is.EqualTo((null as string, withoutCaptain.Helmsman)));
    }
}

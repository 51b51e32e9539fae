/*
 * Checks the home screen after a real login against the rules service: the battle button, the
 * shipyard strip, the dock, the restricted buttons and the settings. Tables and GoHome fix the
 * ships and prices before the login, and GoHome returns only when the screen can be used. The
 * tests then act through clicks, keys or direct calls, and wait with Until where an answer or a
 * loaded object is due. A profile changed by hand is followed by an event, so that the screen
 * takes it up.
 */
namespace Brinewake.Game.Tests.Home;

/// <summary>The real home screen of a player who has logged in.</summary>
public class HomeTests : LoginTest
{
    /// <summary>
    /// The tests count on these numbers. The sloop's repair takes 600 seconds and costs 4 in full,
    /// the forge needs level 3, and the brig has another model than the sloop.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("ShipTemplateList", """
            {"id": "sloop", "name": "sloop_wren", "model": "ship_sloop_wren", "slot_array": "s3|s3|u1,3", "equipment_template": "sloop_build", "upgrade_cost": [10, 20], "max_weight": 100, "health": "500", "repair_time": "00:10:00", "repair_cost_hard": 4},
            {"id": "brig", "name": "brig_tern", "model": "ship_brig_tern", "slot_array": "s4|s4", "equipment_template": "sloop_build", "upgrade_cost": [30], "max_weight": 50, "health": "900"}
            """),
        ("FunctionRestrictionsTemplateList", """
            {"id": "skirmish", "level_required": 1}, {"id": "forge", "level_required": 3}, {"id": "boosters", "level_required": 1},
            {"id": "armada", "level_required": 13}
            """),
        ("EquipmentTemplateList",
            """{"id": "sloop_build", "ship": "sloop", "upgrades": "", "equipment_map": "0-0-mast-1,0-1-gun-1,0-2-sailor-0,1-1-captain_slot-0"}"""),
    ];

    /// <summary>
    /// The game's own copy of the profile. A test whose action the service has to judge by the
    /// changed values must change Record too.
    /// </summary>
    static ProfileData Player => UserProfile.Instance;
    /// <summary>The same player in the rules service.</summary>
    static ServerProfileData Record => ServerConnection.Instance.simulator.userData.profile;
    /// <summary>
    /// The cast holds only while the home screen is the current one.
    /// </summary>
    HomeScreen Home => (HomeScreen)LobbyUI.Instance.GetCurrentScreen()!;
    DialogController Dialogs => LobbyUI.Instance.DialogController;
    ShipyardPanel Strip => World.Root.Find<ShipyardPanel>()!;
    /// <summary>
    /// Gives the strip as text, such as "Ship! Locked", where the mark stands for the selected
    /// card.
    /// </summary>
    string Cards => string.Join(" ", Strip.SlotsButtons.Select(card => card.SlotType + (card.IsSelected ? "!" : "")));
    string Toast => World.Root.Find<PopupFadeMessage>() is { Object.InUse: true } message ? message.label.Key : "";

    [SetUp]
    public void GoHome()
    {
        // Written before the login, so that the game starts with these values. The slot prices
        // make the second place free and let the third cost 3.
        File.WriteAllText(Path.Combine(Device.Current.SavedFolder, "tables", "GameParameters.json"),
            """[{"id": "force_disable_tutorial_and_hints", "value": "true"}, {"id": "shipyard_slot_prices", "value": "0,0,3"}]""");
        LogIn();
        // The screen can be current while the curtain still covers it, so both are waited for.
        Until(() => LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home }
            && World.Root.Find<LoadingCurtain>() is { IsVisible: false }, "the home screen");
    }

    [Test]
    public void The_battle_button_tells_why_a_ship_stays_in_port()
    {
        var ship = Player.GetCurrentShip()!;
        ship.repairTime = Utils.GetCurrentTime() + 100;
        Home.OnOpenSkirmishScreenClick();
        Assert.That(Toast, Is.EqualTo("skirmish_notification_ship_repair"));
        // The ship is made ready again, so that the missing crew is the only reason left for
        // refusing.
        ship.repairTime = 0;
        ship.ClearEquipment();
        Home.OnOpenSkirmishScreenClick();
        Assert.That((Toast, Dialogs.CurrentDialogName), Is.EqualTo(("skirmish_notification_no_crew", Dialog.None)));
    }

    [Test]
    public void The_battle_button_opens_the_last_look_before_a_battle()
    {
        Game.Click("battleButton");
        Game.Frames(3);
        Assert.That((Dialogs.CurrentDialogName, Toast), Is.EqualTo((Dialog.Skirmish, "")));
    }

    [Test]
    public void A_place_is_bought_and_the_next_one_offered()
    {
        // Two is enough for the free second place but less than the 3 of the third, which leads to
        // the hint at the end.
        Player.hardCash = 2;
        Assert.That(Cards, Is.EqualTo("Ship! Locked"));
        BuyPlace();
        Until(() => Strip.SlotsButtons.Count == 3, "the new place");
        Assert.That((Cards, Player.hardCash, Player.emptyShipyardSlots), Is.EqualTo(("Ship! Empty Locked", 2, 1)), "the second place is free");
        Strip.SlotsButtons[2].unlockButton.OnClick();
        Game.Frames(3);
        var hint = World.Root.Find<PopupHintWindow>()!;
        Assert.That((hint.Object.InUse, World.Root.Find<ModalWindow>()!.IsOpened), Is.EqualTo((true, false)), "the third costs more than there is");
    }

    /// <summary>
    /// Works only while the last card is the locked one. The click there brings up a window whose
    /// contextButton confirms the purchase.
    /// </summary>
    void BuyPlace()
    {
        Strip.SlotsButtons[^1].unlockButton.OnClick();
        Game.Frames(2);
        Game.Click("contextButton");
    }

    [Test]
    public void Another_ship_sails_next_and_ships_of_one_model_share_their_object()
    {
        Own("sloop", "second");
        Own("brig", "third");
        // The ships were added to the profile by hand, so the screen has to be told to look again.
        LobbyEventManager.SendEvent(LobbyEvents.OfferTrialEvent);
        Until(() => Shown != null, "the ship");
        var first = Shown;
        Strip.SelectNextSlot(left: false);
        Until(() => Shown?.Ship.Data.id == "second", "the second ship");
        // Both ships are sloops, so the object stays and only its data changes. The brig that
        // follows has another model, and the old object must be gone.
        Assert.That((Shown == first, Cards), Is.EqualTo((true, "Ship Ship! Ship")));
        Assert.That(Strip.SlotsButtons.Select(card => card.icon.Sprite), Has.None.Null, "pictures that are there already come at once");
        Strip.SelectNextSlot(left: false);
        Until(() => Shown?.Ship.Data.id == "third", "the third ship");
        Assert.That((first.Exists(), Player.activeShip), Is.EqualTo((false, "third")));
        Strip.SelectNextSlot(left: false);
        Assert.That(Player.activeShip, Is.EqualTo(Player.shipyard[0]), "after the last comes the first");
        // The choice of a ship is still on its way to the service, so the test ends only when the
        // answers are in.
        Until(() => !ServerConnection.IsBusy, "the answers");
    }

    [Test]
    public void The_strip_follows_the_current_ship()
    {
        // Eight ships join the one from the login, so the ship "9" is the ninth card, at index 8.
        for (var place = 2; place <= 9; place++) Own("sloop", $"{place}");
        Player.SetActiveShip("9");
        LobbyEventManager.SendEvent(LobbyEvents.NewShipEquipped);
        var strip = Strip.shipSlotsScrollPanel;
        Assert.That(strip.Shows(Strip.SlotsButtons[8].Rect));
        var cut = Strip.SlotsButtons[3];
        // Scrolled to 700, the fourth card is partly cut off. The pointer goes 20 inside its upper
        // right corner, which can still be seen.
        strip.At = new(700, 0);
        World.Ui.Move(cut.Object.FindAbove<Surface>()!.ToScreen(cut.Rect.Corners.TopRight - new Vector3(20, 20, 0)));
        World.Ui.Press();
        World.Ui.Release();
        Game.Frames(2);
        Assert.That((cut.IsSelected, strip.At.X), Is.EqualTo((true, 700)), "a clicked card stays under the pointer");
        // Type 9 first, so that 4 is a real change of ship. Chosen by key, the card must be
        // scrolled fully into view, unlike the clicked one.
        foreach (var key in new[] { "9", "4" }) World.Ui.Type(key);
        Game.Frames(2);
        Assert.That((cut.IsSelected, strip.Shows(cut.Rect)), Is.EqualTo((true, true)), "keys reach every card");
    }

    /// <summary>
    /// Adds the ship on both sides, since the service must know an id before the player can sail
    /// with it. The arrays are replaced by longer ones, with the new ship last.
    /// </summary>
    static void Own(string template, string id)
    {
        Player.ships.Add(new ShipData(template) { id = id });
        Player.shipyard = [.. Player.shipyard, id];
        Record.ships = [.. Record.ships!, new() { id = id, templateId = template, captain = "captain_default" }];
        Record.shipyard = [.. Record.shipyard!, id];
    }

    /// <summary>
    /// Null while no ship stands in the container, as during a change of model.
    /// </summary>
    ShipObject? Shown => World.Root.Find<HomeView>()!.shipContainer.Find<ShipObject>();

    [Test]
    public void A_look_at_the_dock_ends_nobody_elses_waiting()
    {
        var waiting = World.Root.Find<WaitingScreen>()!;
        // Stands for some other wait in progress. The dock's own loading after the event must not
        // switch it off.
        waiting.Enable();
        LobbyEventManager.SendEvent(LobbyEvents.NewShipEquipped);
        Game.Seconds(1);
        Assert.That(waiting.IsActive);
    }

    [Test]
    public void A_ship_in_the_dock_is_ready_when_its_time_is_over_or_paid_for()
    {
        var window = World.Root.Find<RepairShipWindow>()!;
        var ship = Player.GetCurrentShip()!;
        // The same time and money go to both sides, so that the service reckons the same price as
        // the window.
        ship.repairTime = Record.ships![0].repairTime = Utils.GetCurrentTime() + 300;
        Player.hardCash = Record.hardCash = 10;
        LobbyEventManager.SendEvent(LobbyEvents.CaptainChanged, "");
        Until(() => window.Object.InUse, "the dock");
        Assert.That(Game.Find<SceneObject>("battleButton").InUse, Is.False);
        var ended = 0;
        // Shown again with a callback, to count that the end of the repair is reported exactly
        // once.
        window.Show(ship, () => ended++);
        Game.Click("repairButton");
        Until(() => !window.Object.InUse, "the repaired ship");
        // 300 of 600 seconds are left, so the price is 2 of 4 and 10 becomes 8.
        Assert.That((Player.hardCash, ship.NeedRepair(), ended, Game.Find<SceneObject>("battleButton").InUse), Is.EqualTo((8, false, 1, true)),
            "half the time costs half the price");
    }

    [Test]
    public void Buttons_open_with_the_players_level_and_when_their_place_exists()
    {
        var forge = World.Root.FindAll<OpenDialogButton>().First(button => button.dialog == Dialog.Forge).Object.Get<RestrictionButtonBig>()!;
        // The expectation depends on whether the forge's dialog exists. If it does not, the button
        // says so and stays closed even after the function is granted.
        var isBuilt = ResourcesManager.DialogFactory.Has(Dialog.Forge);
        Assert.That((forge.Object.Get<Button>()!.Interactable, forge.restrictionsLocalization!.GetTextId()),
            Is.EqualTo((false, isBuilt ? "home_button_restrictions_level" : "home_button_restrictions_coming_soon")));
        Player.availableFunctions = [.. Player.availableFunctions ?? [], Functions.Forge];
        GlobalEventManager.SendEvent(GlobalEvents.PlayerFunctionsChanged, new List<Functions> { Functions.Forge });
        Assert.That((forge.Object.Get<Button>()!.Interactable, forge.restrictions.Active), Is.EqualTo((isBuilt, !isBuilt)));
    }

    [TestCase("", Description = "home"), TestCase("settingsButton"), TestCase("battleButton")]
    public void Everything_has_room(string opener)
    {
        if (opener.Length > 0) Game.Click(opener);
        // The texts differ in length, so both languages are measured, with half a second for the
        // layout to settle.
        foreach (var language in new[] { GameLanguage.English, GameLanguage.German })
        {
            Localization.Instance.ChangeLanguage(language);
            Game.Seconds(0.5);
            Assert.That(Game.Overflows(LobbyUI.Instance.LobbyCanvas), Is.Empty, language.ToString());
        }
    }

    [Test]
    public void Settings_hold_at_once_and_survive_a_restart()
    {
        Game.Click("settingsButton");
        Game.Frames(3);
        var dialog = (SettingsDialog)Dialogs.CurrentDialog!;
        dialog.musicVolumeSlider.Value = 0.25f;
        Choose(dialog.languagesSelector, "lang_selector_de");
        Choose(dialog.qualityLevelSelector, "quality_low");
        // Changes the window mode from outside the dialog, whose list has to follow while it is
        // open.
        World.Display.PressModeKey();
        Assert.That(dialog.windowSelector.Object.Get<Dropdown>()!.Value, Is.EqualTo((int)WindowMode.Borderless), "the key changed it");
        // The mode is already borderless, so another one is chosen first to make the next choice a
        // real change.
        Choose(dialog.windowSelector, "window_fullscreen");
        Choose(dialog.windowSelector, "window_borderless");
        Game.Click("movementSwitch");
        // A step is 0.05, so four lead from 1 to 0.8. The new size is applied with a delay, and
        // right after the clicks it is still 1.
        for (var steps = 0; steps < 4; steps++) dialog.sizeSelector.OnPreviousClicked();
        Assert.That(World.Ui.Size, Is.EqualTo(1), "the arrow stays under the pointer");
        Until(() => World.Ui.Size < 1, "the interface's new size");
        AssertSettings();
        // Two steps back give 0.9. The dialog is closed before the delay is over, and the size
        // must hold at once.
        for (var steps = 0; steps < 2; steps++) dialog.sizeSelector.OnNextClicked();
        Dialogs.CloseCurrentDialog();
        Assert.That(World.Ui.Size, Is.EqualTo(0.9f).Within(0.001f), "closing does not wait");
        // Back to 0.8, which AssertSettings expects again after the restart.
        Settings.Instance.SetInterfaceSize(0.8f);
        Settings.Instance.Save();
        Assert.That(LobbyUI.Instance.CurrentScreen, Is.EqualTo(LobbyScreen.Home));
        // A restart before the answer could lose the last save.
        Until(() => !ServerConnection.IsBusy, "the last save");
        Restart();
        Game.Frames(20);
        AssertSettings();
    }

    [Test]
    public void The_arrow_keys_pass_every_setting_and_change_only_an_open_list()
    {
        Game.Click("settingsButton");
        Game.Frames(3);
        var dialog = (SettingsDialog)Dialogs.CurrentDialog!;
        CustomDropdown[] lists = [dialog.languagesSelector, dialog.windowSelector, dialog.qualityLevelSelector, dialog.fpsSelector];
        var before = Values();
        World.Ui.SetFocus(dialog.musicVolumeSlider);
        var passed = new List<SceneObject?>();
        // With the lists closed, the arrow keys only move the focus, so the values must be the
        // same afterwards.
        for (var i = 0; i < 8; i++) passed.Add(Type(Key.Down));
        Assert.That(Values(), Is.EqualTo(before));
        Assert.That(lists.Select(list => list.Object), Is.SubsetOf(passed));

        World.Ui.SetFocus(dialog.languagesSelector.Object.Get<Dropdown>());
        // Two steps down and one up leave the mark one entry lower. Escape drops that choice and
        // keeps the dialog open, while Enter in the second round takes it, so only the language's
        // value grows by 1.
        foreach (var key in new[] { Key.Enter, Key.Down, Key.Down, Key.Up, Key.Escape }) Type(key);
        Assert.That((Values(), Dialogs.CurrentDialog), Is.EqualTo((before, dialog)), "Escape only closes the list");
        World.Ui.SetFocus(dialog.languagesSelector.Object.Get<Dropdown>());
        foreach (var key in new[] { Key.Enter, Key.Down, Key.Down, Key.Up, Key.Enter }) Type(key);
        Assert.That(Values(), Is.EqualTo(before.Select((value, i) => i == 0 ? value + 1 : value)));

        int[] Values() => [.. lists.Select(list => list.Object.Get<Dropdown>()!.Value)];
        // Returns what has the focus after the key, or null if nothing has it.
        SceneObject? Type(Key key)
        {
            World.Ui.Type(key);
            Game.Frames(1);
            return (World.Ui.Focus as Component)?.Object;
        }
    }

    /// <summary>
    /// Used before and after the restart, so both states must agree with this one list. The size is
    /// rounded because steps of 0.05 do not add up exactly.
    /// </summary>
    void AssertSettings() => Assert.That(
        (Settings.Instance.Music, Localization.Instance.CurrentLanguage, World.Display.Quality, World.Display.Mode, World.Display.ReducedMotion,
            MathF.Round(World.Ui.Size, 2)),
        Is.EqualTo((0.25f, GameLanguage.German, 0, WindowMode.Borderless, true, 0.8f)));

    /// <summary>
    /// Opens the list first, as its entries can be clicked only then; the entry is found by its
    /// text key.
    /// </summary>
    void Choose(CustomDropdown list, string key)
    {
        list.Object.Get<Dropdown>()!.OnClick(World.Ui.Pointer);
        Game.Click(key);
    }
}

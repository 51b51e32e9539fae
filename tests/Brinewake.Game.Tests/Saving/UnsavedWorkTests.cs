/*
 * Each test changes something through the lobby, ends the session with End in one of two ways, and
 * then looks for the change in the stored profile or in the settings. Open runs before each test
 * and prepares a player with two ships, a piece of gear and an upgraded ship, so that the screens
 * have something to work on. All steps go through the game field, which Open creates and Close
 * disposes. Stored and Guns are evaluated anew at each use, so a value taken before End can be
 * compared with one taken after it.
 */
namespace Brinewake.Game.Tests.Saving;

/// <summary>The game closes or logs in again while the player is working on something.</summary>
public class UnsavedWorkTests
{
    const string Gun = "weapon_iron_cannon", Gear = "keel", Second = "second";

    PlayedGame game = null!;

    static LobbyUI Lobby => LobbyUI.Instance;
    ServerProfileData Stored => game.Stored.profile;
    /// <summary>
    /// Counts over all cells of the active ship, and an id that occurs twice in one cell counts
    /// twice.
    /// </summary>
    int Guns => Stored.equipmentMap[Stored.activeShip!].Sum(cell => cell.itemsTemplateId!.Count(id => id == Gun));

    [SetUp]
    public void Open()
    {
        game = new();
        Start(1);
        // These changes go straight into the simulator's record while the game is running. The End
        // at the bottom of this method saves nothing itself but restarts the game, so that the
        // lobby is built from the changed record.
        var player = ServerConnection.Instance.simulator.userData.profile;
        // After the first victory, all items are offered.
        player.skirmishPredefinedEnemiesCompleted = 1;
        player.AddShip(new() { id = Second, templateId = "ship_brig_tern", captain = GameParameters.defaultCaptain });
        player.equipmentMap[Second] = [];
        // The second ship stands last, so a swap that brings it to index 0 can be recognised.
        player.shipyard = [.. player.shipyard, Second];
        player.emptyShipSlots = 1;
        player.shipGear = [new(Gear, "gear_keel_common")];
        player.shipUpgradeData = [new(player.ships[0].templateId!) { level = 4, gearSlots = 0b11111 }];
        ServerConnection.SetCurrentShip(player.activeShip!);
        End(closes: true);
    }

    [TearDown] public void Close() => game.Dispose();

    void Start(int seed)
    {
        game.Start(seed);
        game.AwaitHome();
    }

    void End(bool closes)
    {
        if (closes)
        {
            game.Stop();
            Start(2);
            return;
        }
        ServerConnection.Instance.SilentRestartGame();
        // The old lobby may still be open right after the call, and AwaitHome could take it for
        // the new one. So the scene must first have changed.
        game.Until(() => game.Scene != "LobbyScene", "the login");
        game.AwaitHome();
    }

    T Show<T>(LobbyScreen name) where T : AbstractLobbyScreen
    {
        game.ComeHome();
        if (name == LobbyScreen.Equipment) Lobby.OpenEquipmentScreen();
        else Lobby.SelectScreen(name);
        // A waiting screen that cannot be found does not match the pattern either, so the wait
        // goes on until one exists and is inactive.
        game.Until(() => Lobby is { ScreenChanging: false } && Lobby.CurrentScreen == name && game.World.Root.Find<WaitingScreen>() is { IsActive: false },
            "the screen");
        game.Pass(1);
        return (T)Lobby.GetCurrentScreen()!;
    }

    [Test]
    public void A_deck_is_saved_if_the_ship_can_sail_with_it([Values] bool closes, [Values] bool isTooHeavy)
    {
        var (before, screen) = (Guns, Show<EquipmentScreen>(LobbyScreen.Equipment));
        var deck = screen.ShipObject!.Ship;
        // At least one gun is dragged. With isTooHeavy the loop goes on until the weight exceeds
        // the maximum, and then none of the guns may be stored, not even those that would still
        // have fitted. First throws if no active slot is free any more.
        do game.Drag(Gun, Headless.PointOf(screen.Grid.Slots.First(slot => slot is { IsActive: true, IsAnyItemInSlot: false }).Object));
        while (isTooHeavy && deck.EquipmentWeight <= deck.MaxWeight);
        End(closes);
        Assert.That(Guns - before, Is.EqualTo(isTooHeavy ? 0 : 1));
    }

    [Test]
    public void Gear_is_saved([Values] bool closes)
    {
        var screen = Show<ShipGearScreen>(LobbyScreen.ShipGear);
        screen.EquipItemInSlot(screen.GetSlotByType(GearType.Health), UserProfile.GetGear(Gear)!);
        End(closes);
        Assert.That(Stored.ships[0].gear["health"], Is.EqualTo(Gear));
    }

    [Test]
    public void The_order_of_the_fleet_is_saved([Values] bool closes)
    {
        OpenFleetAndSwapShips();
        End(closes);
        Assert.That(Stored.shipyard[0], Is.EqualTo(Second));
    }

    /// <summary>
    /// Drags the second card onto the first, which puts the ship named Second in front. The dialog
    /// stays open, so the callers go on from there.
    /// </summary>
    void OpenFleetAndSwapShips()
    {
        game.ComeHome();
        Lobby.DialogController.OpenDialog(new(Dialog.Shipyard, false));
        game.Until(() => Lobby.DialogController.CurrentDialog is ShipyardDialog { IsOpened: true }, "the fleet");
        game.Pass(1);
        var cards = game.World.Root.FindAll<ShipyardShipCard>().ToArray();
        game.Drag(Headless.PointOf(cards[1].Object), Headless.PointOf(cards[0].Object));
    }

    [Test]
    public void A_ship_bought_at_the_last_moment_is_saved_with_the_order_of_the_others()
    {
        OpenFleetAndSwapShips();
        ((ShipyardDialog)Lobby.DialogController.CurrentDialog!).OnSetShipClick();
        game.Until(() => Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Ship }, "the ships");
        // The test lets no time pass between this press and the end. The player began with two
        // ships, so a length of 3 proves the purchase, and Second in front proves that it did not
        // undo the new order.
        game.Press("buyButton");
        End(closes: true);
        Assert.That((Stored.shipyard[0], Stored.shipyard.Length), Is.EqualTo((Second, 3)));
    }

    [Test]
    public void Settings_are_saved([Values] bool closes)
    {
        game.ComeHome();
        Settings.Instance.SetMusic(0.25f);
        End(closes);
        // Settings are not part of Stored, so they are read from their own instance after the
        // restart. A float holds 0.25 exactly, so no tolerance is needed.
        Assert.That(Settings.Instance.Music, Is.EqualTo(0.25f));
    }
}

/*
 * Plays a long random series of deeds through the lobby's real screens and dialogs, and compares
 * the profile on display with the stored one after each. Prepare gives the player ships, upgrades
 * and fragments to work with. The test then draws one deed at a time, closes whatever dialog it
 * left open, waits for things to settle, and converts Record afresh for the comparison. Deeds that
 * bypass the screens to set something up must write it to both Profile and Record.
 */
namespace Brinewake.Game.Tests.Ships;

/// <summary>Performs random changes to the fleet and its equipment. The displayed data must always match the stored data.</summary>
public class WildFleetTests : FleetScreensTest
{
    const int Deeds = 500;

    Random dice = null!;
    int made;

    protected override void Prepare(ServerProfileData player)
    {
        foreach (var (id, ship) in new[] { ("2", "ship_brig_tern"), ("3", "ship_frigate_heron"), ("4", "ship_sloop_gull") })
        {
            player.AddShip(new() { id = id, templateId = ship, captain = GameParameters.defaultCaptain });
            player.equipmentMap[id] = [];
            player.shipyard = [.. player.shipyard, id];
        }
        player.skirmishPredefinedEnemiesCompleted = FirstWins;
        // Built after the ships are added, so that the new ones get an entry too.
        player.shipUpgradeData = [.. player.ships.Select(ship => new ServerShipUpgradeData(ship.templateId!) { level = 6, gearSlots = 0b00001 })];
        player.itemFragmentsData.fragments = WeaponTemplateList.Iterator.ToDictionary(weapon => weapon.id, _ => 200);
    }

    [Test]
    public void He_sees_what_is_stored()
    {
        // The fixed seed gives the same draws in each run, so a deed number in a failure message
        // can be found again.
        dice = new(1);
        var (coins, gems) = (Profile.softCash, Profile.hardCash);
        // A deed listed twice is drawn twice as often: Order has 2 chances in 9, Repair 1.
        Action[] deeds = [Order, Order, Repair, Fit, Fit, Fuse, Forge, Forge, Restart];
        for (var deed = 0; deed < Deeds; deed++)
        {
            var chosen = One(deeds);
            chosen();
            // Closing one dialog can bring up another, so this goes on until none is left and the
            // next deed starts from the bare screen.
            while (Dialogs.CurrentDialogName != Dialog.None)
            {
                Dialogs.CloseCurrentDialog();
                Game.Frames(3);
            }
            Settle();
            // The season's counters are only created when they are displayed.
            var differences = ProfileState.Differences(Profile, ServerDataConverter.ConvertUserProfile(Record)!)
                .Where(difference => !difference.StartsWith("battlePass.", StringComparison.Ordinal));
            // Checked after each deed and not only at the end, so that the message names the first
            // one after which the two sides differ.
            Assert.That(differences, Is.Empty, $"deed {deed}: {chosen.Method.Name}");
        }
        // Guards against a run in which nothing really happened. Fuse adds three pieces and raises
        // made by three, so fewer pieces than made means that some were merged away.
        Assert.That((Profile.softCash < coins, Profile.hardCash < gems, Profile.ships.Exists(ship => ship.gear.Any(place => place.Value != "")),
            Profile.shipGear.Count < made), Is.EqualTo((true, true, true, true)), "he has learnt, repaired, fitted and fused");
    }

    /// <summary>
    /// The list must not be empty: Next(0) gives 0, and reading the first element then throws.
    /// </summary>
    T One<T>(IReadOnlyList<T> all) => all[dice.Next(all.Count)];

    void Open(Dialog dialog)
    {
        Dialogs.OpenDialog(new(dialog));
        Until(() => Dialogs.CurrentDialog is { IsOpened: true });
        Game.Frames(1);
    }

    void Drag(SceneObject from, SceneObject to)
    {
        // One drag in five is not let go. The Escape and the release that follow end it, so that
        // nothing stays in the hand for the next deed.
        Game.Hand.Drag(Headless.PointOf(from), Headless.PointOf(to), letGo: dice.Next(5) > 0);
        Game.Frames(1);
        World.Ui.Type(Key.Escape);
        World.Ui.Release();
        Game.Frames(1);
    }

    void Press(string name)
    {
        // A button that cannot be reached is passed over, so callers may name buttons that only
        // show in some states.
        if (Game.Hand.Reach(name) is { } found) Game.Hand.Click(found);
        Game.Frames(2);
        Settle();
    }

    void Order()
    {
        Open(Dialog.Shipyard);
        var cards = World.Root.FindAll<ShipyardShipCard>().ToArray();
        // Both cards are drawn independently, so a card may also be dropped on itself.
        Drag(One(cards).Object, One(cards).Object);
    }

    void Repair()
    {
        var ship = One(Profile.ships);
        // The same time goes into both profiles, or they would differ before anything is pressed.
        // Next excludes its upper bound: a repair of 3600 seconds has 1 to 3599 left.
        ship.repairTime = Record.GetShip(ship.id)!.repairTime = Utils.GetCurrentTime() + dice.Next(1, (int)ship.template.repairTime.TotalSeconds);
        Open(Dialog.Shipyard);
        Press("repairButton");
        if (dice.Next(4) > 0) Press("contextButton");
    }

    void Fit()
    {
        Profile.SetActiveShip(One(Profile.ships).id);
        // The server is told as well, because the line before changes only the displayed profile.
        ServerConnection.SetCurrentShip(Profile.activeShip);
        LobbyEventManager.SendEvent(LobbyEvents.NewShipEquipped);
        var screen = Open<ShipGearScreen>(() => Lobby.OpenGearScreen(), LobbyScreen.ShipGear);
        for (var i = 0; i < 4; i++)
        {
            var place = One(screen.slots);
            // A quarter of the turns click to unlock. Of the others, a third drag from a slot and
            // the rest from the inventory, and all of these need an inventory that isn't empty.
            if (dice.Next(4) == 0) place.OnUnlockClick();
            else if (screen.gearInventory.Items.Count > 0)
                Drag(dice.Next(3) == 0 ? place.gearContainer : One(screen.gearInventory.Items).Object, One(screen.slots).gearContainer);
        }
        Lobby.OpenPreviousScreen();
        Until(() => Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home });
    }

    /// <summary>Gives the player three equal pieces of gear and merges them.</summary>
    void Fuse()
    {
        var kind = One(ShipGearList.Iterator.Where(gear => gear.rarity != GearRarity.Legendary).ToArray()).id;
        // ToArray fixes the pieces. Left lazy, the query would run again for the second profile,
        // raise made again and give the two sides different ids.
        var pieces = Enumerable.Range(0, 3).Select(_ => new ServerShipGearData($"piece {made++}", kind)).ToArray();
        Record.shipGear = [.. Record.shipGear, .. pieces];
        Profile.shipGear.AddRange(pieces.Select(piece => piece.ToClientData()));
        Open(Dialog.ShipGearFuse);
        var same = World.Root.FindAll<GearItem>().Where(card => card.CanBeMoved && card.Data!.templateId == kind).ToArray();
        dice.Shuffle(same);
        // Takes two to four cards, so that too few are tried as well and, with pieces left from
        // earlier deeds, also more than three.
        foreach (var card in same.Take(dice.Next(2, 5))) card.OnClick();
        Press("fuse");
    }

    void Forge()
    {
        Open(Dialog.Forge);
        One(World.Root.FindAll<ForgeItem>().Where(card => card.Look != ForgeItem.ButtonType.Locked).ToArray()).OnClick();
        Until(() => Dialogs.CurrentDialog is ItemUpgradeDialog { IsOpened: true });
        Game.Frames(1);
        // Which of these can be reached depends on the state of the item, and Press skips the
        // others.
        foreach (var button in new[] { "unlockButton", "upgradeButton", "abilitySelectButton", "firstAbilityPanel" }) Press(button);
    }

    void Restart()
    {
        // Drops the displayed profile and rebuilds it from the stored one, so anything that was
        // never stored is lost here.
        UserProfile.SetProfile(ServerDataConverter.ConvertUserProfile(Record));
        World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        Until(() => LobbyUI.DoesInstanceExist() && Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home });
    }
}

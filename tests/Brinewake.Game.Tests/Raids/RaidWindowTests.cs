/*
 * Plays raids through the dialog and the lobby by pressing the buttons a player would press.
 * OpenRaid moves the clock into the last raid week and opens the window. Fight enters a real
 * battle, sinks one ship, returns to the lobby and compares the raid data of Profile, the client's
 * side, with Record, the service's side. Collect goes through the reward, and EndWeek moves the
 * clock to the end of the event, after which the tests let time pass for the windows to react.
 */
namespace Brinewake.Game.Tests.Raids;

/// <summary>
/// A raid as the player sees it, with real battles whose result the test decides. After every step the rules service must have the same data.
/// </summary>
public class RaidWindowTests : FleetScreensTest
{
    protected override Services Services() => new Services().Add<InformationController>();

    static RaidDataManager Raid => UserProfile.RaidManager!;
    /// <summary>
    /// The cast fails while another dialog is in front, so use it only when the raid dialog is the
    /// current one.
    /// </summary>
    RaidDialog Window => (RaidDialog)Dialogs.CurrentDialog!;
    static ShortEventsScheduleRecord Week => ShortEventsScheduleTemplateList.Iterator.Last(record => record.Event.Type == EventType.Raid);

    [SetUp]
    public void OpenRaid()
    {
        // The tutorial is marked as finished on both sides, so that none of its steps comes
        // between the test and the window.
        Profile.tutorialSequenceIndex = Record.tutorialSequenceIndex = UserProfile.tutorialSequenceCounter = int.MaxValue;
        Profile.isTutorialEnded = Record.isTutorialEnded = true;
        // One day after the beginning, so the raid is on.
        Utils.UpdateTimeDiff(Utils.GetTime(Week.BeginDate.AddDays(1)));
        // Marks other announcements as seen.
        foreach (var rule in OffersShowRulesTemplateList.Iterator) rule.SetParams();
        Profile.rate = Record.rate = 5;
        Dialogs.OpenDialog(new(Dialog.Raid, Week));
        Until(() => Dialogs.CurrentDialog is RaidDialog { IsOpened: true });
        Game.Seconds(0.5);
    }

    void Attack()
    {
        // A raid that has not begun needs two clicks, first the start button and then the one that
        // sets sail. One that is under way needs only the start button, which the second line
        // presses.
        if (!Raid.IsStarted) Click("startBattleButton");
        Click(Raid.IsStarted ? "startBattleButton" : "setSailButton");
    }

    /// <summary>Sinks one of the ships and returns to the lobby.</summary>
    void Fight(bool isVictory, Action? meanwhile = null)
    {
        Attack();
        // Subscribing needs the new battle, so this waits until it exists and has its rules. It
        // must still happen before the battle starts, or the event would be missed.
        Until(() => BattleLogic.DoesInstanceExist() && BattleLogic.Instance.Rules != null);
        var started = false;
        BattleEventManager.Subscribe(BattleEvents.BattleStarted, _ => started = true);
        Until(() => started);
        // Runs after the start and before the result is decided, for things that happen in the
        // middle of a battle.
        meanwhile?.Invoke();
        // One blow large enough to sink the ship, so the result does not depend on the guns.
        DamageManager.PerformeAttack(new ShipFixedDamageAttack
        {
            damage = 1e6f,
            damageType = DamageType.Fire,
            targetShip = isVictory ? BattleLogic.Instance.EnemyShip : BattleLogic.Instance.MyShip,
        });
        Until(() =>
        {
            // Enter passes the screens after the battle. It is no longer typed once the lobby
            // exists, where it could press something else.
            if (!LobbyUI.DoesInstanceExist()) World.Ui.Type(Key.Enter);
            return LobbyUI.DoesInstanceExist() && Dialogs.CurrentDialog is { IsOpened: true };
        });
        Wait();
        AssertBothAgree();
    }

    /// <summary>
    /// Brings the client's data into the service's form first, so that the two texts can be
    /// compared. Only the raid is covered, not coins or gems.
    /// </summary>
    static void AssertBothAgree() =>
        Assert.That(ServerDataConverter.Serialize(Profile.raidData!.ToServerData()), Is.EqualTo(ServerDataConverter.Serialize(Record.raidData!)));

    /// <summary>Collects the reward and waits until it has reached the counters.</summary>
    void Collect()
    {
        Until(() => Dialogs.CurrentDialog is RewardDialog { IsOpened: true });
        // Enter skips through the second reward dialog. The counters catch up later, so this also
        // waits until no deferred reward is left.
        Until(() =>
        {
            if (Dialogs.CurrentDialogName == Dialog.RewardRemastered) World.Ui.Type(Key.Enter);
            return Dialogs.CurrentDialogName != Dialog.RewardRemastered && UserProfile.DeferredRecourcesReward.IsEmpty;
        });
        Wait();
        Assert.That((Profile.hardCash, Profile.softCash), Is.EqualTo((Record.hardCash, Record.softCash)));
    }

    /// <summary>The window waits for the player's return and still has the old ship.</summary>
    [Test]
    public void A_ship_bought_before_the_raid_joins_it([Values(0, -1)] int berth)
    {
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(berth), LobbyScreen.Ship);
        // The raid window was opened before this purchase, so it has to take in the new ship when
        // the player comes back.
        ServerConnection.BuyShip("ship_sloop_gull", berth, null);
        Wait();
        Lobby.OpenPreviousScreen();
        Until(() => Dialogs.CurrentDialog is RaidDialog { IsOpened: true });
        Wait();
        // Checks what the cards show; the next line checks the data behind them. Both must follow
        // the order of the profile.
        Assert.That(World.Root.FindAll<RaidPlayerShipCard>().Select(card => card.Ship.ShipId), Is.EqualTo(Profile.ships.Select(ship => ship.id)));
        Assert.That(Raid.PlayerShips.Select(ship => ship.ShipId), Is.EqualTo(Profile.ships.Select(ship => ship.id)));
    }

    [Test]
    public void A_raid_is_lost_repaired_continued_and_won()
    {
        Fight(true);
        Fight(false);
        // The player's ship is sunk right after the start, so the enemy still has its full health.
        Assert.That((Window.raidLoseDialog.Active, Window.startBattleButton.Interactable, Raid.CurrentEnemyShipData?.healthRatio),
            Is.EqualTo((true, false, 1f)));
        Window.CloseWindow();

        var gems = Profile.hardCash;
        Click("repairButton");
        // The repair button only asks; the gem is spent when the question is confirmed.
        World.Root.Find<ModalWindow>()!.OnContextButtonPressed();
        Wait();
        AssertBothAgree();
        Assert.That((Profile.hardCash, Raid.PlayerShips[0].healthRatio, Window.startBattleButton.Interactable), Is.EqualTo((gems - 1, 1f, true)));

        while (Raid.EnemiesDefeatedCount < Raid.EnemiesTotalCount) Fight(true);
        // Nothing was clicked to claim the prize, so the dialog must have opened by itself.
        Collect();
        Assert.That((Raid.IsCleared, Raid.IsRewardClaimed), Is.EqualTo((true, true)), "the prize comes by itself");
        Assert.That((string)Window.repairModeButton.Why, Is.EqualTo("raid_block_reason_endend"), "lost ships would not be afloat");
    }

    public enum Place { Window, Battle, Elsewhere }

    /// <summary>Both the raid dialog and the event schedule react to the end.</summary>
    [Test]
    public void The_end_of_the_event_pays_once([Values] Place whereabouts)
    {
        var coins = Record.softCash;
        // The end comes at one of three moments: during the battle, in the raid window after it,
        // or just before the lobby is loaded anew.
        Fight(true, () => { if (whereabouts == Place.Battle) EndWeek(); });
        if (whereabouts == Place.Window) EndWeek();
        if (whereabouts == Place.Elsewhere)
        {
            EndWeek();
            World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        }
        Collect();
        // Time for a second payment to arrive, if both the dialog and the schedule were to pay.
        Game.Seconds(2);
        // One victory earns exactly the first prize, so its coins are the expected gain.
        var prize = RewardSummary.GetForShop("raid_prize_default_1").Single(line => line.GetItemType == RewardItemType.Soft).GetMinItemsCount;
        Assert.That((Record.softCash - coins, Profile.softCash - Record.softCash, Dialogs.CurrentDialogName), Is.EqualTo((prize, 0, Dialog.None)));
    }

    [Test]
    public void Whoever_has_won_nothing_hears_that_the_convoy_has_gone()
    {
        // No battle has been fought, so the window must close with a message and no reward.
        EndWeek();
        Game.Seconds(1.5);
        Assert.That((World.Root.Find<PopupFadeMessage>()!.label.Written, Dialogs.CurrentDialogName),
            Is.EqualTo((Localization.Instance.Get("short_event_over_raid"), Dialog.None)));
    }

    [TestCase("mercenaryButton"), TestCase("amuletButton"), TestCase("startBattleButton")]
    public void The_way_home_is_open_wherever_the_player_was_when_it_ended(string door)
    {
        // Each door leads to a different view above the raid window, and the end of the week must
        // clear them all.
        Click(door);
        EndWeek();
        Game.Seconds(1.5);
        // Only amulets are still of use.
        if (Dialogs.CurrentDialog is AmuletShop) Dialogs.CloseCurrentDialog();
        Game.Seconds(0.5);
        // Checks the stack and the blur as well, since either could stay behind after the last
        // dialog has closed.
        Assert.That((Dialogs.CurrentDialogName, Dialogs.IsAnyDialogsInStack, World.Root.Find<BlurService>()!.IsActive),
            Is.EqualTo((Dialog.None, false, false)));
    }

    /// <summary>
    /// Only moves the clock. The windows react as the game runs on, so let some time pass before
    /// checking them.
    /// </summary>
    static void EndWeek() => Utils.UpdateTimeDiff(Utils.GetTime(Week.EndDate));
}

/*
 * Plays the complete game through its buttons and dialogs while the clock jumps by days or weeks.
 * SetUp makes a player who has access to the events; a test then lets time pass, either with the
 * game closed (Restart) or while it runs (game.Pass). News clears away whatever opens by itself,
 * reports the dialogs that belong to events and checks that client and server hold the same
 * profile. GoOnTo clears the way only as far as one button. Anything a test changes by hand in the
 * client must therefore be changed on the server, too, before News is called.
 */
namespace Brinewake.Game.Tests.ShortEvents;

/// <summary>Several weeks of events in the complete game. They begin on a Monday at noon with the race between cat and parrot.</summary>
public class EventWeeksTests
{
    static readonly TimeSpan week = TimeSpan.FromDays(7);
    /// <summary>
    /// The dialogs that News reports. The reward dialog is missing here because it counts only
    /// under a condition, which IsOfEvent checks.
    /// </summary>
    static readonly Dialog[] ofEvents = [Dialog.FactionsSelect, Dialog.FactionsProgress, Dialog.AnnouncementShortEvent,
        Dialog.AnnouncementRaidEvent, Dialog.ShortEvent];

    PlayedGame game = null!;
    /// <summary>
    /// Gives each start of the game another seed, so that a restart does not repeat the random
    /// numbers of the one before.
    /// </summary>
    int starts;

    /// <summary>
    /// Looked up anew at each use, so it does not keep hold of a profile from before a restart.
    /// </summary>
    static ProfileData Player => UserProfile.Instance;
    static DialogController Dialogs => LobbyUI.Instance.DialogController;
    /// <summary>The week's own event. There is always a raid, too.</summary>
    static ShortEventsScheduleRecord Running => ShortEventsScheduleTemplateList.GetCurrentEvents().Single(record => record.Event.Type != EventType.Raid);
    static ShortEventsScheduleRecord Raid => ShortEventsScheduleTemplateList.GetFirstActiveEvent(EventType.Raid)!;

    [SetUp]
    public void BecomeACaptain()
    {
        game = new();
        Start();
        Device.Current.IsForDevelopers = true;
        // The cheats skip the skirmishes and raise the level to 16, which takes the player past
        // the beginning of the game. The developer flag is set before they are used.
        foreach (var (cheat, value) in new[] { (Cheats.SkirmishSkip, 0), (Cheats.SetLevel, 16) }) ServerConnection.UseCheat(cheat, value, _ => { });
        ServerConnection.GetSkirmishLeagueReward(SkirmishLeagueTemplateList.Iterator[0].id, _ => { });
        // Marks the current season as already shown, so that its announcement does not get in the
        // way of the tests.
        ServerConnection.SaveLastBattlePassSeasonShown(Player.battlePass!.id);
        // The requests must be finished before the game is stopped. The second start then loads
        // the finished career from the server.
        game.Until(() => !ServerConnection.IsBusy, "the career");
        game.Stop();
        Start();
    }

    [TearDown] public void Close() => game.Dispose();

    void Start()
    {
        game.Start(seed: ++starts);
        game.AwaitHome();
    }

    /// <summary>
    /// The time passes while the game is closed. Without an argument none passes, which shows what
    /// a mere restart brings up again.
    /// </summary>
    void Restart(TimeSpan away = default)
    {
        game.Stop();
        game.Pass(away);
        Start();
    }

    /// <summary>Closes everything that opens by itself and returns what it was.</summary>
    string News()
    {
        // Holds the dialogs seen so far and the moment since which nothing has been open.
        var (seen, calmSince) = (new List<Dialog>(), game.World.RealTime);
        game.Until(() =>
        {
            // The harbour counts as calm only after more than three seconds without a dialog, with
            // the battle button free and no reward outstanding. Anything that opens in the
            // meantime starts the count again, so a dialog that follows another after a pause is
            // not missed.
            if (Dialogs.CurrentDialogName == Dialog.None && game.CanPress("battleButton") && UserProfile.DeferredRecourcesReward.IsEmpty)
                return game.World.RealTime - calmSince > 3;
            calmSince = game.World.RealTime;
            // Noted before anything is pressed, since pressing may close the dialog. The same
            // dialog is met on many rounds while it stays open and is listed once.
            if (Dialogs.CurrentDialogName is var open && IsOfEvent(open) && seen.LastOrDefault() != open) seen.Add(open);
            // The first of these buttons that can be pressed is taken, so their order matters:
            // going on and collecting come before closing. Escape is used only if none of them is
            // available.
            if (new[] { "nextStepButtonContainer", "collect", "exitButton", "close", "cancelButtonContainer" }.FirstOrDefault(game.CanPress) is { } next) game.Press(next);
            else if (game.CanPress("backButton")) game.Type(Key.Escape);
            return false;
        }, "a calm harbour");
        // A check that comes with each call: once all is calm, the client's profile must equal the
        // one stored on the server.
        Assert.That(ProfileState.Differences(Player, ServerDataConverter.ConvertUserProfile(game.Stored.profile)), Is.Empty);
        return string.Join(" ", seen);
    }

    /// <summary>Rewards only count while one for a race is waiting, since seasons grant rewards, too.</summary>
    static bool IsOfEvent(Dialog dialog) => dialog == Dialog.RewardRemastered ? Player.factionReward != null : ofEvents.Contains(dialog);

    /// <summary>Other announcements may open first.</summary>
    void GoOnTo(string button)
    {
        game.Until(() =>
        {
            // The wanted button is tried first, so the dialog that contains it is not closed by
            // the line below.
            if (game.CanPress(button)) return true;
            if (new[] { "collect", "exitButton", "close", "cancelButtonContainer" }.FirstOrDefault(game.CanPress) is { } next) game.Press(next);
            return false;
        }, button);
        game.Press(button);
    }

    /// <summary>
    /// The first of the buttons for choosing a side belongs to the cat; the first test confirms
    /// this by the stored faction. The method returns with the progress of the race open, and so
    /// News lists that dialog first.
    /// </summary>
    void JoinTheCat()
    {
        GoOnTo("selectFactionButtons");
        game.Press("confirmButton");
        game.Press("contextButton");
        game.Until(() => Dialogs.CurrentDialogName == Dialog.FactionsProgress, "the race");
    }

    [Test]
    public void Each_event_is_announced_once_and_ends_with_its_week()
    {
        JoinTheCat();
        Assert.That((News(), Player.factionData!.factionId), Is.EqualTo(("FactionsProgress AnnouncementRaidEvent", "faction_ship_cat")));
        var gems = Player.hardCash;
        // Two halves of a week lead from one Monday noon to the next. The first stays within the
        // race, where nothing may be announced again and no gems may arrive.
        Restart(week / 2);
        Assert.That((Running.eventId, News(), Player.hardCash), Is.EqualTo(("factions_pets", "", gems)), "the same week");

        // The race has ended while the game was closed. Its reward comes before the announcements
        // of the new week, and the chosen side is cleared.
        Restart(week / 2);
        Assert.That((Running.eventId, News(), Player.factionData!.factionId), Is.EqualTo(("rain", "RewardRemastered AnnouncementShortEvent AnnouncementRaidEvent", "")));
        Assert.That(Player.hardCash, Is.GreaterThan(gems));
        gems = Player.hardCash;
        Restart();
        Assert.That((News(), Player.hardCash), Is.EqualTo(("", gems)), "paid once");

        // From here the game stays open over the change of the week. The events follow each other
        // in a circle: rain returns after four weeks, and fog comes after it again.
        foreach (var next in new[] { "fog", "frost", "dafault", "rain", "fog" })
        {
            // Opens the event's dialog by its card, so that the week runs out while the player is
            // looking at it. The dialog must close by itself.
            game.Press(Hand.PointOf(game.World.Root.FindAll<ShortEventCard>().First().Object));
            game.Pass(week);
            game.Until(() => Dialogs.CurrentDialogName != Dialog.ShortEvent, "the end of the event in its own dialog");
            Assert.That((Running.eventId, News()), Is.EqualTo((next, "AnnouncementShortEvent AnnouncementRaidEvent")));
            // One card for the week's event and one for the raid; a card left over from the past
            // week would make three.
            Assert.That(game.World.Root.FindAll<ShortEventCard>().Count(), Is.EqualTo(2));
        }
    }

    [Test]
    public void The_race_goes_on_while_the_player_watches_it()
    {
        JoinTheCat();
        game.Until(() => Dialogs.CurrentDialog is FactionsProgressDialog { IsOpened: true }, "the score");
        // Panels that are not in use are passed over. The text object is kept and read twice,
        // which shows that the open dialog itself is updated and not replaced.
        var score = Dialogs.CurrentDialog!.Object.FindAll<FactionProgressPanel>().First(panel => panel.Object.InUse).shareText;
        var before = score.Value;
        game.Pass(TimeSpan.FromDays(1));
        // The score is read after another short pass, not directly after the jump of a day.
        game.Pass(1);
        Assert.That(score.Value, Is.Not.EqualTo(before));
    }

    [Test]
    public void Who_waits_in_the_event_for_his_ship_may_fight_as_soon_as_she_is_mended()
    {
        Restart(week);
        // The ship needs another 60 seconds. The dialog stays open all the while, so the fight
        // button has to become available without the event being opened again.
        Player.GetCurrentShip()!.repairTime = Utils.GetCurrentTime() + 60;
        GoOnTo("openEventButton");
        game.Until(() => Dialogs.CurrentDialog is ShortEventDialog { IsOpened: true }, "the event");
        Assert.That(game.CanPress("fightButton"), Is.False);
        game.Until(() => game.CanPress("fightButton"), "the carpenters");
    }

    /// <summary>A purchase made now would arrive after the lobby is gone.</summary>
    [Test]
    public void After_the_decision_to_fight_nothing_else_can_be_clicked()
    {
        Restart(week);
        GoOnTo("openEventButton");
        // Proves that the shop can be clicked before the decision. Without this the later check
        // would also succeed if the button were never there.
        game.Until(() => game.CanPress("openers"), "the shop");
        game.Press("fightButton");
        game.Until(() =>
        {
            // Asked on each round of the wait, so the shop must stay closed to clicks from the
            // decision until the battle scene is there.
            Assert.That(game.CanPress("openers"), Is.False);
            return game.Scene.StartsWith("BattleScene", StringComparison.Ordinal);
        }, "the battle");
    }

    [Test]
    public void A_battle_leads_back_to_its_event()
    {
        Restart(week);
        GoOnTo("openEventButton");
        game.Until(() => game.CanPress("fightButton"), "the event");
        game.Press("fightButton");
        game.Until(() => game.Scene.StartsWith("BattleScene", StringComparison.Ordinal), "the battle");
        // Giving up ends the battle quickly. After the results no button is pressed, so the
        // event's dialog must open by itself.
        BattleEventManager.SendEvent(BattleEvents.PlayerSurrender);
        game.Until(() => game.CanPress("progressHintText"), "its end");
        game.CloseResults();
        game.Until(() => Dialogs.CurrentDialog is ShortEventDialog { IsOpened: true }, "the event again");
    }

    /// <summary>Even a defeat brings a few points.</summary>
    [TestCase(false), TestCase(true)]
    public void The_last_battle_outlasts_its_week_and_brings_the_last_reward(bool surrenders)
    {
        Restart(week);
        GoOnTo("openEventButton");
        // Kept from before the battle, since Running gives another record once the week is over.
        var record = Running;
        // Sets the points in the client and on the server alike, as News compares the two. At 994
        // the few points of a defeat are enough for the reward of 10 gems.
        UserProfile.GetShortEventData(record.id)!.points =
            ServerConnection.Instance.simulator.userData.profile.GetServerShortEventPlayerData(record.id)!.points = 994;
        var gems = Player.hardCash;
        game.Press("fightButton");
        game.Until(() => game.Scene.StartsWith("BattleScene", StringComparison.Ordinal), "the battle");
        // The week ends in the middle of the battle. Without a surrender the test waits until the
        // battle comes to its own end.
        game.Pass(week);
        if (surrenders) BattleEventManager.SendEvent(BattleEvents.PlayerSurrender);
        game.Until(() => game.CanPress("progressHintText"), "its end");
        game.CloseResults();
        // News is called before the gems are counted, so a reward collected on the way is
        // included. It must also announce the next week as usual.
        Assert.That((News(), Player.hardCash - gems), Is.EqualTo(("AnnouncementShortEvent AnnouncementRaidEvent", 10)));
    }

    /// <summary>Without a victory there is no reward that would announce the end of the raid.</summary>
    [Test]
    public void Amulets_come_back_from_a_raid_without_a_victory()
    {
        Restart(2 * week);
        News();
        var (ship, amulet) = (Player.activeShip, AmuletsTemplateList.First().id);
        // Each step is done twice, as a request to the server and as the same change in the
        // client: buying, paying, storing, putting the amulet on the ship. If one were left out,
        // News would find the profiles different.
        ServerConnection.BuyAmulet(amulet, null);
        Player.hardCash -= AmuletsTemplateList.First().price;
        Player.amuletsStorage.AddAmulet(amulet, 1);
        Player.amuletsStorage.ApplyAmuletOnShip(ship, amulet, AmuletStorageType.Raid);
        ServerConnection.ApplyAmulet(ship, amulet, AmuletStorageType.Raid, null);
        var raid = RaidDataManager.Of(Raid);
        raid.CollectShips();
        // Starts the raid in the client, and the request below does so on the server. No battle is
        // fought before the week ends.
        raid.Data.isStarted = true;
        ServerConnection.RaidStart(null);
        game.Pass(week);
        // The one amulet that went to the ship must be back in the storage once the raid is over.
        Assert.That((News(), Player.amuletsStorage.GetAmuletCountInStorage(amulet)), Is.EqualTo(("AnnouncementShortEvent AnnouncementRaidEvent", 1)));
    }
}

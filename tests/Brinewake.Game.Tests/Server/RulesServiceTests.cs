/*
 * Exercises the simulator's login, saving and undoing without a client. The constructor's callback
 * puts each save into a list together with the action that reports it as accepted, so a test
 * decides if and when the server has it. Until then a copy waits on the device and can take
 * precedence over the text given at the next login. Login builds a new simulator, which forgets
 * what was in memory, while the list and the waiting copy stay. The last tests call single rules
 * directly on a container.
 */
using Newtonsoft.Json.Linq;

namespace Brinewake.Game.Tests.Server;

public class RulesServiceTests : ProfileTest
{
    /// <summary>
    /// Nothing is accepted by itself: a save stays pending until the test calls its Accept.
    /// </summary>
    readonly List<(string Text, Action Accept)> saves = [];
    ServerSimulator rules = null!;

    [SetUp]
    public void Begin()
    {
        saves.Clear();
        rules = new ServerSimulator((text, accept) => saves.Add((text, accept)));
    }

    /// <summary>Starts the client again with the text that the server has stored.</summary>
    ServerProfileData Login(string? slot)
    {
        // The list is not cleared here, so the number of saves runs on from one login to the next.
        rules = new ServerSimulator((text, accept) => saves.Add((text, accept)));
        return rules.InitProfile(slot);
    }

    /// <summary>
    /// The text of the newest save; it throws if nothing has been saved yet.
    /// </summary>
    string Slot => saves[^1].Text;

    /// <summary>
    /// Raises the level before it charges, so that a charge that fails leaves a half-done change
    /// behind for the rules to undo.
    /// </summary>
    sealed class Spend(int amount, bool changes = true) : AbstractRequest("Spend")
    {
        public override bool IsProfileModified() => changes;

        public override BaseResponse Execute(SimulatorProfileContainer container)
        {
            container.profile.level = 9;
            container.profile.ChargeHardCash(amount);
            return new BaseResponse();
        }
    }

    sealed class Delete() : AbstractRequest("Delete")
    {
        public override bool IsProfileModified() => true;
        /// <summary>
        /// This makes the rules put a new player in the place of the current one after the request.
        /// </summary>
        public override bool NeedResetProfile() => true;
        public override BaseResponse Execute(SimulatorProfileContainer container) => new();
    }

    BaseResponse Process(AbstractRequest request)
    {
        var answer = rules.ProcessRequest(request);
        // No frames run in these tests, so an answer that was not ready at once would block on
        // Result.
        Assert.That(answer.IsCompletedSuccessfully);
        return answer.Result;
    }

    [Test]
    public void A_new_player_has_a_ship_and_is_found_again()
    {
        var first = Login(null);
        Assert.Multiple(() =>
        {
            Assert.That(first.name, Does.Match(@"^Player\d{3}$"));
            Assert.That((first.ships.Length, first.captains.Length, first.activeShip), Is.EqualTo((1, 1, first.ships[0].id)));
            Assert.That(first.shipyard, Is.EqualTo(new[] { first.activeShip }));
            Assert.That(first.equipmentMap[first.activeShip!], Has.Count.EqualTo(3));
            Assert.That((first.sessionsNum, saves.Count, rules.userData.version), Is.EqualTo((1, 1, 18)));
            Assert.That(rules.userData.adsRefreshTime - Utils.GetCurrentTime(), Is.EqualTo(12 * Utils.SECONDS_IN_HOUR));
        });
        saves[^1].Accept();
        // The accepted text leads back to the same name. The second session adds a second save.
        var second = Login(Slot);
        Assert.That((second.name, second.sessionsNum, saves.Count), Is.EqualTo((first.name, 2, 2)));
    }

    [Test]
    public void A_very_old_player_starts_anew_and_is_paid()
    {
        // Version 2 without a completed tutorial is too old to convert, so the level falls back to
        // 1. The 109 hard cash are more than the 7 he had, because he is compensated.
        var profile = Login("""{"version":2,"profile":{"level":10,"soft_cash":2500,"hard_cash":7}}""");
        Assert.That((profile.level, profile.hardCash, ServerSimulator.PlayerWasCompensated), Is.EqualTo((1, 109, true)));
    }

    /// <summary>
    /// Only a null slot means a new player. Anything else unreadable must throw before a save is
    /// made, or a fresh profile would overwrite the stored one.
    /// </summary>
    [TestCase("null")]
    [TestCase("{}")]
    [TestCase("""{"version":18}""")]
    [TestCase("""{"version":18,"profile":null}""")]
    [TestCase("half a fi")]
    public void What_cannot_be_read_is_never_replaced(string slot)
    {
        Assert.That(() => Login(slot), Throws.Exception);
        Assert.That(saves, Is.Empty);
    }

    [Test]
    public void An_older_document_is_brought_up_to_date_and_paid_for()
    {
        Login(null);
        var old = JObject.Parse(Slot);
        // Otherwise the waiting copy of this save could take the place of the older document at
        // the next login.
        saves[^1].Accept();
        old["version"] = 17;
        // 8 is the lowest step at which version 17 is still converted; with 7 the player would
        // begin again.
        old["profile"]!["tutorial_sequence_index"] = 8;
        Set(("profile_conversion_compensation", "30"));
        saves.Clear();
        var profile = Login(old.ToString());
        // This login saves twice, where one without a conversion saves once.
        Assert.That((profile.hardCash, saves.Count, (int)JObject.Parse(Slot)["version"]!), Is.EqualTo((30, 2, 18)));
    }

    [Test]
    public void A_cut_off_copy_and_a_full_disk_keep_nobody_out()
    {
        var name = Login(null).name;
        var slot = Slot;
        var waiting = Directory.GetFiles(Device.Current.SavedFolder, "pending_*.json").Single();
        // Cuts the waiting copy after 100 characters, so it is no longer valid JSON and the login
        // has to use the slot.
        File.WriteAllText(waiting, slot[..100]);
        Assert.That(Login(slot).name, Is.EqualTo(name));
        // The folder is now the path of a file, so writing a waiting copy fails, and the login
        // must succeed all the same.
        Device.Current.SavedFolder = waiting;
        Assert.That(Login(slot).name, Is.EqualTo(name), "no folder can be made below a file");
    }

    [Test]
    public void Without_a_tutorial_the_first_start_leads_to_the_lobby()
    {
        Set(("force_disable_tutorial_and_hints", "true"));
        var profile = ServerSimulator.CreateNewUser().profile;
        // The highest possible index lies behind any step, so no tutorial begins.
        Assert.That((profile.isTutorialEnded, profile.tutorialSequenceIndex), Is.EqualTo((true, int.MaxValue)));
    }

    [Test]
    public void A_change_is_saved_once()
    {
        Login(null);
        rules.userData.profile.hardCash = 5;
        saves.Clear();
        // The flag governs the saving, not the change itself: the cash in memory still falls from
        // 5 to 3.
        Assert.That(Process(new Spend(2, changes: false) { requestId = 4 }).requestId, Is.EqualTo(4));
        Assert.That(saves, Is.Empty);
        var answer = Process(new Spend(2));
        // 5 - 2 - 2 = 1, and only the second request was saved.
        Assert.That((answer.status, answer.profileDebug!.hardCash, answer.tasksProgress, saves.Count), Is.EqualTo((0, 1, (object?)null, 1)));
    }

    [Test]
    public void A_failed_operation_undoes_itself_and_saves_nothing_until_the_next_login()
    {
        Login(null);
        var login = Slot;
        rules.userData.profile.hardCash = 5;
        Process(new Spend(1));
        var earned = Slot;
        saves.Clear();

        // Level 9 is set, then the charge of 100 against 4 throws.
        var answer = Process(new Spend(100));

        Assert.That((answer.status, answer.error), Is.EqualTo((1, "Попытка снять больше денег чем есть в наличии")));
        // The profile returns to the state of the login, not to the one before this request: the
        // level is 1, although the earlier Spend had made it 9. That is why later saves are held
        // back.
        Assert.That((answer.profileDebug!.level, Game.TakeErrors().Count), Is.EqualTo((1, 1)));
        Process(new Spend(0));
        Assert.That(saves, Is.Empty, "the state of the login must not replace what was earned since");
        Assert.That(Login(login).hardCash, Is.EqualTo(4), "the newest save had not been accepted and waited on the device");
        Assert.That(Login(earned).level, Is.EqualTo(9));
    }

    [Test]
    public void An_operation_before_the_first_login_is_refused()
    {
        // There is no player to work on yet, so the request fails with a logged error, but a login
        // afterwards still works.
        Assert.That((Process(new Spend(1)).status, Game.TakeErrors().Count), Is.EqualTo((1, 1)));
        Assert.That(rules.InitProfile(null).ships, Is.Not.Empty);
    }

    [Test]
    public void What_the_server_has_need_not_wait()
    {
        Login(null);
        var login = Slot;
        rules.userData.profile.hardCash = 5;
        Process(new Spend(1));
        // The login's save is accepted after a newer one was made. That must not remove the newer
        // copy, which holds 5 - 1 = 4.
        saves[0].Accept();
        Assert.That(Login(login).hardCash, Is.EqualTo(4), "an older save was accepted, not this one");
        foreach (var save in saves.ToArray()) save.Accept();
        rules.ForgetPendingSave();
        // With the saves accepted and the waiting copy forgotten, the given text counts, and it
        // was stored before the 5 were set.
        Assert.That(Login(login).hardCash, Is.Zero);
    }

    [Test]
    public void A_deleted_player_is_replaced_by_the_one_that_is_saved()
    {
        var before = Login(null).activeShip;
        Process(new Delete());
        var saved = JObject.Parse(Slot)["profile"]!;
        // The saved ship must be that of the player now in memory and not the deleted one's, so
        // the save has to come after the replacement.
        Assert.That((string?)saved["active_ship"], Is.EqualTo(rules.userData.profile.activeShip).And.Not.EqualTo(before));
    }

    [Test]
    public void Stored_decks_follow_the_tables_of_today()
    {
        // Cell takes row, column and the item of layer 0, while "item" names that of layer 1.
        // "lost" is in no table, and the gun at 0,0 stands where the mast belongs.
        var record = NewRecord(Cell(0, 0, item: "gun"), Cell(0, 1, item: "lost"), Cell(1, 1, "sailor"), Cell(1, 2, item: "long_gun"),
            Cell(2, 2, "captain_slot"), Cell(2, 2, item: "gun"));
        record.ships[0].captain = "captain_ann";
        var container = new SimulatorProfileContainer { profile = record };
        ServerSimulator.UpdateShipsEquipment(container);
        // Written as row and column, then layer 0 / layer 1, so "12:/long_gun" is row 1, column 2
        // with nothing in layer 0.
        var deck = record.equipmentMap["1"].Select(slot => $"{slot.row}{slot.column}:{slot.Item(0)}/{slot.Item(1)}");
        // The mast is in its fixed place, the captain where the player put him, a sailor in the captain's original place, and the second gun would
        // overlap the long one.
        Assert.That(deck, Is.EquivalentTo(new[] { "00:/mast", "11:sailor/", "12:/long_gun", "22:captain_slot/" }));
    }

    /// <summary>
    /// With -1 the refresh is one second ahead and nothing comes back. With 0 it is due exactly
    /// now, which already counts.
    /// </summary>
    [TestCase(-1, ExpectedResult = 0)]
    [TestCase(0, ExpectedResult = 5)]
    public int Adverts_come_back(int secondsAfter)
    {
        var container = new SimulatorProfileContainer { adsRefreshTime = Utils.GetCurrentTime() - secondsAfter };
        container.profile.adsLeft = 0;
        ServerSimulator.CheckAdsLeftRefreshTime(container);
        return container.profile.adsLeft;
    }

    /// <summary>
    /// The day after the last login adds one, the same day changes nothing, and a gap of two days
    /// starts again at 1.
    /// </summary>
    [TestCase(20604, 20605, 3, ExpectedResult = 4)]
    [TestCase(20605, 20605, 3, ExpectedResult = 3)]
    [TestCase(20603, 20605, 3, ExpectedResult = 1)]
    public int Days_in_a_row(long last, long today, int days)
    {
        Utils.UpdateTimeDiff(today * Utils.SECONDS_IN_DAY);
        var container = new SimulatorProfileContainer { profile = { lastLoginDay = last, daysInGame = days } };
        new Delete().PostExecute(container);
        return container.profile.daysInGame;
    }

    /// <summary>
    /// The place is one more than the number of users with a higher rating, so a tie gets the
    /// better place: with 1000 only 1100 is higher, which gives 2.
    /// </summary>
    [TestCase(900, ExpectedResult = 3)]
    [TestCase(1000, ExpectedResult = 2)]
    [TestCase(2000, ExpectedResult = 1)]
    public int Place_in_the_league(int rating)
    {
        var container = new SimulatorProfileContainer { leagueData = new() { users = [new() { rating = 900 }, new() { rating = 1000 }, new() { rating = 1100 }] } };
        container.profile.skirmishRating = rating;
        container.SavePlaceInLeague();
        return container.profile.lastPlaceInLeague;
    }
}

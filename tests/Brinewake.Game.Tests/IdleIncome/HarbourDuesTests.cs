/*
 * Tests the income that gathers while the player is away, from the sum that is paid to the dialog
 * that shows it. LeaveFor moves the start of the absence into the past, and the dues are then
 * collected either directly through ServerConnection or by the AFKIncomeController that Meet
 * creates. Record holds the account that is credited and Profile what the player sees, so the two
 * have to agree in the end.
 */
namespace Brinewake.Game.Tests.IdleIncome;

public class HarbourDuesTests : FleetScreensTest
{
    /// <summary>
    /// Both limits are in seconds, as LeaveFor subtracts them from the current time. Most is twelve
    /// hours, so 12 * Most below makes six days.
    /// </summary>
    static readonly long Least = GameParameters.afkRewardMinTime, Most = GameParameters.afkRewardTimeLimit;

    /// <summary>The maximum income at level 10, reached after a whole night.</summary>
    static int FullCoins => RewardTemplateList.GetByTag("afk_reward").Where(row => row.type == RewardItemType.Soft)
        .Sum(row => (int)(row.count.valueFrom + 9 * row.levelBonus.valueFrom));

    protected override Services Services() =>
        new Services().Add<AdsService>().Add<IOnlineServices, LocalOnlineServices>().Add<OnlineServicesInitializer>()
            .Add<CloudServicesManager>().Add<Settings>();

    /// <summary>Sets the time since which the player has been away.</summary>
    static void LeaveFor(long seconds) => (Record.afkStartTime, Record.afkCollectedTime) = (Utils.GetCurrentTime() - seconds, 0);

    (long Time, Reward? Reward) Collect()
    {
        (long, Reward?)? answer = null;
        ServerConnection.GetAFKReward((time, reward) => answer = (time, reward));
        // The answer comes through a callback, so the game has to run until then. The outer null
        // means no answer yet, which keeps it apart from an answer without a reward.
        Until(() => answer != null);
        return answer!.Value;
    }

    AFKIncomeController Meet()
    {
        // Simulates the state after a login, since a real one would load its own scene.
        typeof(ServerConnection).GetProperty(nameof(ServerConnection.IsInited))!.SetValue(ServerConnection.Instance, true);
        World.Services.Get<Settings>();
        var runner = new SceneObject(World, "Runner", World.Root).Add<RoutineRunner>();
        // The controller gets the same Dialogs that the tests watch, so the income dialog turns up
        // in CurrentDialog.
        return new(new InformationController(), runner) { dialogController = Dialogs };
    }

    [Test]
    public void Dues_grow_with_the_time_away_up_to_a_whole_night_and_are_paid_once()
    {
        // The shortest absence counts but earns no coins yet, half the limit earns half, and twice
        // the limit is cut down to the full sum.
        foreach (var (away, counted, coins) in new[] { (Least, Least, 0), (Most / 2, Most / 2, FullCoins / 2), (2 * Most, Most, FullCoins) })
        {
            LeaveFor(away);
            var before = Record.softCash;
            var (time, reward) = Collect();
            Assert.That((time, reward?.softCash ?? 0, Record.softCash - before), Is.EqualTo((counted, coins, coins)), $"after {away} s");
            Assert.That(Collect(), Is.EqualTo((0L, (Reward?)null)), "nothing is owed any more");
        }
    }

    [Test]
    public void Who_comes_back_finds_his_dues_at_home([Values(Key.Enter, Key.Escape)] Key key)
    {
        LeaveFor(12 * Most);
        Meet();
        Until(() => Dialogs.CurrentDialog is AFKIncomeDialog { IsOpened: true });
        Assert.That(((AFKIncomeDialog)Dialogs.CurrentDialog!).timeInfo.TextValue(), Does.EndWith("12h+"), "six days, of which half a day counts");
        Game.Seconds(1);
        // Touched before the key is typed, so that the instance is there to receive it.
        _ = InputManager.Instance;
        World.Ui.Type(key);
        Until(() => Dialogs.CurrentDialogName == Dialog.None);
        Game.Seconds(4);
        // Escape must pay out just as Enter does: closing the dialog does not give up the dues.
        Assert.That(Profile.softCash, Is.EqualTo(Record.softCash).And.EqualTo(50000 + FullCoins));
    }

    [TestCase(true), TestCase(false, Description = "a sleeping computer is time away too")]
    public void A_short_look_elsewhere_earns_nothing_and_a_long_one_brings_a_new_login(bool isAwake)
    {
        Profile.skirmishNextPredefinedEnemyIndex = 100;
        Meet();
        Settle();
        World.Display.HasFocus = false;
        Wait();
        Assert.That(Record.IsAway());
        World.Display.HasFocus = true;
        Wait();
        Assert.That((Record.IsAway(), World.Scenes.Open[0].Name), Is.EqualTo((false, "LobbyScene")), "the time he plays is not time away");
        // For a sleeping computer the focus stays, so the jump in time is the only sign of the
        // absence.
        World.Display.HasFocus = !isAwake;
        Wait();
        // A single frame that lasts a minute longer than the shortest absence stands for the whole
        // time away.
        Game.Frames(1, Least + 60);
        World.Display.HasFocus = true;
        Until(() => World.Scenes.Open is [{ Name: "ConnectionScene" }, ..]);
        // The absence must still be on record when the login starts, or there would be nothing
        // left to pay for it.
        Assert.That(Record.IsAway());
    }
}

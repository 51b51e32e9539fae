/*
 * Drives the search for a skirmish opponent: the rising price of another opponent, the timers of
 * the chests, the question on leaving, the room for the ship and the spending of a booster. Tests
 * enter through Search, which opens the screen from the lobby and waits for the opponent's ship.
 * State is held twice, in Profile and in Record, so tests set up or compare both sides where they
 * could differ.
 */
namespace Brinewake.Game.Tests.Skirmish;

public class FindEnemyTests : FleetScreensTest
{
    /// <summary>
    /// Goes both to FirstWins and to the record, so that the two agree on the number of beaten
    /// opponents.
    /// </summary>
    const int AllPredefined = 99;

    protected override int FirstWins => AllPredefined;

    [SetUp] public void BeatAllPredefinedOpponents() => Record.skirmishPredefinedEnemiesCompleted = AllPredefined;

    [Test]
    public void Each_further_opponent_costs_more_until_the_player_comes_anew()
    {
        Search();
        Assert.That(Profile.hardCash, Is.EqualTo(500), "the first one is free");
        var step = GameParameters.skirmishEnemyResetHardPrice;
        // The price grows by one step each time: the first click costs one step, the second two,
        // three in all.
        for (var times = 1; times <= 2; times++)
        {
            var before = Profile.hardCash;
            Click("refreshButton");
            // The next opponent's ship has to be there before the cash is compared and the button
            // is clicked again.
            Until(() => World.Root.Find<FindEnemyScreen>()!.ShipOnScreen);
            Assert.That(before - Profile.hardCash, Is.EqualTo(times * step));
        }
        Settle();
        Assert.That(Record.hardCash, Is.EqualTo(Profile.hardCash));
        // After two changes of opponent, the ships of the earlier ones must no longer be in use.
        Assert.That(World.Root.FindAll<ShipObject>().Count(ship => ship.Object.InUse), Is.EqualTo(1));

        // Leaving for the home screen starts the price over: the next click costs one step again,
        // not three.
        Lobby.SelectScreen(LobbyScreen.Home);
        Until(() => Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home });
        var again = Profile.hardCash;
        Search();
        Click("refreshButton");
        Assert.That(again - Profile.hardCash, Is.EqualTo(step));
    }

    /// <summary>Only the rules service knows: a chest won in the last battle is gone, and some time later there is a new one.</summary>
    [TestCase(1, 0, true)]
    [TestCase(0, 0, false)]
    [TestCase(0, 3, true)]
    public void Before_a_battle_victories_are_counted_only_for_a_chest_that_can_be_won(int chests, int hoursAgo, bool isShown)
    {
        // The profile starts with the opposite of the record, 0 for 1 and 1 for 0, so the right
        // answer can only come from the record. With no chest in the record, the time of the last
        // one decides: added just now, the row stays hidden; added three hours ago, it is shown.
        Profile.skirmishStreakChestAvailableCount = 1 - chests;
        (Record.skirmishStreakChestAvailableCount, Record.skirmishStreakChestAddedLastTime) =
            (chests, Utils.GetCurrentTime() - Utils.GetTime(TimeSpan.FromHours(hoursAgo)));
        Lobby.OpenSkirmish();
        Until(() => Dialogs.CurrentDialog is SkirmishDialog { IsOpened: true });
        Wait();
        Assert.That(World.Root.Find<SkirmishStreakPanel>()!.longStreakRow.Active, Is.EqualTo(isShown));
    }

    [Test]
    public void Even_the_largest_interface_leaves_room_for_the_largest_ship()
    {
        // Share of the screen's width, counted from the left, that the ratings may cover.
        const float Bow = 0.3f;
        World.Ui.Size = SettingsData.LargestInterface;
        Search();
        var ratings = World.Root.Find<FindEnemyScreen>()!.enemyRatingContainer;
        // The corner is converted by the surface that holds it, so that it can be divided by the
        // screen's width. On a screen 1000 wide it has to lie left of 300.
        var right = ratings.FindAbove<Surface>()!.ToScreen(ratings.Rect!.Corners.BottomRight).X;
        Assert.That(right / World.Ui.Screen.X, Is.LessThan(Bow));
    }

    [Test]
    public void Who_turns_away_gives_up_his_victories_in_a_row()
    {
        // Victories in a row are what makes the screen ask before it is left; at zero, further
        // down, it does not.
        Profile.skirmishStreakRewardCounter = Record.skirmishStreakRewardCounter = 2;
        Search();
        Click("leaveButton");
        Assert.That((Question.IsOpened, Lobby.CurrentScreen), Is.EqualTo((true, LobbyScreen.FindEnemy)));
        GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
        Assert.That((Question.IsOpened, Lobby.CurrentScreen), Is.EqualTo((false, LobbyScreen.FindEnemy)));
        // The first press of the back key only closed the question. This one asks it again, so
        // that it can be confirmed.
        GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
        Question.OnContextButtonPressed();
        Until(() => Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home });
        Search();
        Assert.That((Question.IsOpened, Profile.skirmishStreakRewardCounter, Record.skirmishStreakRewardCounter), Is.EqualTo((false, 0, 0)));
        // With the counter at zero the same button leads home without a question.
        Click("leaveButton");
        Until(() => Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home });
    }

    [Test]
    public void The_time_until_a_chest_runs_out_by_itself()
    {
        var now = Utils.GetCurrentTime();
        Record.skirmishWinsChestAvailableCount = Record.skirmishStreakChestAvailableCount = 0;
        // Dates the last chest so that the next one is due 100 seconds from now, and the streak
        // chest below 300 seconds from now.
        Record.skirmishWinsChestAddedLastTime = now + 100 - (long)GameParameters.SkirmishWinsChestTime.TotalSeconds;
        Record.skirmishStreakChestAddedLastTime = now + 300 - (long)GameParameters.SkirmishStreakChestTime.TotalSeconds;
        var screen = Search();
        Assert.That(Waiting(), Is.EqualTo((true, true)));
        // Moves the clock instead of waiting. One second past the first date only the wins chest
        // is due; at 301 both are.
        Utils.UpdateTimeDiff(now + 101);
        Wait();
        Assert.That(Waiting(), Is.EqualTo((false, true)));
        Utils.UpdateTimeDiff(now + 301);
        Wait();
        Assert.That(Waiting(), Is.EqualTo((false, false)));
        // The record began with zero chests of both kinds, so these counts can only come from the
        // timers running out.
        Assert.That((Profile.skirmishWinsChestAvailableCount, Profile.skirmishStreakChestAvailableCount), Is.EqualTo((1, 1)));

        (bool Wins, bool Streak) Waiting() => (screen.shortStreak.timer.InUse, screen.longStreak.timer.InUse);
    }

    [Test]
    public void A_booster_is_spent_when_the_battle_begins()
    {
        var id = BoosterTemplateList.Iterator.First().id;
        Profile.boosters = [new(id, 2)];
        Record.boosters = [new() { templateId = id, count = 2 }];
        Profile.activeBooster = Record.activeBoosterId = id;
        var search = Search();
        // Searching alone costs nothing: both pieces are still there until the battle is started.
        Assert.That((search.boosterContainer.InUse, Record.boosters[0].count), Is.EqualTo((true, 2)));
        search.OnStartBattleClick();
        Settle();
        Assert.That((Profile.boosters[0].count, Record.boosters[0].count, UserProfile.enabledBooster), Is.EqualTo((1, 1, id)));
    }

    /// <summary>
    /// Looked up on each use. The window has to be found even while it is closed, since tests read
    /// IsOpened as false.
    /// </summary>
    ModalWindow Question => World.Root.Find<ModalWindow>()!;

    FindEnemyScreen Search()
    {
        var screen = Open<FindEnemyScreen>(() => Lobby.OpenFindEnemy(), LobbyScreen.FindEnemy);
        Until(() => screen.ShipOnScreen);
        return screen;
    }
}

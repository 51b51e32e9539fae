/*
 * Sends requests to the rules service with small tables of its own and a clock moved through
 * August 2026, one event a week. Player is the profile kept by the service and
 * UserProfile.Instance the one of the client; AssertBothAgree compares them. Requests through
 * ServerConnection are answered only once Settle has run, whereas Join and the claims go straight
 * to Rules and leave the client's profile untouched. A test logs in, sets the day, asks for the
 * events or joins a side, and then looks at what the service has stored.
 */
namespace Brinewake.Game.Tests.ShortEvents;

/// <summary>Events in the rules service: participation, points, milestones, and the sides of the race.</summary>
public class EventOperationTests : OperationTest
{
    /// <summary>
    /// The milestones of the fog lie 100 points apart, and their rewards are found by tag,
    /// "short_event_reward_weather_1" to "_4", so the road ends at 400. A victory brings 140
    /// points, enough to cross two milestones at once. Events end at 23:00 and the next begins at
    /// midnight, which leaves an hour without any. The three races differ only in their percentages
    /// and in who wins.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("ShipRandomGen/BuildsRatio",
            """{"id": "all", "crew_ideal": "40", "crew_dispersion": "0", "cannons_ideal": "40", "cannons_dispersion": "0"}"""),
        ("LootBoxTemplateList", """{"id": "chest", "rarity": "common", "name": "c", "icon": "c", "reward": "in_chest"}"""),
        ("RewardTemplateList", """
            {"id": "r1", "tag": "start_equipment", "type": "ship", "value": "sloop"},
            {"id": "r2", "tag": "win", "type": "short_event_points", "count": "140"},
            {"id": "r3", "tag": "lose", "type": "soft", "count": "1"},
            {"id": "r4", "tag": "short_event_reward_weather_1", "type": "soft", "count": "10"},
            {"id": "r5", "tag": "short_event_reward_weather_2", "type": "soft", "count": "100"},
            {"id": "r6", "tag": "short_event_reward_weather_3", "type": "lootbox", "value": "chest"},
            {"id": "r7", "tag": "short_event_reward_weather_4", "type": "soft", "count": "5"},
            {"id": "r8", "tag": "in_chest", "type": "soft", "count": "1000"},
            {"id": "r9", "tag": "won_race", "type": "hard", "count": "20"},
            {"id": "r10", "tag": "lost_race", "type": "hard", "count": "8"}
            """),
        ("ShortEvents", """
            {"id": "fog", "win_reward_tag": "win", "lose_reward_tag": "lose", "milestones": {"reward_tag_prefix": "weather", "reward_points_step": 100}},
            {"id": "factions_pets"}, {"id": "factions_hats"}, {"id": "factions_ties"}
            """),
        ("ShortEventsSchedule", """
            {"id": "fog_1", "event": "fog", "begin": "2026-08-03T00:00:00", "end": "2026-08-09T23:00:00"},
            {"id": "pets_1", "event": "factions_pets", "begin": "2026-08-10T00:00:00", "end": "2026-08-16T23:00:00"},
            {"id": "hats_1", "event": "factions_hats", "begin": "2026-08-17T00:00:00", "end": "2026-08-23T23:00:00"},
            {"id": "ties_1", "event": "factions_ties", "begin": "2026-08-24T00:00:00", "end": "2026-08-30T23:00:00"}
            """),
        ("FactionEventsSettingsList", """
            {"id": "factions_pets", "factions": ["cats", "dogs", "parrots"], "percentage": [60, 30], "win_reward_tag": "won_race", "lose_reward_tag": "lost_race"},
            {"id": "factions_hats", "factions": ["cats", "dogs", "parrots"], "percentage": [40, 51], "win_reward_tag": "won_race", "lose_reward_tag": "lost_race"},
            {"id": "factions_ties", "factions": ["cats", "dogs", "parrots"], "percentage": [], "win_reward_tag": "won_race", "lose_reward_tag": "lost_race"}
            """),
    ];

    /// <summary>
    /// Noon is the default because it lies well inside an event on any scheduled day. The 31st
    /// comes after the last of them.
    /// </summary>
    static void Today(int day, int hour = 12) => Utils.UpdateTimeDiff(Utils.GetTime(new DateTime(2026, 8, day, hour, 0, 0)));

    /// <summary>
    /// Does the client's part as well: the ids in the answer become its current events, and only
    /// then can the two profiles be compared. The array is filled by the callback, so it must not
    /// be read before Settle.
    /// </summary>
    string[] AskForEvents()
    {
        string[] active = [];
        ServerConnection.GetActiveShortEvents(answer => active = answer);
        Settle();
        UserProfile.CurrentShortEvents = [.. active.Select(ShortEventsScheduleTemplateList.Get)];
        AssertBothAgree();
        return active;
    }

    /// <summary>
    /// Plays a battle of the fog event from start to end as the client would, without the battle
    /// itself. The callback runs between the two requests, where a test can let time pass.
    /// </summary>
    void Fight(bool isVictory, Action? meanwhile = null)
    {
        (UserProfile.currentBattleShortEventId, UserProfile.currentBattleType) = ("fog_1", BattleType.ShortEvent);
        ServerConnection.ShortEventStartBattle(_ => { });
        Settle();
        // The start of the battle changes the ship's repair time on both sides, and they must
        // arrive at the same value.
        Assert.That(Player.ships[0].repairTime, Is.EqualTo(UserProfile.Instance.ships[0].repairTime));
        meanwhile?.Invoke();
        Reward? reward = null;
        var player = UserProfile.Instance;
        ServerConnection.CurrentBattleEnded(isVictory, new() { shipLogs = [BattleLog.Of(new Ship(player.GetCurrentShip()!, false, player))] },
            granted => reward = granted);
        Settle();
        // The service has already credited its own profile. The client must add both the reward of
        // the battle and that of the milestones, or the next comparison of the profiles would
        // fail. Both are known only after Settle.
        UserProfile.AddReward(reward, false);
        UserProfile.AddReward(UserProfile.ShortEventMilestonesReward, false);
    }

    /// <summary>
    /// The event ends on the 9th at 23:00, and that hour no longer belongs to it: at 22 the 70
    /// points are kept, at 23 the record is gone. At midnight the next event starts with a record
    /// of its own at 0.
    /// </summary>
    [TestCase(9, 22, ExpectedResult = "fog_1: 70")]
    [TestCase(9, 23, ExpectedResult = "")]
    [TestCase(10, 0, ExpectedResult = "pets_1: 0")]
    public string Points_go_with_their_event(int day, int hour)
    {
        LogIn(player => player.activeShortEventsData = [new("fog_1") { points = 70 }]);
        Today(day, hour);
        AskForEvents();
        return string.Join(", ", Player.activeShortEventsData!.Select(record => $"{record.eventRecordTemplateId}: {record.points}"));
    }

    /// <summary>
    /// In the first case 180 + 140 = 320 crosses 200 and 300, which pays 100 coins and the 1000
    /// from the chest. From 10 the player reaches 150 and gets the 10 coins of the first milestone.
    /// From 330 he would reach 470 but stops at 400, for 5 coins. A defeat brings no points, only
    /// its own coin.
    /// </summary>
    [TestCase(180, true, ExpectedResult = "320 points, 1100 coins", Description = "the second milestone, and what lies in the chest of the third")]
    [TestCase(10, true, ExpectedResult = "150 points, 10 coins")]
    [TestCase(330, true, ExpectedResult = "400 points, 5 coins", Description = "the road ends there")]
    [TestCase(180, false, ExpectedResult = "180 points, 1 coins")]
    public string A_battle_moves_the_player_along_the_road(int points, bool isVictory)
    {
        LogIn(player => player.activeShortEventsData = [new("fog_1") { points = points }]);
        Today(5);
        AskForEvents();
        var coins = Player.softCash;
        Fight(isVictory);
        AssertBothAgree();
        // After a victory the ship is ready at once, and only after a defeat does she need
        // repairs.
        Assert.That(Player.ships[0].repairTime == 0, Is.EqualTo(isVictory));
        return $"{Player.activeShortEventsData![0].points} points, {Player.softCash - coins} coins";
    }

    /// <summary>
    /// The battle starts an hour before the fog event ends and finishes during the next one. Its
    /// 140 points still cross the first milestone and pay 10 coins, whether or not the service was
    /// asked for the events in between.
    /// </summary>
    [Test]
    public void A_battle_that_outlasts_its_event_pays([Values] bool areEventsAskedFor)
    {
        LogIn();
        Today(9, 22);
        AskForEvents();
        var coins = Player.softCash;
        Fight(true, () =>
        {
            Today(10);
            if (areEventsAskedFor) ServerConnection.GetActiveShortEvents(_ => { });
            Settle();
        });
        // When the events were asked for during the battle, the client ignored the answer, so the
        // profiles can be compared only after AskForEvents has caught up. The tuple below is
        // evaluated from left to right: coins first, then that request, then the points of the new
        // event.
        if (!areEventsAskedFor) AssertBothAgree();
        Assert.That((Player.softCash - coins, AskForEvents(), Player.activeShortEventsData!.Single().points),
            Is.EqualTo((10, new[] { "pets_1" }, 0)));
    }

    /// <summary>
    /// On the 5th no race is running, so the choice is refused and nothing is stored. On the 12th
    /// the first choice stands and the second is refused. A new race on the 18th replaces the old
    /// choice.
    /// </summary>
    [Test]
    public void A_side_is_chosen_once()
    {
        LogIn();
        Today(5);
        Assert.That((Join("cats"), Player.factionData), Is.EqualTo(("Faction event is not started.", (ServerFactionData?)null)));
        Today(12);
        Assert.That((Join("cats"), Join("dogs"), Player.factionData!.selectedFactionId),
            Is.EqualTo(((string?)null, "User already selected faction.", "cats")));
        Today(18);
        Assert.That((Join("dogs"), Player.factionData.selectedFactionId, Player.factionData.factionEventId),
            Is.EqualTo(((string?)null, "dogs", "hats_1")));
    }

    [TestCase(16, 22, ExpectedResult = false)]
    [TestCase(16, 23, ExpectedResult = true)]
    public bool A_race_ends_while_the_game_runs(int day, int hour)
    {
        LogIn();
        Today(12);
        Join("cats");
        // Join bypasses the client, so its choice is copied here by hand. Otherwise the comparison
        // in AskForEvents would find a difference.
        UserProfile.Instance.factionData = Player.factionData!.ToClientData();
        Today(day, hour);
        AskForEvents();
        return Player.factionData!.isEnded;
    }

    /// <summary>
    /// Returns null when the side was accepted and the service's message when it was refused. A
    /// refusal is an ordinary answer with status zero.
    /// </summary>
    string? Join(string faction)
    {
        var answer = Rules.ProcessRequest(new FactionSelectRequest(faction)).Result;
        Assert.That(answer.status, Is.Zero, "anything else would start the client anew");
        return answer.error;
    }

    /// <summary>
    /// The amounts are 20 gems for the winning side and 8 for the others, counted over three
    /// claims, so a second payment would show as 40 or 16. Who never joined gets nothing.
    /// </summary>
    [TestCase(12, "cats", ExpectedResult = "False 8")]
    [TestCase(12, "parrots", ExpectedResult = "True 20")]
    [TestCase(18, "cats", ExpectedResult = "True 20")]
    [TestCase(18, "dogs", ExpectedResult = "False 8")]
    [TestCase(26, "dogs", ExpectedResult = "True 20", Description = "nobody loses a tie")]
    [TestCase(12, null, ExpectedResult = "False 0")]
    public string The_race_pays_once(int day, string? faction)
    {
        LogIn();
        Today(day);
        if (faction != null) Join(faction);
        Today(31);
        var gems = Player.hardCash;
        // ToArray carries out the three claims here, before the balance is read. Left lazy, they
        // would run only when the first answer is looked at.
        var answers = Enumerable.Range(0, 3)
            .Select(_ => (FactionClaimRewardResponse)Rules.ProcessRequest(new FactionClaimRewardRequest()).Result).ToArray();
        return $"{answers[0].isWinner} {Player.hardCash - gems}";
    }
}

/*
 * Checks the server's rules for season passes on small tables, without any screen: what an ended
 * season hands over, when a pass is replaced, and what collecting a milestone pays. Most tests
 * build a ServerSimulator, let InitProfile create the profile, change its pass, and call
 * InitBattlePass or InitProfile again to make the simulator judge the pass by the current date.
 * The others call the reward count or the collect request directly.
 */
namespace Brinewake.Game.Tests.BattlePass;

public class SeasonOperationTests : ProfileTest
{
    /// <summary>
    /// The free coins are 1, 10 and 100, so a sum shows which milestones paid and how often: 301 is
    /// milestone 0 once and milestone 2 three times. In spring, level 1 has 0 free repeats and adds
    /// no 10, while -1 at level 2 lets it pay again for every further 100 points.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("BattlePassTemplateList", """
            {"id": "spring", "points_per_milestone": 100, "milestones": 3, "start_date": "01.03", "end_date": "31.05", "reward_tag_prefix": "spring_",
             "additional_milestones_data": [{"level": 1, "repeats_free": 0, "repeats_premium": 1}, {"level": 2, "repeats_free": -1, "repeats_premium": 1}]},
            {"id": "summer", "points_per_milestone": 100, "milestones": 3, "start_date": "01.06", "end_date": "31.08", "reward_tag_prefix": "summer_"}
            """),
        ("RewardTemplateList", """
            {"id": "s", "tag": "start_equipment", "type": "ship", "value": "sloop"},
            {"id": "m0", "tag": "spring_milestone0_free", "type": "soft", "count": "1"},
            {"id": "m1", "tag": "spring_milestone1_free", "type": "soft", "count": "10"},
            {"id": "m2", "tag": "spring_milestone2_free", "type": "soft", "count": "100"},
            {"id": "p1", "tag": "spring_milestone1_premium", "type": "hard", "count": "5"}
            """),
    ];

    /// <summary>The spring pass with 450 points, on the first day of summer.</summary>
    static ServerSimulator EndOfSpring(bool isPremium)
    {
        string? document = null;
        var rules = new ServerSimulator((text, _) => document = text);
        // InitProfile has to come first, as it creates the profile whose pass is replaced here.
        // InitBattlePass then finds spring over, stores its unclaimed rewards and starts summer.
        rules.InitProfile(null);
        rules.userData.profile.battlePass = new("spring") { points = 450, purchased = isPremium };
        rules.InitBattlePass();
        return rules;
    }

    [TestCase(false, "true", ExpectedResult = "301/0", Description = "milestone 2 pays for each 100 points from 200 on")]
    [TestCase(false, "false", ExpectedResult = "1/0")]
    [TestCase(true, "false", ExpectedResult = "1/5")]
    public string What_was_earned_is_not_lost(bool isPremium, string infinity)
    {
        // Must precede EndOfSpring, which performs the handover. With the endless rewards switched
        // off milestone 2 is left out, so 1 coin remains; the ticket adds 5 gems from premium
        // level 1.
        Set(("grab_regular_rewards_for_previous_battle_pass", "true"), ("grab_infinity_rewards_for_previous_battle_pass", infinity));
        var profile = EndOfSpring(isPremium).userData.profile;
        Assert.That(profile.battlePass!.id, Is.EqualTo("summer"));
        return $"{profile.previousBattlePassReward!.softCash}/{profile.previousBattlePassReward.hardCash}";
    }

    [Test]
    public void A_step_collected_when_it_paid_once_goes_on_if_it_now_pays_endlessly()
    {
        string? document = null;
        var rules = new ServerSimulator((text, _) => document = text);
        rules.InitProfile(null);
        rules.userData.profile.battlePass = new("spring") { points = 450 };
        // 450 points reach milestone 2 at 200, 300 and 400. One of these was collected, so two
        // remain and pay 200, although the stored record still says maxCount 1. The coin of
        // milestone 0 is not in this sum.
        rules.userData.profile.battlePass.collectedRewardCounts!.Add(new() { level = 2, count = 1, maxCount = 1 });
        rules.InitBattlePass();
        Assert.That(rules.userData.profile.previousBattlePassReward!.softCash, Is.EqualTo(200));
    }

    [TestCase(1, ExpectedResult = "summer 250")]
    [TestCase(366, ExpectedResult = "summer 0", Description = "the summer of another year")]
    public string A_season_goes_on_until_it_ends(int daysAway)
    {
        string? document = null;
        var rules = new ServerSimulator((text, _) => document = text);
        rules.InitProfile(null);
        rules.userData.profile.battlePass!.points = 250;
        // Saving passes the text to the callback, which fills document; only after that can the
        // second InitProfile read the profile back under the moved clock.
        rules.SaveAllData();
        Utils.UpdateTimeDiff(Utils.GetCurrentTime() + daysAway * Utils.SECONDS_IN_DAY);
        rules.InitProfile(document);
        return $"{rules.userData.profile.battlePass!.id} {rules.userData.profile.battlePass.points}";
    }

    [TestCase(0, ExpectedResult = 2)]
    [TestCase(1, ExpectedResult = 1)]
    public int Client_and_service_count_alike(int limit)
    {
        var server = new ServerBattlePassData("summer") { points = 250 };
        // Level 1 is reached at 100 and again at 200, so 250 points count twice. A stored maxCount
        // of 0 sets no limit here, whereas 1 cuts the count to one.
        server.collectedRewardCounts!.Add(new() { level = 1, maxCount = limit });
        var client = ServerDataConverter.ConvertBattlePass(server)!;
        Assert.That(client.CalculateRewardCount(1, false), Is.EqualTo(server.CalculateRewardCount(1, false)));
        return server.CalculateRewardCount(1, false);
    }

    [TestCase(2, false, ExpectedResult = "300/0 x3, User have not enough points to earn BattlePass 2 milestone reward with tag spring_milestone2_free")]
    [TestCase(0, false, ExpectedResult = "1/0 x1, Attempt to collect an already received reward")]
    [TestCase(1, true, ExpectedResult = "0/5 x1, Attempt to collect an already received reward")]
    public string A_milestone_pays_what_it_owes(int level, bool isPremium)
    {
        var container = new SimulatorProfileContainer { profile = { battlePass = new("spring") { points = 450 } } };
        var request = new BattlePassCollectRewardRequest(level, isPremium);
        var answer = (BattlePassCollectRewardResponse)request.Execute(container);
        // The balances started empty, so they must equal the answer. This has to be checked before
        // the return line, which executes the same request a second time to get its error.
        Assert.That((container.profile.softCash, container.profile.hardCash), Is.EqualTo((answer.reward!.softCash, answer.reward.hardCash)));
        // The error depends on the kind of step: an endless one lacks points for the next payment,
        // one that pays once reports that it was already received.
        return $"{answer.reward.softCash}/{answer.reward.hardCash} x{answer.count}, {request.Execute(container).error}";
    }
}

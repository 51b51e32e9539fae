/*
 * Plays through a season with the game's own tables and checks that client and simulated server
 * end with the same money. Begin unlocks the pass on both sides, buys the ticket if wanted and
 * hands out points through Earn. The tests then collect step by step or let the season run out,
 * and AssertBothAgree compares the balances.
 */
namespace Brinewake.Game.Tests.BattlePass;

/// <summary>The real seasons of the game.</summary>
public class WholeSeasonTests : CareerTest
{
    static ServerProfileData Record => ServerConnection.Instance.simulator.userData.profile;
    static ProfileData Player => UserProfile.Instance;
    static BattlePassData Pass => Player.battlePass!;
    static BattlePassTemplate Season => BattlePassTemplateList.Get(Pass.id);

    void Begin(bool hasTicket, int points = 0)
    {
        Record.level = Player.level = FunctionRestrictionsTemplateList.Get(Functions.BattlePass).levelRequired;
        if (hasTicket) ServerConnection.PurchaseBattlePassPremium(null);
        Settle();
        Earn(points);
    }

    /// <summary>
    /// Adds the points to both sides separately, because neither change here informs the other.
    /// </summary>
    static void Earn(int points)
    {
        Record.battlePass!.points += points;
        UserProfile.ModifyBattlePassPoints(points, false);
    }

    static void AssertBothAgree() =>
        Assert.That((Player.softCash, Player.hardCash, Player.captainMedals), Is.EqualTo((Record.softCash, Record.hardCash, Record.captainMedals)));

    [TestCase(false, ExpectedResult = 30)]
    [TestCase(true, ExpectedResult = 60)]
    public int Every_step_pays_once_when_it_is_reached(bool hasTicket)
    {
        Begin(hasTicket);
        var collected = 0;
        for (var level = 0; level < Season.milestones; level++)
        {
            foreach (var isPremium in hasTicket ? new[] { false, true } : [false])
            {
                // Level n is due at n * pointsPerMilestone, so level 0 can be collected with no
                // points. Points for the next level are added only after this one is empty.
                Assert.That(Pass.CalculateRewardCount(level, isPremium), Is.EqualTo(1));
                ServerConnection.CollectBattlePassReward(level, isPremium, reward =>
                {
                    UserProfile.AddReward(reward, false);
                    // Answers without content are not counted, so the expected 30 per row are real
                    // rewards.
                    if (reward!.ThereAreRewards()) collected++;
                });
                Settle();
            }
            Assert.That(Pass.IsAnyRewardAvailable(), Is.False);
            Earn(Season.pointsPerMilestone);
        }
        AssertBothAgree();
        return collected;
    }

    [TestCase(false)]
    [TestCase(true)]
    public void The_next_season_hands_over_what_was_left(bool hasTicket)
    {
        Begin(hasTicket, points: 4 * Season.pointsPerMilestone);
        var ended = Pass.id;
        // Two seconds past the end of the season, so that the next request replaces the pass.
        Utils.UpdateTimeDiff(Utils.GetTime(Utils.ModifyEndDateForBattlePass(Season.endDate)) + 2);
        ServerConnection.GetBattlePass(() => { });
        Settle();
        var left = Player.previousBattlePassReward!;
        Assert.That((Pass.id == ended, Pass.points, Pass.purchased, left.softCash > 0, left.hardCash),
            Is.EqualTo((false, 0, false, true, hasTicket ? 14 : 4)));
        UserProfile.AddReward(left, false);
        // The client adds the leftover once, but the server is asked twice. If it paid both times,
        // the balances would differ.
        ServerConnection.GetPreviousBattlePassReward();
        ServerConnection.GetPreviousBattlePassReward();
        Settle();
        AssertBothAgree();
    }
}

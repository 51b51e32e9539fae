/*
 * Compares what the stored profile has lost after a battle was left in different ways. Each test
 * prepares a player with BecomeACaptain, starts a battle with Fight, ends it early and then reads
 * the losses with Lost. Stopping and starting the game again shows what really reached the store.
 */
namespace Brinewake.Game.Tests.Saving;

/// <summary>The player leaves a running battle: by giving up, by closing the game, or because it crashes.</summary>
public class LeftBattleTests : PlayedBattleTest
{
    /// <summary>What a battle can cost, as far as it is lost.</summary>
    string Lost()
    {
        // Reads the stored profile, not the one in the running game. The names are joined in the
        // order of the list, so the costs in the test cases must keep that order.
        var (now, was) = (game.Stored.profile, Record.activeShip!);
        return string.Join(", ", new[]
        {
            ("rating", now.skirmishRating < 500), ("streak", now.skirmishStreakRewardCounter == 0), ("repairs", now.GetShip(was)!.repairTime > 0),
            ("booster", now.boosters.Length == 0 || now.activeBoosterId != Fog), ("amulets", now.amuletsStorage.equippedAmuletsDefault.Count == 0),
            ("armada", now.armada.rating < 500 && now.armadaAvailableFights == 2), ("raid amulets", now.amuletsStorage.equippedAmuletsRaid.Count == 0),
            ("lead", now.raidData?.currentEnemyState != null),
        }.Where(possession => possession.Item2).Select(possession => possession.Item1));
    }

    [TestCase(BattleType.Skirmish, "rating, streak, repairs, booster, amulets")]
    [TestCase(BattleType.Campaign, "repairs, amulets")]
    [TestCase(BattleType.ShortEvent, "repairs, amulets")]
    [TestCase(BattleType.Armada, "amulets, armada")]
    [TestCase(BattleType.Raid, "raid amulets, lead")]
    public void Closing_costs_as_much_as_giving_up_but_a_crash_costs_nothing(BattleType type, string costs)
    {
        BecomeACaptain(type);
        Fight(type);
        game.Stop(crashes: true);
        Start();
        Assert.That(Lost(), Is.Empty, "after a crash");
        // Works with the same player, as the crash has cost him nothing.
        Fight(type);
        // Pausing first must not help.
        BattleUI.Instance.PauseGame(true);
        game.Stop();
        Start();
        Assert.That(Lost(), Is.EqualTo(costs), "after closing");

        game.Dispose();
        // Closing has already cost this player something, so giving up needs a new game and a new
        // player for a fair comparison.
        game = new();
        BecomeACaptain(type);
        Fight(type);
        BattleUI.Instance.OnSurrenderButtonClick();
        game.Pass(1);
        Assert.That(Lost(), Is.EqualTo(costs), "after giving up");
    }

    /// <summary>The tutorial's battles cannot be given up either.</summary>
    [Test]
    public void Closing_during_the_tutorial_costs_nothing()
    {
        BecomeACaptain(BattleType.Skirmish);
        Fight(BattleType.Skirmish);
        // Set only once the battle is running, so the index at the moment of closing decides, not
        // the one at its start.
        Player.tutorialSequenceIndex = 0;
        game.Stop();
        Start();
        Assert.That(Lost(), Is.Empty);
    }
}

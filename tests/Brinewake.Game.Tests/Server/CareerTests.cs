/*
 * Plays sixty skirmishes and one purchase through ServerConnection, answered by the simulator in
 * the same process. LogIn gives each test its own save folder, then loads the tables, then makes a
 * profile from them. Settle runs frames until no request is pending, so what a callback or request
 * changes may only be read after it.
 */
namespace Brinewake.Game.Tests.Server;

/// <summary>A player's first weeks with the tables that the game is played with: no answer may be a refusal, or the game would start anew.</summary>
public class CareerTests : GameTest
{
    TemporaryFolder folder = null!;

    [SetUp]
    public void LogIn()
    {
        folder = new TemporaryFolder();
        Device.Current.SavedFolder = folder.Path;
        GameDataLoader.Instance.CheckDataIsLoaded();
        Utils.UpdateTimeDiff(0);
        UserProfile.SetProfile(ServerDataConverter.ConvertUserProfile(ServerConnection.Instance.simulator.InitProfile(null)));
        Settle();
    }

    [TearDown] public void LeaveNothing() => folder.Dispose();

    void Settle()
    {
        while (ServerConnection.IsBusy) Game.Frames(1);
    }

    void Fight(bool isVictory)
    {
        // Both requests have to settle before battleParameters is read, because the enemy is taken
        // from there.
        ServerConnection.PrepareSkirmishBattle(0, false, null);
        ServerConnection.StartSkirmishBattle(null);
        Settle();
        var (player, enemy) = (UserProfile.Instance, UserProfile.battleParameters!.enemyProfile);
        Reward? reward = null;
        ServerConnection.CurrentBattleEnded(isVictory, new()
        {
            gameEndType = "sailors_destroyed",
            shipLogs = [new(new Ship(player.GetCurrentShip()!, false, player)), new(new Ship(enemy.GetCurrentShip()!, true, enemy))],
        }, granted => reward = granted);
        Settle();
        // The reward comes through the callback, so without the Settle above this would still pass
        // null.
        UserProfile.AddReward(reward, false);
    }

    [Test]
    public void HeFightsHisWayUpAndBuysShips()
    {
        var (profile, ratings) = (UserProfile.Instance, new List<int>());
        for (var battle = 0; battle < 60; battle++)
        {
            // Battles 0, 1 and 2 are won and 3 is lost, and so on: 45 victories and 15 defeats.
            Fight(battle % 4 != 3);
            ratings.Add(profile.skirmishRating);
        }
        Assert.Multiple(() =>
        {
            Assert.That(profile.IsPredefinedEnemiesCompleted());
            Assert.That(profile.skirmishRating, Is.GreaterThan(ratings[30]));
            Assert.That(ServerConnection.Instance.simulator.userData.leagueData, Is.Not.Null);
        });
        // Last goes by table order, so this is the last affordable ship and not necessarily the
        // dearest.
        var ship = ShipTemplateList.Iterator.Last(ship => ship.IsAvailableForUser(profile.level) && ship.costUnlockHard == 0 && ship.costPurchaseSoft <= profile.softCash);
        UserProfile.ChargeSoftCash(ship.costPurchaseSoft, "");
        ServerConnection.BuyShip(ship.id, 0, null);
        Settle();
        Assert.That((profile.GetCurrentShip()!.templateId, profile.GetCurrentShip()!.IsReadyForBattle()), Is.EqualTo((ship.id, true)));
    }
}

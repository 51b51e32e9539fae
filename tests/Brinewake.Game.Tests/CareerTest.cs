/*
 * Logs a new player in against the simulated server and lets tests play through battles by their
 * results alone. Saved data goes to a temporary folder, chosen before the profile is made and
 * deleted after the test. Requests are answered only while frames pass, so Settle has to follow
 * them before their results are read.
 */
namespace Brinewake.Game.Tests;

/// <summary>A new player with the game's real tables.</summary>
public abstract class CareerTest : GameTest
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

    protected void Settle()
    {
        while (ServerConnection.IsBusy) Game.Frames(1);
    }

    protected void Fight(bool isVictory)
    {
        ServerConnection.PrepareSkirmishBattle(0, false, null);
        ServerConnection.StartSkirmishBattle(null);
        // Until the server has answered, battleParameters does not hold the enemy of this battle.
        Settle();
        var (player, enemy) = (UserProfile.Instance, UserProfile.battleParameters!.enemyProfile);
        Reward? reward = null;
        // No shot is fired: the logs are made from new ships of both sides, and isVictory alone
        // decides the result.
        ServerConnection.CurrentBattleEnded(isVictory, new()
        {
            gameEndType = "sailors_destroyed",
            shipLogs = [BattleLog.Of(new Ship(player.GetCurrentShip()!, false, player)),
                BattleLog.Of(new Ship(enemy.GetCurrentShip()!, true, enemy))],
        }, granted => reward = granted);
        Settle();
        // The callback fills in the reward during Settle, so it can be added only now.
        UserProfile.AddReward(reward, false);
    }
}

namespace Brinewake.Server;

public sealed partial class ServerConnection
{
    /// <summary>Reports a battle; its reward arrives through the callback.</summary>
    public static void CurrentBattleEnded(bool isVictory, BattleStatisticsData statistics, Action<Reward?> callback)
    {
        UserProfile.isWinLastBattle = isVictory;
        World.Current.AfterTick(() => callback(new Reward()));
    }
}

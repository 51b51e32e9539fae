namespace Brinewake.Core.Raids;

/// <summary>One run through a raid: ships carry their damage from fight to fight.</summary>
public sealed class RaidData
{
    public string raidRecordId = "";
    public int raidLevel = 1;
    public bool isCleared, isRewardClaimed, isStarted;
    public List<RaidShipData> playerShips = [];
    /// <summary>Also the place of the enemy under attack.</summary>
    public int enemyDefeatedCount;
    public RaidShipData? currentEnemyState;
    public List<string> mercenaries = [];

    public void Clear()
    {
        isCleared = isRewardClaimed = isStarted = false;
        playerShips = [];
        mercenaries = [];
        (enemyDefeatedCount, currentEnemyState) = (0, null);
    }

    public ServerRaidData ToServerData() => new()
    {
        raidRecordId = raidRecordId,
        raidLevel = raidLevel,
        isCleared = isCleared,
        isStarted = isStarted,
        isRewardClaimed = isRewardClaimed,
        enemyDefeatedCount = enemyDefeatedCount,
        mercenaries = [.. mercenaries],
        playerShips = playerShips.ConvertAll(ship => ship.ToServerData()),
        currentEnemyState = currentEnemyState?.ToServerData(),
    };

    /// <summary>
    /// The event may end, and the player press, while the answer is still on its way: all claims go through here, and only the first is sent.
    /// </summary>
    /// <returns>Whether a reward will come. It may be empty.</returns>
    public bool TryClaimReward(bool isManual, Action<Reward> onPaid)
    {
        if (!isStarted || isRewardClaimed) return false;
        isRewardClaimed = true;
        AnalyticsUtils.SendEndRaidEvent(this, isManual);
        ServerConnection.ClaimRaidReward(onPaid);
        return true;
    }
}

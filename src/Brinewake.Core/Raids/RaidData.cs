namespace Brinewake.Core.Raids;

/// <summary>One run through a raid. Ships carry their damage from battle to battle.</summary>
public sealed class RaidData
{
    public string raidRecordId = "";
    public int raidLevel = 1;
    public bool isCleared, isRewardClaimed, isStarted;
    public List<RaidShipData> playerShips = [];
    /// <summary>Also the index of the current enemy.</summary>
    public int enemyDefeatedCount;
    public RaidShipData? currentEnemyState;
    public List<string> mercenaries = [];

    public bool IsRaidStarted => isStarted && ServerRaidData.ActiveRaidId == raidRecordId;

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
    /// Claims the reward. The event may end while a claim by the player is still waiting for its answer, so only the first claim is sent.
    /// </summary>
    /// <returns>Whether a reward will follow, which may be empty.</returns>
    public bool TryClaimReward(bool isManual, Action<Reward> onPaid)
    {
        if (!isStarted || isRewardClaimed) return false;
        isRewardClaimed = true;
        AnalyticsUtils.SendEndRaidEvent(this, isManual);
        ServerConnection.ClaimRaidReward(onPaid);
        return true;
    }
}

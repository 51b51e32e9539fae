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
}

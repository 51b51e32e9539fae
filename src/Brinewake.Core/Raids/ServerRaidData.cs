using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerRaidData
{
    [JsonProperty("raid_record_id")] public string? raidRecordId;
    [JsonProperty("raid_level")] public int raidLevel = 1;
    [JsonProperty("is_cleared")] public bool isCleared;
    [JsonProperty("is_started")] public bool isStarted;
    [JsonProperty("is_reward_claimed")] public bool isRewardClaimed;
    [JsonProperty("enemy_defeated_count")] public int enemyDefeatedCount;
    [JsonProperty("mercenaries")] public List<string> mercenaries = [];
    [JsonProperty("player_ships")] public List<ServerRaidShipData> playerShips = [];
    [JsonProperty("current_enemy")] public ServerRaidShipData? currentEnemyState;

    public bool IsRaidStarted => isStarted && ShortEventsScheduleTemplateList.GetFirstActiveEvent(EventType.Raid)?.id == raidRecordId;

    public ServerRaidShipData? GetPlayerShip(string uniqueId) => playerShips.Find(ship => ship.uniqueId == uniqueId);

    public void Clear()
    {
        isCleared = isRewardClaimed = false;
        enemyDefeatedCount = 0;
        currentEnemyState = null;
        playerShips = [];
        mercenaries = [];
    }

    public RaidData ToClientData() => new()
    {
        raidRecordId = raidRecordId ?? "",
        raidLevel = raidLevel,
        isCleared = isCleared,
        isStarted = isStarted,
        isRewardClaimed = isRewardClaimed,
        enemyDefeatedCount = enemyDefeatedCount,
        mercenaries = [.. mercenaries],
        playerShips = playerShips.ConvertAll(ship => ship.ToClientData()),
        currentEnemyState = currentEnemyState?.ToClientData(),
    };
}

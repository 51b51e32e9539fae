/*
 * Keeps a player's progress through one raid event: the fleet, the hired ids, the victories and
 * the state of an enemy not yet beaten. The hire and start requests call Enter first, which ties
 * the data to the active event and resets it if that has changed. Win and Lose then write the
 * outcome of each fight back by the ship's position in the fleet.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerRaidData
{
    [JsonProperty("raid_record_id")] public string? raidRecordId;
    /// <summary>
    /// Starts at 1 and is raised only by Enter; Clear leaves it alone, so it carries over between
    /// events.
    /// </summary>
    [JsonProperty("raid_level")] public int raidLevel = 1;
    [JsonProperty("is_cleared")] public bool isCleared;
    [JsonProperty("is_started")] public bool isStarted;
    [JsonProperty("is_reward_claimed")] public bool isRewardClaimed;
    [JsonProperty("enemy_defeated_count")] public int enemyDefeatedCount;
    [JsonProperty("mercenaries")] public List<string> mercenaries = [];
    [JsonProperty("player_ships")] public List<ServerRaidShipData> playerShips = [];
    [JsonProperty("current_enemy")] public ServerRaidShipData? currentEnemyState;

    /// <summary>The raid event now running, or null.</summary>
    public static string? ActiveRaidId => ShortEventsScheduleTemplateList.GetFirstActiveEvent(EventType.Raid)?.id;
    public static BaseResponse NotStarted => new() { error = "Raid is not started." };

    /// <summary>
    /// A run started in an event that has since ended or been replaced does not count.
    /// </summary>
    public bool IsRaidStarted => isStarted && ActiveRaidId == raidRecordId;

    public ServerRaidShipData? GetPlayerShip(string uniqueId) => playerShips.Find(ship => ship.uniqueId == uniqueId);

    /// <summary>Another event starts a new run, one level higher if the previous one was cleared.</summary>
    public void Enter(string recordId)
    {
        // Lets a hire be followed by a start in the same event without losing the hired ids.
        if (raidRecordId == recordId) return;
        // Reads the flag before Clear resets it. A cleared level 3 becomes 4, an uncleared one
        // stays 3, and the highest level repeats.
        if (isCleared) raidLevel = Math.Min(raidLevel + 1, EquipmentTemplateList.Instance.MaxRaidLevel);
        Clear();
        raidRecordId = recordId;
    }

    public void Clear()
    {
        isCleared = isStarted = isRewardClaimed = false;
        enemyDefeatedCount = 0;
        currentEnemyState = null;
        playerShips = [];
        mercenaries = [];
    }

    public void Win(int shipIndex, ServerRaidShipData ship)
    {
        (playerShips[shipIndex], currentEnemyState) = (ship, null);
        // Counts this victory before comparing: with five builds at this level, the fifth win
        // clears the raid.
        isCleared = ++enemyDefeatedCount == EquipmentTemplateList.Instance.GetRaidBuilds(raidLevel).Count;
    }

    /// <param name="beaten">Null if the ship was destroyed.</param>
    public void Lose(int shipIndex, ServerRaidShipData? beaten, ServerRaidShipData? enemy)
    {
        // Keeps the enemy as the fight left it, until a win removes it.
        currentEnemyState = enemy;
        if (beaten != null) playerShips[shipIndex] = beaten;
        // Without a reported state the stored ship is marked instead. A ship that merely lost its
        // whole crew also gets its hull and items set to 0.
        if (beaten == null || beaten.IsDestroyed()) playerShips[shipIndex].MarkAsDestroyed();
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

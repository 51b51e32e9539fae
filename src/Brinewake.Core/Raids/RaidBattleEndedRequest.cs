using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

public sealed class RaidBattleEndedRequest(bool victory, BattleStatisticsData stats, ServerRaidShipData? ship, int playerShipIndex)
    : BattleCompleteRequest("ArmadaBattleEndedRequest", victory, stats)
{
    /// <summary>The ship that survived.</summary>
    [JsonProperty] public ServerRaidShipData? ship = ship;
    [JsonProperty("player_ship_index")] public int playerShipIndex = playerShipIndex;

    [JsonConstructor] RaidBattleEndedRequest() : this(false, new(), null, 0) { }
}

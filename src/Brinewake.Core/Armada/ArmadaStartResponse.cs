using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

public sealed class ArmadaStartResponse : BattleResponse
{
    /// <summary>When the search for new opponents began; 0 while none is running.</summary>
    [JsonProperty("find_enemy_start_time")] public long findEnemyStartTime;
    /// <summary>Start of the time after which the next armada is added.</summary>
    [JsonProperty("armada_available_fights_added_last_time")] public long availableFightsAddedLastTime;
}

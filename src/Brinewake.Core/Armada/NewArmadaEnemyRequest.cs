using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

/// <summary>One more opponent on the armada map.</summary>
public abstract class NewArmadaEnemyRequest(string id, int hardPrice, long endTime, bool updateTimer) : ProfileRequest(id)
{
    [JsonProperty("hard_price")] public int hardPrice = hardPrice;
    /// <summary>When he leaves.</summary>
    [JsonProperty("end_time")] public long endTime = endTime;
    [JsonProperty("update_timer")] public bool updateTimer = updateTimer;
}

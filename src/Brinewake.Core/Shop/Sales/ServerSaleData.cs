/*
 * Tracks whether a sale is running, which triggers it has used and when it ends. ActivateTrigger
 * starts it and remembers the trigger once; End stops it.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop.Sales;

/// <summary>A sale as stored in the profile document.</summary>
public sealed class ServerSaleData
{
    [JsonProperty("active_trigger")] public string? activeTrigger;
    [JsonProperty("used_triggers")] public List<string> usedTriggers = [];
    [JsonProperty("end_timestamp")] public long timerEnds;
    [JsonProperty("used")] public bool used;

    public ServerSaleData() { }

    public ServerSaleData(long endTime, string triggerId)
    {
        timerEnds = endTime;
        ActivateTrigger(triggerId);
    }

    public void ActivateTrigger(string triggerId)
    {
        activeTrigger = triggerId;
        if (!usedTriggers.Contains(triggerId)) usedTriggers.Add(triggerId);
    }

    public void Use() => used = true;
    /// <summary>
    /// The used triggers and the used flag stay. To forget the active trigger, call
    /// RemoveUsedTrigger first.
    /// </summary>
    public void End() => (activeTrigger, timerEnds) = ("", 0);
    public void RemoveUsedTrigger(string triggerId) => usedTriggers.Remove(triggerId);
}

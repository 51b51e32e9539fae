using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

/// <summary>What is kept on this device for one player, as JSON in the preferences.</summary>
public sealed class LocalData
{
    /// <summary>Reports that are sent once per device.</summary>
    [JsonProperty("uniqueEvents")] public List<string> uniqueEvents = [];
    [JsonProperty("tutorialProgressEvents")] public List<Tuple<string, string>> tutorialProgressEvents = [];
    [JsonProperty("viewedDialogs")] public List<string> viewedDialogs = [];
    /// <summary>What offers, sales and the rating request are triggered by.</summary>
    [JsonProperty("triggerParams")] public Dictionary<string, string> triggerParams = [];
    [JsonProperty("lastLoginDate")] public string? lastLoginDate;
    [JsonProperty("campaignStatistics")] public List<EnemyStatistic> campaignStatistics = [];
    [JsonProperty("rateMeRepeatTime")] public long rateMeRepeatTime;
    [JsonProperty("totalFights")] public int totalFights;
    /// <summary>One after the other; the opponents become weaker by them.</summary>
    [JsonProperty("lostSkirmishes")] public int lostSkirmishes;
    [JsonProperty("lastVictoriousEnemy")] public string? lastVictoriousEnemy;

    /// <summary>What the text lacks keeps its first value.</summary>
    public static LocalData Read(string json) =>
        JsonConvert.DeserializeObject<LocalData>(json,
            new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore, DateParseHandling = DateParseHandling.None }) ?? new();
    public string Write() => JsonConvert.SerializeObject(this);

    public sealed class EnemyStatistic
    {
        [JsonProperty("enemy")] public string? enemy;
        [JsonProperty("attempts")] public int attempts;
    }
}

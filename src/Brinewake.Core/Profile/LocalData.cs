using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

/// <summary>Data that this device stores for one player, as JSON in the preferences.</summary>
public sealed class LocalData
{
    /// <summary>Analytics events that are sent once per device.</summary>
    [JsonProperty("uniqueEvents")] public List<string> uniqueEvents = [];
    [JsonProperty("tutorialProgressEvents")] public List<Tuple<string, string>> tutorialProgressEvents = [];
    [JsonProperty("viewedDialogs")] public List<string> viewedDialogs = [];
    /// <summary>Parameters that trigger offers, sales and the rating prompt.</summary>
    [JsonProperty("triggerParams")] public Dictionary<string, string> triggerParams = [];
    [JsonProperty("lastLoginDate")] public string? lastLoginDate;
    [JsonProperty("campaignStatistics")] public List<EnemyStatistic> campaignStatistics = [];
    [JsonProperty("rateMeRepeatTime")] public long rateMeRepeatTime;
    [JsonProperty("totalFights")] public int totalFights;
    /// <summary>Consecutive defeats, which make the next opponents weaker.</summary>
    [JsonProperty("lostSkirmishes")] public int lostSkirmishes;
    /// <summary>See <see cref="LastLeagueOpponent"/>.</summary>
    [JsonProperty("handicap")] public float handicap = 2;
    /// <summary>For each of the three fleets that wait for a veteran, see <see cref="EqualFleet"/>.</summary>
    [JsonProperty("armadaHandicaps")] public float[] armadaHandicaps = [0.8f, 0, -0.5f];
    [JsonProperty("lastVictoriousEnemy")] public string? lastVictoriousEnemy;

    /// <summary>Fields missing in the text keep their initial value.</summary>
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

using Newtonsoft.Json;

namespace Brinewake.Core.Battles;

public sealed class BattleStatisticsData
{
    [JsonProperty("ship_logs")] public List<ShipLog> shipLogs = [];
    [JsonProperty("end_type")] public string gameEndType = "";
    [JsonProperty("is_boarding_started")] public bool isBoardingStarted;
    /// <summary>The fields from here on are filled in by the rules service.</summary>
    public int leaguePointsReceived;
    public string? campaignTemplateId;
    /// <summary>Whether this battle won a whole armada.</summary>
    public bool armadaSequenceResult;
}

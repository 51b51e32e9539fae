using Newtonsoft.Json;

namespace Brinewake.Core.Battles;

public sealed class BattleStatisticsData
{
    [JsonProperty("ship_logs")] public List<ShipLog> shipLogs = [];
    [JsonProperty("end_type")] public string gameEndType = "";
    [JsonProperty("is_boarding_started")] public bool isBoardingStarted;
    /// <summary>From here on the game's rules fill in what they know.</summary>
    public int leaguePointsReceived;
    public string? campaignTemplateId;
    /// <summary>Whether this battle has won a whole armada fight.</summary>
    public bool armadaSequenceResult;
}

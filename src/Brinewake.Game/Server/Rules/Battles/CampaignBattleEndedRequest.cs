/*
 * Reports the outcome and statistics of a campaign battle.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Battles;

public sealed class CampaignBattleEndedRequest(bool victory, BattleStatisticsData stats) : BattleCompleteRequest("CampaignBattleEndedRequest", victory, stats)
{
    /// <summary>
    /// Json.NET starts from a defeat with new statistics, then sets what the JSON contains.
    /// </summary>
    [JsonConstructor] CampaignBattleEndedRequest() : this(false, new()) { }
}

/*
 * Reports the outcome and statistics of a short event battle.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Battles;

public sealed class ShortEventBattleEndedRequest(bool victory, BattleStatisticsData stats) : BattleCompleteRequest("ShortEventBattleEndedRequest", victory, stats)
{
    /// <summary>
    /// Json.NET starts from a defeat with new statistics, then sets what the JSON contains.
    /// </summary>
    [JsonConstructor] ShortEventBattleEndedRequest() : this(false, new()) { }
}

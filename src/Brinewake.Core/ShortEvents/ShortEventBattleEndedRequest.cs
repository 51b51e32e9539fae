using Newtonsoft.Json;

namespace Brinewake.Core.ShortEvents;

public sealed class ShortEventBattleEndedRequest(bool victory, BattleStatisticsData stats) : BattleCompleteRequest("ShortEventBattleEndedRequest", victory, stats)
{
    [JsonConstructor] ShortEventBattleEndedRequest() : this(false, new()) { }
}

using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

public sealed class ArmadaBattleEndedRequest(bool victory, BattleStatisticsData stats) : BattleCompleteRequest("ArmadaBattleEndedRequest", victory, stats)
{
    [JsonConstructor] ArmadaBattleEndedRequest() : this(false, new()) { }
}

using Newtonsoft.Json;

namespace Brinewake.Core.BattlePass;

public sealed class BattlePassCollectRewardResponse : BaseRewardResponse
{
    /// <summary>A milestone may grant its reward several times at once.</summary>
    [JsonProperty("count")] public int count;
}

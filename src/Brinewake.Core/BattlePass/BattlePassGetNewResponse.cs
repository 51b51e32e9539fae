using Newtonsoft.Json;

namespace Brinewake.Core.BattlePass;

public sealed class BattlePassGetNewResponse : BaseResponse
{
    [JsonProperty("battle_pass")] public ServerBattlePassData? battlePass;
    /// <summary>What the season before still owes.</summary>
    [JsonProperty("prev_battle_pass_reward")] public ServerReward? previousReward;
}

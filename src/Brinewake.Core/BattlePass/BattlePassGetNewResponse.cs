/*
 * Answers BattlePassGetNewRequest with the pass that the profile holds after the switch; either
 * field may be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.BattlePass;

public sealed class BattlePassGetNewResponse : BaseResponse
{
    [JsonProperty("battle_pass")] public ServerBattlePassData? battlePass;
    /// <summary>Uncollected rewards of the previous season.</summary>
    [JsonProperty("prev_battle_pass_reward")] public ServerReward? previousReward;
}

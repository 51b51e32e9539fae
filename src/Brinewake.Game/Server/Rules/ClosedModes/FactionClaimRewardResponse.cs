/*
 * Adds to the common reward response whether the player's side won.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.ClosedModes;

public sealed class FactionClaimRewardResponse : BaseRewardResponse
{
    [JsonProperty("is_winner")] public bool isWinner;
}

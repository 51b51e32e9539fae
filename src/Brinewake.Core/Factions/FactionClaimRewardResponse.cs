/*
 * Adds the is_winner flag to the common reward response.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Factions;

public sealed class FactionClaimRewardResponse : BaseRewardResponse
{
    [JsonProperty("is_winner")] public bool isWinner;
}

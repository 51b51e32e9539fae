/*
 * Carries damaged ships, keyed by text, and a reward; either may be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules;

public sealed class SkirmishBattleEndedResponse : BaseResponse
{
    [JsonProperty("damaged_ships")] public Dictionary<string, long>? damagedShips;
    [JsonProperty("reward")] public ServerReward? reward;
}

/*
 * Carries, for the win chests and the streak chests, how many are available and when the time for
 * the next one began.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class SkirmishChestInfoResponce : BaseResponse
{
    [JsonProperty("skirmish_wins_chest_available_count")] public int winsChestAvailableCount;
    [JsonProperty("skirmish_streak_chest_available_count")] public int streakChestAvailableCount;
    [JsonProperty("skirmish_wins_chest_added_last_time")] public long winsChestAddedLastTime;
    [JsonProperty("skirmish_streak_chest_added_last_time")] public long streakChestAddedLastTime;
}

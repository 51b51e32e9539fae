/*
 * Confirms the streak now stored, which equals the requested one.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class BuySaveSkirmishStreakResponse : BaseResponse
{
    [JsonProperty("skirmish_win_streak")] public int skirmishWinStreak;
}

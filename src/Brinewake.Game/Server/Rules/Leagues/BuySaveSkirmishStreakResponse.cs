/*
 * Returns the skirmish win streak as a number, 0 when the key is absent.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Leagues;

public sealed class BuySaveSkirmishStreakResponse : BaseResponse
{
    [JsonProperty("skirmish_win_streak")] public int skirmishWinStreak;
}

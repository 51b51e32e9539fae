/*
 * Carries the outcome of one armada battle to the client, with the sequence fields filled in by
 * EndSequence after the last one.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

public sealed class ArmadaBattleResponse : BattleResponse
{
    // Both are set only when the whole armada is over.
    [JsonProperty("reward")] public ServerReward? reward;
    /// <summary>
    /// Stays null even at the end if the rating passed no step.
    /// </summary>
    [JsonProperty("milestone_reward")] public ServerReward? milestoneReward;
    [JsonProperty("stop_sequence")] public bool stopSequence;
    [JsonProperty("is_win_sequence")] public bool isWinSequence;
    [JsonProperty("is_win_battle")] public bool isWinBattle;
    [JsonProperty("player_ship_index")] public int playerShipIndex;
}

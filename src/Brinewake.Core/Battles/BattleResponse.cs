using Newtonsoft.Json;

namespace Brinewake.Core.Battles;

/// <summary>What the start or the end of a battle changes on the player's ships, by ship id.</summary>
public class BattleResponse : BaseResponse
{
    /// <summary>When the repair ends; 0 for an undamaged ship.</summary>
    [JsonProperty("damaged_ships", NullValueHandling = NullValueHandling.Ignore)] public Dictionary<string, long>? damagedShips;
    [JsonProperty("trial_ships_battles_left", NullValueHandling = NullValueHandling.Ignore)] public Dictionary<string, int>? trialShipsBattlesLeft;
}

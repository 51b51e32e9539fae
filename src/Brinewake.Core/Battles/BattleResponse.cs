using Newtonsoft.Json;

namespace Brinewake.Core.Battles;

/// <summary>What the start or the end of a battle does to the player's ships, each by its id.</summary>
public class BattleResponse : BaseResponse
{
    /// <summary>When the repair ends; 0 for a sound ship.</summary>
    [JsonProperty("damaged_ships", NullValueHandling = NullValueHandling.Ignore)] public Dictionary<string, long>? damagedShips;
    [JsonProperty("trial_ships_battles_left", NullValueHandling = NullValueHandling.Ignore)] public Dictionary<string, int>? trialShipsBattlesLeft;
}

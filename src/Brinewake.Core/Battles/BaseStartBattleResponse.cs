/*
 * Adds the opponent's profile to the ship changes reported at a battle's start.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Battles;

public sealed class BaseStartBattleResponse : BattleResponse
{
    [JsonProperty("enemy")] public ServerProfileData? enemy;
}

/*
 * Adds the opponent's profile to the battle response; it can be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Battles;

public sealed class BaseStartBattleResponse : BattleResponse
{
    [JsonProperty("enemy")] public ServerProfileData? enemy;
}

using Newtonsoft.Json;

namespace Brinewake.Core.Developers;

/// <summary>Nobody has written how the rules service should answer it.</summary>
public sealed class CheatBattleRequest(string enemy) : BaseStartBattleRequest("CheatBattleRequest")
{
    [JsonProperty("enemy")] public string enemy = enemy;

    [JsonConstructor] CheatBattleRequest() : this("") { }
}

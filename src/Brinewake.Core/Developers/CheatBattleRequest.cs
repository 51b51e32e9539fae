using Newtonsoft.Json;

namespace Brinewake.Core.Developers;

/// <summary>The rules service has no implementation for this request.</summary>
public sealed class CheatBattleRequest(string enemy) : BaseStartBattleRequest("CheatBattleRequest")
{
    [JsonProperty("enemy")] public string enemy = enemy;

    [JsonConstructor] CheatBattleRequest() : this("") { }

    protected override BaseResponse Start(SimulatorProfileContainer container) => throw new NotImplementedException();
}

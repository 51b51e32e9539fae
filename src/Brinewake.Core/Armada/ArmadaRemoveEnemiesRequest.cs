using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

public sealed class ArmadaRemoveEnemiesRequest(IEnumerable<string> enemiesId) : ProfileRequest("ArmadaRemoveEnemiesRequest")
{
    [JsonProperty("enemies_id")] public List<string> enemiesId = [.. enemiesId];

    [JsonConstructor] ArmadaRemoveEnemiesRequest() : this([]) { }
}

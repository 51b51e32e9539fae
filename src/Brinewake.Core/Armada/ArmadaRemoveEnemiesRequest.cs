using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

/// <summary>Opponents whose time is up leave the map.</summary>
public sealed class ArmadaRemoveEnemiesRequest(IEnumerable<string> enemiesId) : ProfileRequest("ArmadaRemoveEnemiesRequest")
{
    [JsonProperty("enemies_id")] public List<string> enemiesId = [.. enemiesId];

    [JsonConstructor] ArmadaRemoveEnemiesRequest() : this([]) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        foreach (var id in enemiesId) container.profile.armada.RemoveEnemy(id);
        return new BaseResponse();
    }
}

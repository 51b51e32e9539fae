/*
 * Drops the listed opponents from the profile's armada. No end time is compared here, so the
 * sender decides who has expired.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

/// <summary>Removes opponents from the map whose time is up.</summary>
public sealed class ArmadaRemoveEnemiesRequest(IEnumerable<string> enemiesId) : ProfileRequest("ArmadaRemoveEnemiesRequest")
{
    /// <summary>
    /// Copied at once, so later changes to the source do not alter the request.
    /// </summary>
    [JsonProperty("enemies_id")] public List<string> enemiesId = [.. enemiesId];

    [JsonConstructor] ArmadaRemoveEnemiesRequest() : this([]) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        foreach (var id in enemiesId) container.profile.armada.RemoveEnemy(id);
        return new BaseResponse();
    }
}

/*
 * Hands NewArmadaEnemyRequest the fleet sent with the request; unlike ArmadaGenerateEnemyRequest,
 * its Choose generates nothing and ignores the profile.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

/// <summary>Adds another player's fleet.</summary>
public sealed class ArmadaSaveEnemyRequest(int hardPrice, ServerMMEnemyData build, long endTime, bool updateTimer)
    : NewArmadaEnemyRequest("ArmadaSaveEnemyRequest", hardPrice, endTime, updateTimer)
{
    [JsonProperty] public ServerMMEnemyData build = build;

    [JsonConstructor] ArmadaSaveEnemyRequest() : this(0, new(), 0, false) { }

    protected override ServerMMEnemyData Choose(ServerProfileData profile) => build;
}

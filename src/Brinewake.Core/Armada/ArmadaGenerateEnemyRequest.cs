/*
 * Supplies NewArmadaEnemyRequest with a generated opponent through Choose, while the price, end
 * time and timer flag go to the base class.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

/// <summary>Adds a predefined fleet, or a random one.</summary>
public sealed class ArmadaGenerateEnemyRequest(int hardPrice, bool predefined, int predefinedIndex, long endTime, bool updateTimer)
    : NewArmadaEnemyRequest("ArmadaGenerateEnemyRequest", hardPrice, endTime, updateTimer)
{
    [JsonProperty] public bool predefined = predefined;
    /// <summary>
    /// Read only when predefined is true; a random enemy is generated from the profile instead.
    /// </summary>
    [JsonProperty("predefined_index")] public int predefinedIndex = predefinedIndex;

    [JsonConstructor] ArmadaGenerateEnemyRequest() : this(0, false, 0, 0, false) { }

    protected override ServerMMEnemyData Choose(ServerProfileData profile) =>
        predefined ? ArmadaUtils.GeneratePredefinedEnemy(predefinedIndex) : ArmadaUtils.GenerateRandomEnemy(profile);
}

using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

public sealed class ArmadaGenerateEnemyRequest(int hardPrice, bool predefined, int predefinedIndex, long endTime, bool updateTimer)
    : NewArmadaEnemyRequest("ArmadaGenerateEnemyRequest", hardPrice, endTime, updateTimer)
{
    [JsonProperty] public bool predefined = predefined;
    [JsonProperty("predefined_index")] public int predefinedIndex = predefinedIndex;

    [JsonConstructor] ArmadaGenerateEnemyRequest() : this(0, false, 0, 0, false) { }
}

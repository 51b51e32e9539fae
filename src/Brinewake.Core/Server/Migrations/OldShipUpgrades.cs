using Newtonsoft.Json;

namespace Brinewake.Core.Server.Migrations;

/// <summary>Prices of hull upgrades in an older format version, by ship.</summary>
public sealed class OldShipUpgrades
{
    public int Version;
    [JsonProperty("upgrades")] public Dictionary<string, int[]> upgrades = [];
}

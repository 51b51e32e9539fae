using Newtonsoft.Json;

namespace Brinewake.Core.Server.Migrations;

/// <summary>What hull upgrades cost at the time of an older format, by ship.</summary>
public sealed class OldShipUpgrades
{
    public int Version;
    [JsonProperty("upgrades")] public Dictionary<string, int[]> upgrades = [];
}

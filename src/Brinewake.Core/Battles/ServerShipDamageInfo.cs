using Newtonsoft.Json;

namespace Brinewake.Core.Battles;

/// <summary>A hole in the hull that a ship carries into its next battle.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerShipDamageInfo
{
    [JsonProperty("node_x")] public float nodeX;
    [JsonProperty("node_y")] public float nodeY;
    [JsonProperty("damage_ratio")] public float damageRatio;

    public ShipDamageInfo ToClientData() => new() { nodeX = nodeX, nodeY = nodeY, damageRatio = damageRatio };
}

namespace Brinewake.Core.Battles;

/// <summary>A hole that a ship carries into its next fight, with its share of all damage.</summary>
public sealed class ShipDamageInfo
{
    public float nodeX, nodeY, damageRatio;

    public ServerShipDamageInfo ToServerData() => new() { nodeX = nodeX, nodeY = nodeY, damageRatio = damageRatio };
}

namespace Brinewake.Core.Battles;

/// <summary>A hole that a ship carries into its next battle, with its share of the total damage.</summary>
public sealed class ShipDamageInfo
{
    public float nodeX, nodeY, damageRatio;

    public ServerShipDamageInfo ToServerData() => new() { nodeX = nodeX, nodeY = nodeY, damageRatio = damageRatio };
}

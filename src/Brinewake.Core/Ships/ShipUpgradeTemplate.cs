namespace Brinewake.Core.Ships;

/// <summary>One level of a ship. Not to be confused with its hull upgrades, which stand in the ship's own row.</summary>
public sealed class ShipUpgradeTemplate : UpgradeTemplate
{
    [Column("gear_points")] public int gearPoints;
}

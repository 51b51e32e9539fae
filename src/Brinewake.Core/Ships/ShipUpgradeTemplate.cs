namespace Brinewake.Core.Ships;

/// <summary>One level of a ship. Hull upgrades are something else; they are in the ship's own row.</summary>
public sealed class ShipUpgradeTemplate : UpgradeTemplate
{
    [Column("gear_points")] public int gearPoints;
}

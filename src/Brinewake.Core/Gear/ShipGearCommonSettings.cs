namespace Brinewake.Core.Gear;

/// <summary>What all rarities of one piece of gear share.</summary>
public sealed class ShipGearCommonSettings : AbstractTemplate
{
    [Column("type")] public GearType type;
    [Column("icon")] public string icon = "";
    [Column("name")] public string name = "";
}

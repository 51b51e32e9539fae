/*
 * Names the kinds of gear; their numeric values also serve as slot indexes.
 */
namespace Brinewake.Core.Gear;

public enum GearType
{
    [Name("health")] Health,
    [Name("crits")] Crits,
    [Name("captain")] Captain,
    [Name("damage")] Damage,
    [Name("defense")] Defense,
}

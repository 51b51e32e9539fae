/*
 * Ranks gear in ascending order; fusing looks for the rarity plus one.
 */
namespace Brinewake.Core.Gear;

public enum GearRarity
{
    [Name("common")] Common,
    [Name("uncommon")] Uncommon,
    [Name("rare")] Rare,
    [Name("epic")] Epic,
    [Name("legendary")] Legendary,
}

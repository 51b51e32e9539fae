/*
 * Grades rewards in two steps, with Common as the default value.
 */
namespace Brinewake.Data.Rewards;

public enum Rarity
{
    [Name("common")] Common,
    [Name("rare")] Rare,
}

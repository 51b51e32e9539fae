/*
 * Grades of rarity, each tied to a lower-case text name.
 */
namespace Brinewake.Core.Rewards;

public enum Rarity
{
    [Name("common")] Common,
    [Name("rare")] Rare,
}

/*
 * Sorts upgrades into three groups, each paired with lower-case text.
 */
namespace Brinewake.Data.Items;

public enum UpgradeGroup
{
    [Name("attack")] Attack,
    [Name("defense")] Defense,
    [Name("support")] Support,
}

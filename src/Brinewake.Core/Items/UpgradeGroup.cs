/*
 * Names three groups of upgrades: attack, defence and support.
 */
namespace Brinewake.Core.Items;

public enum UpgradeGroup
{
    [Name("attack")] Attack,
    [Name("defense")] Defense,
    [Name("support")] Support,
}

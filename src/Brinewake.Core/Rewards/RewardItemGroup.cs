/*
 * Groups reward items under text names; Null carries the word null itself.
 */
namespace Brinewake.Core.Rewards;

public enum RewardItemGroup
{
    [Name("null")] Null,
    [Name("common")] ItemCommon,
    [Name("unknown")] ItemUnknown,
    [Name("fragments")] Fragments,
    [Name("captains")] Captains,
    [Name("resources")] Resources,
}

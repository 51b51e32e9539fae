/*
 * Tells a bonus that is a reward from one that is a multiplier.
 */
namespace Brinewake.Core.Shop;

public enum BonusType
{
    [Name("reward")] Reward,
    [Name("multiplier")] Multiplier,
}

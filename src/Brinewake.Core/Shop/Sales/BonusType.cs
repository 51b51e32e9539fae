/*
 * Tells whether a bonus adds a reward or multiplies hardCash.
 */
namespace Brinewake.Core.Shop.Sales;

public enum BonusType
{
    [Name("reward")] Reward,
    [Name("multiplier")] Multiplier,
}

/*
 * Splits its value into a sign and a sum, then compares the player's total purchases with that
 * sum.
 */
using System.Globalization;

namespace Brinewake.Core.Shop.Triggers;

/// <summary>Compares the total of the player's purchases: "&lt;5" or "&gt;5".</summary>
public struct SumPurchase : IOfferTrigger, IRateTrigger
{
    bool isMore;
    float targetSum;

    public void Setup(string value)
    {
        if (!value.StartsWith('<') && !value.StartsWith('>')) throw new BadDataException("У тригрера неверно указан знак");
        isMore = value[0] == '>';
        // The invariant culture makes "4.99" read the same on devices with a decimal comma.
        targetSum = float.Parse(value.AsSpan(1), NumberStyles.Float, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Both comparisons are strict: a total of exactly 5 meets neither "&lt;5" nor "&gt;5".
    /// </summary>
    public readonly bool Check() => isMore ? UserProfile.Instance.purchasesSum > targetSum : UserProfile.Instance.purchasesSum < targetSum;
    public readonly bool HasPass() => false;
}

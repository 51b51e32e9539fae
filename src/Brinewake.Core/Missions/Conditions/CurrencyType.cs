/*
 * Counts currency events in which the wanted currency has an amount above zero.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class CurrencyType() : ArgumentCondition<CurrencyType.Currency>(Utils.ParseEnum<CurrencyType.Currency>)
{
    public enum Currency { [Name("soft")] Soft, [Name("hard")] Hard }

    /// <summary>
    /// Reads only the wanted currency's count; the other is ignored.
    /// </summary>
    public int AmountIn(CurrencyEvent happened) => Wanted == Currency.Soft ? happened.softCount : happened.hardCount;
    public override bool IsMet(CurrencyEvent happened) => AmountIn(happened) > 0;
}

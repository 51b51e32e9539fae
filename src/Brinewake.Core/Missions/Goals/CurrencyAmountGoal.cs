using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts an amount of money: one currency if the task names it, else both.</summary>
public abstract class CurrencyAmountGoal(CurrencyEvent.ActionType action) : CurrencyGoal(action)
{
    protected override int GetIncrementValue(CurrencyEvent happened, IReadOnlyList<Condition> conditions) =>
        conditions.OfType<CurrencyType>().FirstOrDefault()?.AmountIn(happened) ?? happened.softCount + happened.hardCount;
}

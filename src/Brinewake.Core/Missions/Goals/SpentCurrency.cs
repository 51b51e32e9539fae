/*
 * Adds up the money that the player spends, not the occasions.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class SpentCurrency() : CurrencyAmountGoal(CurrencyEvent.ActionType.SpentCurrency);

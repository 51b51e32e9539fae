/*
 * Ties the currency amount goal to events that report spent currency.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class SpentCurrency() : CurrencyAmountGoal(CurrencyEvent.ActionType.SpentCurrency);

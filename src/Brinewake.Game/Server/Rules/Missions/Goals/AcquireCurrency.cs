/*
 * Ties the currency amount goal to events that report acquired currency.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class AcquireCurrency() : CurrencyAmountGoal(CurrencyEvent.ActionType.AcquireCurrency);

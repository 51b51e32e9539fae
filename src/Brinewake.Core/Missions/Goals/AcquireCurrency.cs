/*
 * Adds up the money that the player acquires, not the occasions.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class AcquireCurrency() : CurrencyAmountGoal(CurrencyEvent.ActionType.AcquireCurrency);

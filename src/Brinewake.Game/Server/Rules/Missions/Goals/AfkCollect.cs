/*
 * Ties the currency goal to CollectAFK, the collecting of idle rewards.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class AfkCollect() : CurrencyGoal(CurrencyEvent.ActionType.CollectAFK);

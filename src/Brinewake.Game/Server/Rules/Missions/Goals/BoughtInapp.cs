/*
 * Ties the currency goal to BoughtInapp, separate from shop product purchases.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class BoughtInapp() : CurrencyGoal(CurrencyEvent.ActionType.BoughtInapp);

/*
 * Counts how often AFK earnings are collected, whatever the amount.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class AfkCollect() : CurrencyGoal(CurrencyEvent.ActionType.CollectAFK);

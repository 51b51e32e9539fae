/*
 * Ties the skirmish goal to the AcquireStreak action of skirmish events.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class AchieveStreak() : SkirmishGoal(SkirmishEvent.ActionType.AcquireStreak);

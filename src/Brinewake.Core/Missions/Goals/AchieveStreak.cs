/*
 * Counts the skirmish events that hand out a streak reward.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class AchieveStreak() : SkirmishGoal(SkirmishEvent.ActionType.AcquireStreak);

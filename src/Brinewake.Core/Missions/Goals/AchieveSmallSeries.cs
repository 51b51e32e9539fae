/*
 * Counts the skirmish events that hand out a small reward.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class AchieveSmallSeries() : SkirmishGoal(SkirmishEvent.ActionType.AcquireSmallReward);

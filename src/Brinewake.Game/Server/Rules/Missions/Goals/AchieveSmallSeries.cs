/*
 * Ties the skirmish goal to AcquireSmallReward, the small series reward.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class AchieveSmallSeries() : SkirmishGoal(SkirmishEvent.ActionType.AcquireSmallReward);

/*
 * Ties the skirmish goal to ChangeOpponent, so no battle is needed.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class ChangeOpponent() : SkirmishGoal(SkirmishEvent.ActionType.ChangeOpponent);

namespace Brinewake.Core.Missions.Goals;

public sealed class ChangeOpponent() : SkirmishGoal(SkirmishEvent.ActionType.ChangeOpponent);

namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts how often one of these things happens around skirmishes.</summary>
public abstract class SkirmishGoal(params SkirmishEvent.ActionType[] actions) : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Skirmish;
    public override bool IsMet(SkirmishEvent happened) => actions.Contains(happened.action);
}

/*
 * Lets a subclass name one or more actions; an event with any of them counts once.
 */
namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts certain events around skirmishes.</summary>
public abstract class SkirmishGoal(params SkirmishEvent.ActionType[] actions) : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Skirmish;
    public override bool IsMet(SkirmishEvent happened) => actions.Contains(happened.action);
}

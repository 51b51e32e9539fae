namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts how often the player does one kind of thing with items, ships or captains.</summary>
public abstract class ItemsGoal(ItemsEvent.ActionType action) : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Items;
    public override bool IsMet(ItemsEvent happened) => happened.action == action;
}

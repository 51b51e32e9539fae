/*
 * Starts from the ships already owned, then follows events: an acquired item adds one and a
 * dismantled one takes one off.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts owned items. Of those owned before the task was given, only ships count.</summary>
public sealed class HasItems : BaseCondition
{
    public override bool CanStartWithSomeProgress => true;
    public override ServerEventType GetEventType() => ServerEventType.Items;
    public override bool IsMet(ItemsEvent happened) => happened.action is ItemsEvent.ActionType.AcquireItem or ItemsEvent.ActionType.DismantleItem;

    public override int GetProgressForMission(IReadOnlyList<Condition> conditions)
    {
        // The first filter on kind or template decides the starting count. No such filter, or one
        // for the ship kind, starts with the ships owned; all else starts at 0.
        var what = conditions.FirstOrDefault(filter => filter is Conditions.ItemType or ItemTemplate);
        return what is null or Conditions.ItemType { Wanted: EquipmentType.Ship } ? Player?.ships.Length ?? 0 : 0;
    }

    protected override int GetIncrementValue(ItemsEvent happened, IReadOnlyList<Condition> conditions) =>
        happened.action == ItemsEvent.ActionType.AcquireItem ? 1 : -1;
}

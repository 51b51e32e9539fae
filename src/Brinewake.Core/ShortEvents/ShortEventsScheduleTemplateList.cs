/*
 * Answers which events are running and which comes next, by comparing the schedule with the
 * current date. The searches for the next event share Nearest and differ only in the types they
 * accept.
 */
namespace Brinewake.Core.ShortEvents;

public sealed class ShortEventsScheduleTemplateList : AbstractTemplateList<ShortEventsScheduleTemplateList, ShortEventsScheduleRecord>
{
    public override bool UseOldDeserialization => false;
    public override string GetFileName() => "ShortEventsSchedule";

    public static ShortEventsScheduleRecord? GetNearestEvent() => Nearest(_ => true);
    public static ShortEventsScheduleRecord? GetNearestNonSpecialEvent() =>
        Nearest(record => record.Event.Type is not (EventType.Raid or EventType.Factions));
    public static ShortEventsScheduleRecord? GetNearestRaidEvent() => Nearest(record => record.Event.Type == EventType.Raid);

    /// <summary>
    /// Returns null if no fitting event lies ahead. Events already running are left out, since
    /// their seconds before the start are no longer positive.
    /// </summary>
    static ShortEventsScheduleRecord? Nearest(Func<ShortEventsScheduleRecord, bool> fits)
    {
        // Read once, so that filtering and comparing use the same moment.
        var now = Utils.GetCurrentDate();
        return Iterator.Where(record => fits(record) && record.SecondsBeforeStart(now) > 0).MinBy(record => record.SecondsBeforeStart(now));
    }

    public static ShortEventsScheduleRecord[] GetCurrentEvents()
    {
        var now = Utils.GetCurrentDate();
        return [.. Iterator.Where(record => record.IsInProgress(now))];
    }

    /// <summary>
    /// If several events of the type are running, the first in the schedule's order is returned; if
    /// none is, null.
    /// </summary>
    public static ShortEventsScheduleRecord? GetFirstActiveEvent(EventType eventType) =>
        Array.Find(GetCurrentEvents(), record => record.Event.Type == eventType);
}

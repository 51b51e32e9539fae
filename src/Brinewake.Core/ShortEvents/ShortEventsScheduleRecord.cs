/*
 * Places an event template in time; one template can be used by several records.
 */
namespace Brinewake.Core.ShortEvents;

public sealed class ShortEventsScheduleRecord : AbstractTemplate
{
    [Column("event")] public string eventId = "";
    [Column("begin")] public DateTime begin;
    [Column("end")] public DateTime end;

    public ShortEventTemplate Event { get; private set; } = null!;
    public DateTime BeginDate => begin;
    public DateTime EndDate => end;

    /// <summary>
    /// Looks up the template by its id, so the event templates must be loaded before the schedule.
    /// </summary>
    public override void OnDeserialized() => Event = ShortEventTemplateList.Get(eventId);

    /// <summary>
    /// The end is excluded, so of two adjoining events only the later one runs at the moment of
    /// change.
    /// </summary>
    public bool IsInProgress(DateTime currentDate) => begin <= currentDate && currentDate < end;
    /// <summary>
    /// Rounded up, so 0.2 seconds before the start still gives 1, and a positive result means that
    /// the event hasn't begun.
    /// </summary>
    public long SecondsBeforeStart(DateTime fromTime) => (long)Math.Ceiling((begin - fromTime).TotalSeconds);
}

using System.Globalization;

namespace Brinewake.Program.Sheets;

/// <summary>
/// Expands the cycle of weekly events in the sheet. "beside" is a second event in the same week. Profiles refer to events by their "record", so a week
/// must keep it even if its event is replaced.
/// </summary>
sealed class ScheduleRows : IRows
{
    /// <summary>Twenty years.</summary>
    const int Weeks = 20 * 53;

    // A Monday. Changing it would change which events are running for existing players.
    static readonly DateTime first = new(2025, 12, 29);

    public string File => "ShortEventsSchedule";

    public IEnumerable<Row> Make(Workbook book)
    {
        var round = book.Read(File);
        for (var week = 0; week < Weeks && round.Count > 0; week++)
        {
            var (row, monday) = (round[week % round.Count], first.AddDays(7 * week));
            yield return Week(row, "event", "record", monday);
            if (row.Get("beside").Length > 0) yield return Week(row, "beside", "beside", monday);
        }
    }

    static Row Week(Row row, string column, string record, DateTime monday) => new Row(row)
        .With("id", $"{row.Get(record)}_{ISOWeek.GetYear(monday)}_{ISOWeek.GetWeekOfYear(monday)}")
        .With("event", row.Get(column))
        .With("begin", monday.ToString("s", CultureInfo.InvariantCulture))
        .With("end", monday.AddDays(6).AddHours(23).ToString("s", CultureInfo.InvariantCulture));
}

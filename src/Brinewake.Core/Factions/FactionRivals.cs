namespace Brinewake.Core.Factions;

/// <summary>The league's captains take part in the race too: each belongs to one faction and collects points all week.</summary>
public static class FactionRivals
{
    const double BestInAWeek = 15000;
    const int Step = 5;

    public static IEnumerable<LeaderboardEntry> Of(FactionData faction, IEnumerable<LeaderboardEntry> captains)
    {
        if (ShortEventsScheduleTemplateList.GetFirstActiveEvent(EventType.Factions) is not { } race) return [];
        var sides = FactionEventsSettingsList.Get(race.eventId).factions;
        var friends = captains.Where(captain => sides[captain.Name.Sum(sign => sign) % sides.Length] == faction.id).ToArray();
        var best = BestInAWeek * ((Utils.GetCurrentDate() - race.BeginDate) / (race.EndDate - race.BeginDate));
        return friends.Select((captain, place) =>
            captain with { Score = Math.Round(best * Math.Pow(1 - place / (double)friends.Length, 5) / Step) * Step });
    }
}

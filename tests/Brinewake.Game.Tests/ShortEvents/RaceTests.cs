namespace Brinewake.Game.Tests.ShortEvents;

/// <summary>Players who have joined a side earn points for it with everything they do.</summary>
public class RaceTests : CareerTest
{
    /// <summary>Each victory in a streak brings more points than the one before.</summary>
    [TestCase("faction_ship_cat", 3, ExpectedResult = 5 + 10 + 15)]
    [TestCase("", 3, ExpectedResult = 0)]
    public int Victories_bring_points(string side, int victories)
    {
        Utils.UpdateTimeDiff(Utils.GetTime(new DateTime(2026, 1, 7)));
        ServerConnection.GetActiveShortEvents(ids => UserProfile.CurrentShortEvents = [.. ids.Select(ShortEventsScheduleTemplateList.Get)]);
        if (side.Length > 0)
            ServerConnection.SelectFactionRequest(side,
                id => UserProfile.Instance.factionData = new() { eventId = UserProfile.CurrentShortEvents[0].id, factionId = id });
        Settle();
        for (var battle = 0; battle < victories; battle++) Fight(true);
        var points = UserProfile.Instance.factionData?.points ?? 0;
        Assert.That(ServerConnection.Instance.simulator.userData.profile.factionData?.points ?? 0, Is.EqualTo(points));
        return points;
    }
}

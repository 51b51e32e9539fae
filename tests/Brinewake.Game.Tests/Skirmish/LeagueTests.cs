/*
 * Puts the player among three captains of a league, opens the league dialog and reads its tables
 * back as text. OpenLeague sets the profile and the league before the lobby is opened, and Shown
 * turns each row into a name, a rating and a mark for the player. The tests look at the order of
 * the rows, at scrolling after the layout has changed and at the place of a player who is not
 * among the best.
 */
namespace Brinewake.Game.Tests.Skirmish;

/// <summary>The tables in the league dialog.</summary>
public class LeagueTests : LobbyTest
{
    /// <summary>
    /// Built once and shared by the tests of this class.
    /// </summary>
    static readonly Content tables = Build("rewards", "league", "equipment/cell.xml", "dialogs/Dialog_skirmish_league.xml");

    protected override Content Templates => tables;
    protected override (string File, string Rows)[] Tables =>
        [("SkirmishLeagueTemplateList",
            """{"id": "cove", "from_rating": "0", "to_rating": "200", "leaderboard_id": "cove"}, {"id": "sound", "from_rating": "200", "to_rating": "900", "leaderboard_id": "sound"}, {"id": "sea", "from_rating": "900", "leaderboard_id": "sea"}""")];

    /// <summary>
    /// The exclamation mark stands for the player's own background. The place, as in "1. Mara", is
    /// already part of the name's text.
    /// </summary>
    static IEnumerable<string> Shown(SkirmishUserList list) =>
        list.createdPanels.Select(row => $"{row.userName.Value} {row.rating.Value}{(row.RectTransform.Paint == row.playerBackground ? "!" : "")}");

    void OpenLeague(int rating)
    {
        UserProfile.Instance = new ProfileData { name = "Mara", level = 1, skirmishRating = rating };
        // The captains are given out of order, so the table has to sort them. Ratings up to 95 lie
        // within the 0 to 200 of "cove".
        UserProfile.SkirmishLeagueData = new()
        {
            templateId = "cove",
            users = [new() { name = "Pell", rating = 30 }, new() { name = "Oakum#12ab", rating = 90 }, new() { name = "Tar#7", rating = 60 }],
        };
        World.Services.Add<IOnlineServices, LocalOnlineServices>().Add<OnlineServicesInitializer>().Add<CloudServicesManager>();
        OpenLobby();
        Open(Dialog.SkirmishLeague);
        Game.Seconds(0.5);
    }

    /// <summary>
    /// At equal ratings the player stands first, as with 60. Oakum#12ab appears as Oakum, while
    /// Tar#7 keeps its ending.
    /// </summary>
    [TestCase(95, "1. Mara 95!|2. Oakum 90|3. Tar#7 60|4. Pell 30")]
    [TestCase(60, "1. Oakum 90|2. Mara 60!|3. Tar#7 60|4. Pell 30")]
    [TestCase(0, "1. Oakum 90|2. Tar#7 60|3. Pell 30|4. Mara 0!")]
    public void The_player_stands_among_the_captains_of_his_league(int rating, string expected)
    {
        OpenLeague(rating);
        Assert.That(string.Join('|', Shown(World.Root.Find<SkirmishCurrentLeaguePanel>()!.list)), Is.EqualTo(expected));
    }

    [Test]
    public void The_last_of_a_long_table_sees_himself_even_when_the_chests_appear_later()
    {
        OpenLeague(0);
        var (list, chests) = (World.Root.Find<SkirmishCurrentLeaguePanel>()!.list, World.Root.Find<SkirmishStreakPanel>()!);
        // The rows of chests are hidden until the list has been scrolled, so that their return
        // changes the layout afterwards.
        chests.shortStreakRow.Active = chests.longStreakRow.Active = false;
        for (var i = 0; i < 40; i++) list.Add(i, "Pell", 0, false);
        list.Centre(list.createdPanels[^1]);
        // Two frames let the layout and the scrolling settle, here and after the row has come
        // back.
        Game.Frames(2);
        chests.shortStreakRow.Active = true;
        Game.Frames(2);
        Assert.That(list.scrollRect.Shows(list.createdPanels[^1].RectTransform));
    }

    [Test]
    public void Who_is_far_from_the_best_still_sees_his_place()
    {
        OpenLeague(5);
        World.Root.Find<TabView>()!.ActivateTab(1);
        Game.Frames(5);
        var best = World.Root.Find<SkirmishLeaderboardPanel>()!;
        // The table holds 100 rows, none of them marked as the player's; place 102 is shown in a
        // row of its own.
        Assert.That((best.list.createdPanels.Count, Shown(best.list).Count(row => row.EndsWith('!'))), Is.EqualTo((100, 0)));
        Assert.That((best.globalRatingPlayerPosition.userName.Value, best.globalRatingPlayerPosition.Object.InUse), Is.EqualTo(("102. Mara", true)));
    }
}

/*
 * Plays rated battles against the rules service that runs inside the test and checks which league
 * tables appear, whether a league is announced as new and how much hard currency is paid. ComeHome
 * logs in and waits for the home screen. Each case then calls Play, which leaves the client at the
 * state before the battle and the service at the one after it, and Watch, which runs the game
 * until the results close. Expected payments are read from the service's profile, not from the
 * client's.
 */
namespace Brinewake.Game.Tests.Debriefing;

/// <summary>The results of a rated battle, with the leagues in the rules service.</summary>
public class LeagueStepTests : LoginTest
{
    /// <summary>
    /// The two leagues meet at 200, and their rewards differ, so the amount paid tells which league
    /// paid it.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("SkirmishLeagueTemplateList", """
            {"id": "cove", "from_rating": "0", "to_rating": "200", "leaderboard_id": "cove"},
            {"id": "lagoon", "from_rating": "200", "to_rating": "500", "leaderboard_id": "lagoon"}
            """),
        ("RewardTemplateList", """
            {"id": "r1", "tag": "start_equipment", "type": "ship", "value": "sloop"},
            {"id": "r2", "tag": "league_cove_reward", "type": "hard", "count": "5"},
            {"id": "r3", "tag": "league_lagoon_reward", "type": "hard", "count": "7"}
            """),
    ];

    /// <summary>
    /// The service's own state, separate from UserProfile. It can be used only after LogIn.
    /// </summary>
    static SimulatorProfileContainer Rules => ServerConnection.Instance.simulator.userData!;
    static DialogController Dialogs => LobbyUI.Instance.DialogController;

    [SetUp]
    public void ComeHome()
    {
        File.WriteAllText(Path.Combine(Device.Current.SavedFolder, "tables", "GameParameters.json"),
            """[{"id": "force_disable_tutorial_and_hints", "value": "true"}, {"id": "debriefing_show_finish_time", "value": "1"}]""");
        LogIn();
        // Home can be the current screen while it is still changing or behind the curtain, so all
        // three conditions are awaited before a dialog is opened.
        Until(() => LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home }
            && World.Root.Find<LoadingCurtain>() is { IsVisible: false }, "the home screen");
    }

    /// <param name="from">The league before the battle, or "" before the first one.</param>
    /// <param name="completed">Leagues whose reward the player has already received.</param>
    /// <param name="shown">The leagues whose tables are shown, with "!" if the league is announced as new.</param>
    [TestCase("", 0, 30, "", "!cove", 5)]
    [TestCase("cove", 100, 30, "cove", "cove", 0)]
    [TestCase("cove", 190, 20, "cove", "cove !lagoon", 7)]
    [TestCase("lagoon", 210, -20, "lagoon", "lagoon cove", 0)]
    [TestCase("lagoon", 210, -20, "cove lagoon", "", 0)]
    [TestCase("cove", 190, 20, "cove lagoon", "", 0)]
    public void The_player_climbs_and_falls_through_his_leagues(string from, int rating, int change, string completed, string shown, int reward)
    {
        // Taken before the battle, so the starting balance does not matter. For example, 190 + 20
        // enters the lagoon for the first time and adds 7, while falling from 210 to 190 adds
        // nothing, even with the cove missing from the completed leagues.
        var gems = Rules.profile.hardCash;
        Play(from, rating, change, completed);
        Assert.That(string.Join(' ', Watch()), Is.EqualTo(shown));
        Assert.That((UserProfile.SkirmishLeagueData?.templateId, Rules.profile.hardCash - gems),
            Is.EqualTo((rating + change < 200 ? "cove" : "lagoon", reward)));
    }

    /// <summary>
    /// The order matters. The service first meets the old rating and the client copies that league;
    /// only then does the service move to the new rating. The client thus still holds the old
    /// league and rating when the dialog opens, and leagueChanged compares the two. With no earlier
    /// league the comparison is with null, which counts as a change.
    /// </summary>
    void Play(string from, int rating, int change, string completed)
    {
        Meet(rating);
        UserProfile.SkirmishLeagueData = from == "" ? null : ServerDataConverter.ConvertSkirmishLeagueData(Rules.leagueData);
        UserProfile.Instance.skirmishRating = rating;
        Rules.profile.skirmishLeaguesCompleted = [.. completed.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        UserProfile.SkirmishLeaguesCompleted = [.. Rules.profile.skirmishLeaguesCompleted];
        Meet(rating + change);
        UserProfile.leagueChanged = UserProfile.SkirmishLeagueData?.templateId != Rules.leagueData!.templateId;
        UserProfile.currentBattleType = BattleType.Skirmish;
        UserProfile.battleParameters = new() { playerProfile = UserProfile.Instance, enemyProfile = new ProfileData { name = "Bexley" } };
        Reward reward = new() { skirmishRating = change };
        var view = change > 0 ? RewardsWindow.AdditionalViewType.SkirmishWin : RewardsWindow.AdditionalViewType.SkirmishLost;
        Dialogs.OpenDialog(new(Dialog.BattleDebriefing, new BattleDebriefing.Settings(new(reward, view, EndGameType.ShipDestroyed, null), change > 0,
            new(reward, EndGameType.ShipDestroyed, [], 0, 0))));
    }

    /// <summary>
    /// Makes new league data only when the rating no longer fits the current league. A move from
    /// 100 to 130 therefore keeps the cove and its data, while one from 190 to 210 creates the
    /// lagoon.
    /// </summary>
    static void Meet(int rating)
    {
        Rules.profile.skirmishRating = rating;
        if (!Rules.LeagueFilter(SkirmishLeagueTemplateList.Get(Rules.leagueData!.templateId!))) Rules.CreateLeagueData();
    }

    /// <summary>Collects all leagues shown until the results are closed, and checks that the player's row has reached its place in each.</summary>
    List<string> Watch()
    {
        var (seen, tables, announced) = (new List<string>(), new Dictionary<string, (int Rating, float Height, int Place)[]>(), "");
        // The condition does the collecting: each time it is polled it notes what is on screen and
        // clears whatever waits for the player, until no dialog is left.
        Until(() =>
        {
            if (World.Root.Find<SkirmishLeagueUnlockDialog>() is { IsOpened: true, IsClosing: false } dialog)
            {
                // Stays set from here on, so a league first seen after the announcement gets the
                // mark. In "cove !lagoon" the cove was noted before it.
                announced = "!";
                dialog.OnExitClick();
            }
            if (World.Root.Find<SkirmishCurrentLeagueFakePanel>() is { contentHolder.InUse: true, CurrentLeagueTemplateId: { } league } panel)
            {
                if (!tables.ContainsKey(league)) seen.Add(announced + league);
                // Overwritten at each poll, so what remains for the checks below is the last sight
                // of each table, after the player's row has moved.
                tables[league] = [.. panel.list.createdPanels.Select(row => (int.Parse(row.rating.Value), row.RectTransform.Offset.Y, row.index))];
            }
            // Advice stays until it is clicked away, and the wait would not end without this.
            if (Dialogs.CurrentDialog is BattleDebriefing { CurrentStep: { HasAdvice: true, IsShowed: true } } results) results.OnBackgroundClick();
            return Dialogs.CurrentDialogName == Dialog.None;
        }, "the end");
        foreach (var rows in tables.Values)
        {
            // Equal ratings pass this check. Height must fall along with the rating, and the index
            // must run from 0 without gaps, so rows, positions and numbering agree.
            Assert.That(rows.Select(row => row.Rating), Is.Ordered.Descending);
            Assert.That(rows.Select(row => row.Height), Is.Ordered.Descending);
            Assert.That(rows.Select(row => row.Place), Is.EqualTo(Enumerable.Range(0, rows.Length)));
        }
        return seen;
    }
}

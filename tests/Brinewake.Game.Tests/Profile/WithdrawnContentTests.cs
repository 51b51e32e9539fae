/*
 * Takes a stored document of a rich player and removes something it refers to, to check that the
 * game goes on and that nothing owned is lost for good. The first test renames an id in the
 * document and lets a Wanderer play. The others use LeaveOut to load a table without some rows,
 * pass the document through the rules with Possessions, then reload the full tables and pass the
 * saved result through again. Tables and rules are shared state within a test, so the order of
 * these steps decides what is checked.
 */
using Newtonsoft.Json.Linq;

namespace Brinewake.Game.Tests.Profile;

/// <summary>A row that a rich player needs has left its table.</summary>
[Parallelizable(ParallelScope.All)]
public class WithdrawnContentTests
{
    const int Clicks = 100;
    static readonly string stored = File.ReadAllText(Path.Combine(Folders.Repository!, "tests", "Brinewake.Game.Tests", "Profile", "fourth-edition.json"));
    /// <summary>
    /// The clock is set to this time before the document is used, so that its events and seasons
    /// stand as they did when it was saved.
    /// </summary>
    static readonly long storedAt = (long)JObject.Parse(stored)["modifyTime"]!;

    /// <summary>An unknown id in his document is the same to the game, and no other table can refer to it.</summary>
    [TestCase("ship_galleon_ghost")]
    [TestCase("weapon_iron_cannon")]
    [TestCase("crew_rifleman")]
    [TestCase("utility_plank_shield")]
    [TestCase("captain_reek")]
    [TestCase("gear_keel_common")]
    [TestCase("booster_fog")]
    [TestCase("amulet_driftwood_charm")]
    [TestCase("raid1_anti_bot2")]
    [TestCase("raid_2026_23")]
    [TestCase("factions_pets_2026_23")]
    [TestCase("faction_ship_cat")]
    [TestCase("ach_fitter")]
    [TestCase("daily_fight")]
    [TestCase("mile_1")]
    [TestCase("season_june")]
    [TestCase("day_weapon")]
    [TestCase("first_purchase")]
    [TestCase("offer_start")]
    public void The_game_goes_on(string row)
    {
        // Without this check a misspelt id would replace nothing and the test would pass for no
        // reason.
        Assert.That(stored, Does.Contain(row));
        var game = new PlayedGame();
        game.Pass(TimeSpan.FromSeconds(storedAt - WorldTime.Start.ToUnixTimeSeconds()));
        // Replaces the text wherever it occurs, also inside longer ids that contain it.
        game.Adopt(stored.Replace(row, "gone"));
        using var player = new Wanderer(seed: 1, level: 1, game);
        player.GoHome();
        // Opened on purpose, so that the raid's withdrawn rows are met even if the random clicks
        // never lead there.
        LobbyUI.Instance.DialogController.OpenDialog(new(Dialog.Raid, ShortEventsScheduleTemplateList.GetFirstActiveEvent(EventType.Raid)));
        player.Wander(Clicks);
        player.GoHome();
    }

    [TestCase("ShipTemplateList", "ship_galleon_ghost")]
    [TestCase("CaptainTemplateList", "captain_reek")]
    [TestCase("ShipGear", "gear_keel_common")]
    [TestCase("BoosterTemplateList", "booster_fog")]
    [TestCase("AchievementTemplateList", "ach_coins")]
    [TestCase("BattlePassTemplateList", "season_june")]
    [TestCase("ItemUpgradeTemplateList", "weapon_iron_cannon_10")]
    [TestCase("ItemUpgradeTemplateList", "weapon_iron_cannon_", Description = "The item is still there, but no longer for players.")]
    [TestCase("ShipTemplateList", "ship_galleon_ghost", 1, Description = "The document has an older format, too.")]
    public void What_he_has_returns_with_the_row(string table, string row, int formatsAgo = 0)
    {
        // The tests may run in parallel, so each has its own world and folder.
        using var folder = new TemporaryFolder();
        using var world = new World(1) { Templates = { Content = GameContent.Shared } };
        GameStart.Prepare(world);
        Device.Current.SavedFolder = folder.Path;
        GameDataLoader.Instance.CheckDataIsLoaded();
        Utils.UpdateTimeDiff(storedAt);
        var before = Possessions(stored);
        var old = JObject.Parse(stored);
        // With formatsAgo at 1 the document must also pass through the conversion from the
        // preceding format while the row is missing.
        old["version"] = SimulatorProfileContainer.CurrentVersion - formatsAgo;

        LeaveOut(table, row);
        // The row must really be missed in between, or the final comparison would prove nothing.
        Assert.That(before.Except(Possessions(old.ToString())), Is.Not.Empty);
        // Saved while the row is still absent. What was lost can return later just if this text
        // carries it along.
        var kept = ServerDataConverter.Serialize(ServerConnection.Instance.simulator.userData);
        var player = ServerDataConverter.ConvertUserProfile(ServerDataConverter.Deserialize<SimulatorProfileContainer>(kept)!.profile)!;
        // The client must be able to build every remaining ship from the saved profile, not merely
        // read it.
        Assert.That(() => player.ships.ConvertAll(ship => new Ship(ship, false, player)), Throws.Nothing);

        // Drops the shortened table and reads the full ones again.
        GameDataLoader.Instance.Reset();
        GameDataLoader.Instance.CheckDataIsLoaded();
        // A set difference: it reports what is missing from the earlier possessions and ignores
        // anything gained since.
        Assert.That(before.Except(Possessions(kept)), Is.Empty);
    }

    /// <summary>All seasons are gone, or another would take its place.</summary>
    [Test]
    public void What_he_earned_in_a_season_is_paid_even_if_it_returns_after_its_end()
    {
        const int MonthsLater = 90 * 24 * 60 * 60;
        using var folder = new TemporaryFolder();
        using var world = new World(1);
        Device.Current.SavedFolder = folder.Path;
        GameDataLoader.Instance.CheckDataIsLoaded();
        Utils.UpdateTimeDiff(storedAt);
        var document = JObject.Parse(stored);
        // Enough points that there is a reward to be paid once the season has ended.
        document["profile"]!["battle_pass"]!["points"] = 1000;
        LeaveOut("BattlePassTemplateList", "season_");
        // Called for its effect, not its result: it loads the document into the rules while no
        // season exists, so that the next line can save that state.
        Possessions(document.ToString());
        var kept = ServerDataConverter.Serialize(ServerConnection.Instance.simulator.userData);

        GameDataLoader.Instance.Reset();
        GameDataLoader.Instance.CheckDataIsLoaded();
        // 90 days take the clock past the season's end, so its rewards must turn up as those of a
        // previous pass.
        Utils.UpdateTimeDiff(storedAt + MonthsLater);
        Possessions(kept);
        Assert.That(ServerConnection.Instance.simulator.userData.profile.previousBattlePassReward?.IsEmpty(), Is.False);
    }

    /// <summary>
    /// Rows are matched by the beginning of their id, so "season_" removes every season and
    /// "weapon_iron_cannon_" all upgrades of that weapon. Rows without an id stay. The shortened
    /// table remains in force until the loader is reset and loads again.
    /// </summary>
    static void LeaveOut(string table, string row)
    {
        using var file = new StreamReader(Utils.OpenDataFile(table));
        var others = JArray.Parse(file.ReadToEnd()).Where(one => ((string?)one["id"])?.StartsWith(row) != true);
        var without = GameDataLoader.NewTables().Single(other => other.GetFileName() == table);
        without.MakeCurrent();
        without.Load(TestTable.Stream(new JArray(others).ToString()));
    }

    /// <summary>What he has reached, without where it is.</summary>
    static string[] Possessions(string document)
    {
        var rules = ServerConnection.Instance.simulator;
        // A save still waiting belongs to the document loaded before and must not be mixed up with
        // the new one.
        rules.ForgetPendingSave();
        rules.InitProfile(document);
        var (data, player) = (rules.userData, rules.userData.profile);
        // Each possession becomes one line of text, so two states can be compared as sets. A
        // changed level, count or number of cells makes a different line and shows up as a loss.
        return
        [
            .. player.ships.Select(ship => $"{ship.templateId} with {player.equipmentMap[ship.id!].Count} cells in {player.shipyard.Contains(ship.id)}"),
            .. player.captains.Select(captain => $"{captain.templateId} {captain.upgradeLevel}"),
            .. player.shipGear.Select(gear => $"{gear.templateId} {gear.id}"),
            .. player.boosters.Select(booster => $"{booster.templateId} {booster.count}"),
            .. player.itemUpgrades.Select(item => $"{item.Key} {item.Value.level}"),
            .. data.achievements!.Select(achievement => $"{achievement.CurrentStageId} {achievement.Value}"),
            $"{player.battlePass?.id} {player.battlePass?.points}",
        ];
    }
}

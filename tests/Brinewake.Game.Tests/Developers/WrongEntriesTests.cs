/*
 * Puts typing errors into the text of the game's sheets while TablesCheck reads them, and expects
 * each to be reported at its cell; the files themselves are not changed. CheckThem runs the check
 * once with all entries in place and keeps the faults, in which each case then looks for its own.
 * Errors that would upset many other rows get a run to themselves and must give exactly one fault.
 * The last test demands that the unchanged sheets have no faults, and the tests for a single fault
 * depend on that.
 */
using System.Text.RegularExpressions;
using Brinewake.Program.Checks;
using Brinewake.Program.Sheets;

namespace Brinewake.Game.Tests.Developers;

/// <summary>Typing errors in the sheets. All are made at once, so the tables are only read once, and none may hide another.</summary>
public class WrongEntriesTests
{
    /// <summary>
    /// Row is the text of a row's first cell, Column a name from the header line, Text what is
    /// written into that cell, and Fault a part of the expected message. The row "id" is the header
    /// line itself, so such an entry misspells the name of a column. Entries of one sheet are
    /// applied from top to bottom: one that changes an id or a column name must come after the
    /// others that use the old name.
    /// </summary>
    static readonly (string Sheet, string Row, string Column, string Text, string Fault)[] entries =
    [
        // columns, keys and parameters
        ("PatchNoteTemplateList", "id", "left_image", "left_imge", "nothing reads this column. Did you mean 'left_image'?"),
        ("RaidSettings", "stop_after_victory", "key", "stop_after_victry", "There is no 'stop_after_victry'. Did you mean 'stop_after_victory'?"),
        ("ShortEvents", "frost", "milestones", """{"reward_tag_prefix":"weather","reward_point_step":100}""", "Did you mean 'reward_points_step'?"),
        ("GameParameters", "ship_min_power", "id", "ship_min_powr", "There is no such parameter. Did you mean 'ship_min_power'?"),
        ("GameParameters", "rate_me_cooldown", "value", "soon", "'soon'"),
        ("GameParameters", "medals_for_captain_fragment", "value", "", "''"),
        ("GameParameters", "adaptive_offer_min_ship_id", "value", "ship_frigate_hern", "Did you mean 'ship_frigate_heron'?"),
        ("DailyTasksSettings", "min_tasks_by_activity_settings", "value", """{"battel":2}""", "Did you mean 'battle'?"),
        ("OffersShowRulesTemplateList", "offer_ship_osprey", "params", "offer_shp", "'offer_shp' is no parameter that a rule sets"),
        // conditions and restrictions
        ("OffersShowRulesTemplateList", "offer_start", "triggers_value", "four,5", "'four'"),
        ("RateMeTemplateList", "rate_after_league", "triggers", "skirmish_strek", "Did you mean 'skirmish_streak'?"),
        ("ShopSales", "first_purchase", "trigger_groups", """[{"id":"first","triggers":["sum_purchase"],"triggers_value":["1"]}]""", "знак"),
        ("DailyTaskTemplateList", "daily_booster", "restrictions_args", "bosters", "Did you mean 'boosters'?"),
        ("AchievementTemplateList", "ach_streak_1", "base", "achieve_strek", "Did you mean 'achieve_streak'?"),
        // rewards
        ("ShopContentList", "day_weapon", "*reward", "random_fragment:weapn*6", "'weapn' is no kind of item. Did you mean 'weapon'?"),
        ("ShopContentList", "day_fitting", "*reward", "gear_random:mythic", "'mythic' is no rarity"),
        ("ShopContentList", "gear_boxes", "*reward", "lootbox*3", "'lootbox' needs the name of a loot box"),
        ("ShopContentList", "gems_small", "*reward", "hard:5", "Write a number as hard*60"),
        ("ShopContentList", "coins_small", "*reward", "sotf*600", "Did you mean 'soft'?"),
        ("ShopContentList", "coins_medium", "*reward", "soft*0", "this gives the player nothing"),
        ("RewardTemplateList", "event_lose", "reward", "short_event_points:fogg*6", "Did you mean 'fog'?"),
        ("LootBoxTemplateList", "lootbox_crate", "*reward", "~60 soft*40; ~30 hard*1", "!= 100"),
        // references
        ("SkirmishTipTemplateList", "winifred", "counter_template", "ramp_22", "'ramp_22' is no build"),
        ("ShopSales", "weekend_tickets", "value", """[{"product":"bp_premum","sku":"a","benefit":"30%"}]""", "Did you mean 'bp_premium'?"),
        ("CaptainUpgradeTemplateList", "captain_reek", "abilities_upgrade", "2: crew_ap_push strenth 1", "'strenth' is no value of 'crew_ap_push'"),
        ("AbilityTemplateList", "crew_heal_aura", "value1", "zone:E-2|W-2,heal:1%,cooldwn:1,fx:fx_heal", "Key cooldown not present in data"),
        ("WeightTemplateList", "crew", "function", "ItemTyp", "Did you mean 'ItemType'?"),
        ("ShipTemplateList", "ship_sloop_gull", "slot_array", "e1s4e1|s6|u9,1s4u1,1", "hull upgrade 9 has no price"),
        // pictures and texts
        ("ShopContentList", "medals_large", "image", "medls_large", "'Shop/medls_large' is no picture. Did you mean 'Shop/medals_large'?"),
        ("BattlePassTemplateList", "season_march", "icon", "season_strms", "Did you mean 'season_storms'?"),
        ("AbilityTemplateList", "crew_cap_brave", "value1", "duration:5,fx:fx_cher", "Did you mean 'effects/fx_cheer'?"),
        ("CampaignTemplateList", "camp_1_1_1", "icon", "quil", "Did you mean 'avatars/quill'?"),
        ("AchievementTemplateList", "ach_shopper_1", "icon", "shoper", "Did you mean 'Achievements/shopper'?"),
        ("BattlePassTemplateList", "season_february", "title", "season_lantern", "'battle_pass_season_lantern' is no text"),
        ("ShopContentList", "set_gunner", "name", "shop_name_set_guner", "Did you mean 'shop_name_set_gunner'?"),
        ("ShortEvents", "raid", "announcement", """{"content":[{"text_id":"ruls"}]}""", "Did you mean 'announcement_data_raid_rules'?"),
        ("ShortEvents", "rain", "push_message", "rainn", "Did you mean 'push_text_short_event_rain'?"),
        // numbers and their order
        ("LevelTemplateList", "level30", "id", "level31a", "here 'level30' is expected"),
        ("AmuletsTemplateList", "amulet_rope_fender", "price", "-8", "a negative number has no meaning here"),
        ("WeaponTemplateList", "weapon_bronze_mortar", "battle_rating", "5,1,0", "four numbers are needed"),
        ("BoosterTemplateList", "booster_spyglass", "level_required", "90", "the highest level is 60"),
        ("ArmadaRewards", "armada_2", "rating_to_reach", "12", "12 is not above 50"),
        ("SkirmishLeagueTemplateList", "lagoon", "from_rating", "300", "'cove' ends at 200"),
        ("ShopContentList", "coins_large", "price", "", "this must not be empty"),
        ("BattlePassTemplateList", "season_april", "milestones", "thirty", "'thirty'"),
    ];

    /// <summary>
    /// Filled once by CheckThem before the first case runs and only read after that, so the cases
    /// do not depend on their order.
    /// </summary>
    IReadOnlyCollection<string> faults = [];

    /// <summary>
    /// Checking all sheets again for each entry would repeat the same reading for every case.
    /// TablesCheck asks Read for the text of a sheet by its name and so gets the altered one.
    /// </summary>
    [OneTimeSetUp]
    public void CheckThem() => faults = TablesCheck.FaultsOf(new(Read));

    /// <summary>
    /// Hands over the entries of all sheets without their faults; the overload below picks those
    /// that belong to the sheet.
    /// </summary>
    static string? Read(string sheet) => Read(sheet, entries.Select(entry => (entry.Sheet, entry.Row, entry.Column, entry.Text)));

    /// <summary>
    /// Returns the text of one sheet after the changes meant for it, applied in the given order.
    /// Changes for other sheets are skipped, so a caller can pass the same list whatever sheet is
    /// asked for. With an empty list the sheet comes back with its cells unchanged.
    /// </summary>
    static string? Read(string sheet, IEnumerable<(string Sheet, string Row, string Column, string Text)> changes)
    {
        var file = Path.Combine(Workbook.Folder, sheet + ".tsv");
        // Null tells the check that there is no such sheet, and leaves it to the check what to
        // make of that.
        if (!File.Exists(file)) return null;
        var lines = File.ReadAllLines(file);
        foreach (var change in changes.Where(change => change.Sheet == sheet))
        {
            // The search runs over lines that earlier changes have already altered. A row or
            // column that is not found gives -1, and the indexing below then throws, so an entry
            // that no longer fits the sheets does not go unnoticed.
            var (line, column) = Find(lines, change.Row, change.Column);
            // Split keeps empty cells, also those at the end of a line, so joining them again
            // changes nothing but the one cell.
            var cells = lines[line].Split('\t');
            cells[column] = change.Text;
            lines[line] = string.Join('\t', cells);
        }
        // Whatever line ends the file has, the result uses a plain line feed and has none after
        // the last line. The tests below split the text and search it by that character.
        return string.Join('\n', lines);
    }

    static (int Line, int Column) Find(string[] lines, string row, string column) =>
        (Array.FindIndex(lines, line => line.Split('\t')[0] == row), Array.IndexOf(lines[0].Split('\t'), column));

    /// <summary>
    /// NUnit needs a static source, which is why the entries are static too. The name shows the
    /// sheet, the column and the wrong text, so a failed case can be recognised in the list without
    /// its parameters.
    /// </summary>
    static IEnumerable<TestCaseData> Cases => entries.Select(entry =>
        new TestCaseData(entry.Sheet, entry.Row, entry.Column, entry.Text, entry.Fault).SetName($"{entry.Sheet}: {entry.Column}={entry.Text}"));

    [TestCaseSource(nameof(Cases))]
    public void A_wrong_entry_is_named_with_its_cell(string sheet, string row, string column, string text, string fault)
    {
        // The place is looked up in the unchanged file, because the entry may have replaced the
        // very id or column name that is searched for. It holds for the altered text too, since no
        // entry adds or removes a line or a cell.
        var (line, place) = Find(File.ReadAllLines(Path.Combine(Workbook.Folder, sheet + ".tsv")), row, column);
        // The position of the cell's first character, counted from 1: the length of each cell
        // before it, one more for each tab, and 1. After the cells "ab" and "c" this is 3 + 2 + 1
        // = 6. The altered text is measured, as another entry may have changed the length of an
        // earlier cell in the same row.
        var at = Read(sheet)!.Split('\n')[line].Split('\t').Take(place).Sum(cell => cell.Length + 1) + 1;
        Assert.That(faults.Where(found => found.StartsWith($"sheets/{sheet}.")),
            Has.Some.StartsWith($"sheets/{sheet}.tsv({line + 1},{at}): ").And.Contains(fault));
    }

    /// <summary>Each of these would break many other rows or checks.</summary>
    [TestCase("BattlePassTemplateList", "id", "end_date", "end_dte", "Did you mean 'end_date'?")]
    [TestCase("BattlePassTemplateList", "season_may", "reward_tag_prefix", "season3_", "'season3_milestone0_free' is no reward tag")]
    [TestCase("CampaignTemplateList", "camp_2_0_0", "ship_class_restrictions", "brg", "Did you mean 'brig'?")]
    [TestCase("EquipmentTemplateList", "start_brig_tern", "captain", "captain_quil,2", "Did you mean 'captain_quill'?")]
    [TestCase("EquipmentTemplateList", "SkirmishEnemy1", "id", "SkirmishEnemy12", "there is no 'SkirmishEnemy1'")]
    [TestCase("AchievementTemplateList", "ach_coins_1", "conditions", "currency_typ", "Did you mean 'currency_type'?")]
    [TestCase("RaidSettings", "default_name_boss", "key", "default_name_bos", "Did you mean 'default_name_boss'?")]
    [TestCase("RewardTemplateList", "raid_prize_2_{4}", "tag", "raid_prize_2_{44}", "nothing in the game gives the reward 'raid_prize_2_44'")]
    [TestCase("ShipTemplateList", "*", "name", "{shot}", "Did you mean 'short'?")]
    [TestCase("WeaponTemplateList", "*", "visible_stats", "damage_ship,weigt", "Did you mean 'weight'?")]
    public void One_wrong_entry_is_one_fault(string sheet, string row, string column, string text, string fault) =>
        Assert.That(TablesCheck.FaultsOf(new(name => Read(name, [(sheet, row, column, text)]))).Single(), Does.Contain(fault));

    /// <summary>Some editors remove tabs at the end of a line. The row is then left out.</summary>
    [Test]
    public void A_row_without_its_last_cell_is_one_fault() =>
        Assert.That(TablesCheck.FaultsOf(new(name => Read(name, []) is { } sheet ? Regex.Replace(sheet, "(\nseason_may.*)\t", "$1") : null)).Single(),
            Does.Contain("season_may: ").And.Contain(" cells under "));

    /// <summary>
    /// Without a reader of its own the check takes the sheets as they are. If this test fails, look
    /// at it first: a fault in the sheets themselves also adds a second one to the tests that
    /// expect a single fault.
    /// </summary>
    [Test]
    public void The_games_own_sheets_have_none() => Assert.That(TablesCheck.FaultsOf(new()), Is.Empty);
}

/*
 * Judges numbers and empty cells by the text of the sheets, not by the loaded templates, so that a
 * fault can be placed at its row and column. For each file, Run first goes through the numeric
 * columns, where CheckNumbers compares cells with fixed limits and with each other, and then
 * through the rows, where CheckNeeded looks for what is missing. Only the limit for required
 * levels comes from a loaded table. Numbers splits a cell into its parts for both.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Brinewake.Program.Sheets;

namespace Brinewake.Program.Checks.Tables;

/// <summary>
/// Numbers make sense: none is negative without a meaning, shares are no more than the whole, and players can reach every level. Cells that a row
/// cannot do without are filled.
/// </summary>
sealed partial class RangesCheck : ITableCheck
{
    /// <summary>
    /// A cell of these types holds one number or several with separators between them. Columns of
    /// other declared types are not checked as numbers.
    /// </summary>
    static readonly HashSet<Type> numbers =
        [typeof(int), typeof(float), typeof(int[]), typeof(float[]), typeof(TemplateParameter), typeof(FloatRange), typeof(IntRange)];
    /// <summary>Columns in which a negative number means "none".</summary>
    static readonly HashSet<string> mayBeNegative = ["shot_angle_limit", "attack_range_radius", "stay_in_shop_extra_time"];

    /// <summary>Columns that do nothing, or stop the game, without a number above 0.</summary>
    static readonly Dictionary<string, string[]> needed = new()
    {
        ["WeaponTemplateList"] = ["health", "weight", "accuracy", "shots_per_reload", "max_attack_distance"],
        ["CrewTemplateList"] = ["health", "speed"],
        ["UtilityEquipmentTemplateList"] = ["health", "weight"],
        ["ShipTemplateList"] = ["health"],
        ["AmuletsTemplateList"] = ["price"],
        ["AchievementTemplateList"] = ["base_arg"],
        ["DailyTaskTemplateList"] = ["base_arg"],
        ["FactionMissionTemplateList"] = ["base_arg", "points"],
        ["DailyTasksMilestoneTemplateList"] = ["required_points"],
        ["BattlePassTemplateList"] = ["milestones", "points_per_milestone"],
        ["LevelRankList"] = ["count"],
        ["ArmadaRewards"] = ["rating_to_reach"],
        ["PatchNoteTemplateList"] = ["news_version"],
    };

    /// <summary>Columns without which a row is of no use, or stops the game.</summary>
    static readonly Dictionary<string, string[]> filled = new()
    {
        ["WeaponTemplateList"] = ["type", "damage_type", "attack_pattern", "shape", "weight_functions_new"],
        ["CrewTemplateList"] = ["type", "shape", "weight_functions_new"],
        ["UtilityEquipmentTemplateList"] = ["shape"],
        ["ShipTemplateList"] = ["class", "slot_array"],
        ["LevelTemplateList"] = ["reward"],
        ["ShopContentList"] = ["name", "image", "price"],
        ["ShopSales"] = ["type", "value", "trigger_groups"],
        ["ShopSalesAnnouncements"] = ["header", "description", "button_key"],
        ["OffersExtraList"] = ["name"],
        ["PatchNoteTemplateList"] = ["localization_key"],
        ["ShortEvents"] = ["icon", "image"],
        ["DialogsTemplateList"] = ["dialog_id", "text_localization_id"],
        ["DailyTaskTemplateList"] = ["title", "description"],
        ["AchievementTemplateList"] = ["reward"],
        ["MissionTemplateList"] = ["reward"],
        ["ArmadaRewards"] = ["reward"],
        ["DailyTasksMilestoneTemplateList"] = ["reward_tag"],
        ["RateMeTemplateList"] = ["reward_tag"],
        ["CampaignTemplateList"] = ["equipment_template_id", "reward"],
        ["SkirmishTipTemplateList"] = ["enemy_template", "counter_template", "tips_description"],
        ["BattlePassTemplateList"] = ["start_date", "end_date", "reward_tag_prefix"],
        ["FactionMissionTemplateList"] = ["faction_event_id"],
        ["FactionEventsSettingsList"] = ["factions", "percentage", "win_reward_tag", "lose_reward_tag"],
    };

    /// <summary>A number so much higher than all others of its column has a digit too many.</summary>
    const double MostAboveOthers = 200;

    public void Run(CheckedTables tables)
    {
        foreach (var file in tables.Files)
        {
            // Rows need not have the same columns, so the names are collected from all of them. A
            // column without a declared type counts as numeric if each of its cells is empty or a
            // single number, but not in a file of settings, where one column holds values of many
            // kinds.
            foreach (var column in file.Rows.SelectMany(row => row.Keys).Distinct().Where(column => IsNumeric(file, column)))
                CheckNumbers(tables, file, column);
            foreach (var row in file.Rows) CheckNeeded(tables, file.Name, row);
        }
    }

    /// <summary>Some columns are read without a declaration of their type.</summary>
    static bool IsNumeric(DataFile file, string column) => file.TypeOf(column) is { } type ? numbers.Contains(type)
        : !file.IsSettings && file.Rows.Select(row => row.GetValueOrDefault(column, ""))
            .All(text => text.Length == 0 || double.TryParse(text, CultureInfo.InvariantCulture, out _));

    static void CheckNumbers(CheckedTables tables, DataFile file, string column)
    {
        // Each number keeps its row, so a cell with several can be reported more than once. '5%;x'
        // gives 5 and 1, because a part that is no number counts as 1.
        var cells = file.Rows.SelectMany(row => Numbers(row.GetValueOrDefault(column, "")).Select(number => (Row: row, Number: number))).ToList();
        foreach (var (row, number) in cells)
            if (Fault(column, number) is { } fault) tables.ComplainAt(file.Name, row.Id, column, $"{number}: {fault}");
        // At least four different numbers are needed for a judgement, and repeats count once, so
        // that a mistake made twice does not hide itself. With 1, 2, 5 and 3000 the limit is 5 *
        // 200 = 1000, and 3000 is reported. The next number counts as at least 1, so among small
        // fractions the limit is 200: 0.1, 0.2, 0.3 and 90 pass.
        if (cells.DistinctBy(cell => cell.Number).OrderByDescending(cell => cell.Number).ToArray() is [var highest, var next, _, _, ..]
            && highest.Number > Math.Max(1, next.Number) * MostAboveOthers)
            tables.ComplainAt(file.Name, highest.Row.Id, column, $"{highest.Number} is far above all others, which are {next.Number} at most");
    }

    static void CheckNeeded(CheckedTables tables, string table, Row row)
    {
        // One number above 0 is enough, so '0,0,5' passes. An empty or absent cell gives no
        // numbers and is reported, but a text that is no number counts as 1 and passes here.
        foreach (var column in needed.GetValueOrDefault(table, []))
            if (!Numbers(row.GetValueOrDefault(column, "")).Any(number => number > 0))
                tables.ComplainAt(table, row.Id, column, "a number above 0 is needed");
        // The rating may be empty. Otherwise only the number of parts is compared: '1,2,3' is
        // reported, '1,2,3,4' is not.
        if (row.GetValueOrDefault("battle_rating", "") is { Length: > 0 } ratings && ratings.Split(',').Length != 4)
            tables.ComplainAt(table, row.Id, "battle_rating", "four numbers are needed: for cannons, shooting, boarding and defence");
        // A column that the row does not have counts as empty.
        foreach (var column in filled.GetValueOrDefault(table, []).Where(column => row.GetValueOrDefault(column, "").Length == 0))
            tables.ComplainAt(table, row.Id, column, "this must not be empty");
    }

    /// <summary>
    /// The first rule that applies gives the reason, or null if the number is fine. A drop_chance
    /// of 50 passes, since it is measured against 100, while 50 in another column that ends in
    /// 'chance' is above the whole of 1. Columns in mayBeNegative skip only the first rule.
    /// </summary>
    static string? Fault(string column, double number) =>
        number < 0 && !mayBeNegative.Contains(column) ? "a negative number has no meaning here"
        : number > 100 && column == "drop_chance" ? "100 is the whole"
        : number > 1 && Share().IsMatch(column) ? "1 is the whole, and 0.5 is half of it"
        : column == "level_required" && number > LevelTemplateList.Count ? $"the highest level is {LevelTemplateList.Count}"
        : null;

    /// <summary>Texts that are not numbers are reported where the game reads them.</summary>
    static IEnumerable<double> Numbers(string text) => text.Length == 0 ? [] : text.Split(',', ';', '/')
        .Select(part => double.TryParse(part.TrimEnd('%'), CultureInfo.InvariantCulture, out var number) ? number : 1);

    /// <summary>
    /// Matches the end of a name, so 'crit_chance' and 'accuracy' are shares. The lookbehind keeps
    /// out names that end in 'drop_chance', and 'hull_cover' must be the whole name.
    /// </summary>
    [GeneratedRegex("accuracy$|(?<!drop_)chance$|^hull_cover$")] private static partial Regex Share();
}

/*
 * Expands each captain's line into one row per level. Make joins the line to the captain and his
 * crew unit, checks the number of levels and splits the two ability cells by level with Entries.
 * Level then calculates prices and gains, and Make adds what the ability cells say for that level.
 * Bad input ends in a BadDataException with a message for the sheet's author.
 */
using System.Globalization;

namespace Brinewake.Program.Sheets;

/// <summary>Calculates the levels of each captain from the price of hiring him.</summary>
sealed class CaptainUpgradeRows : IRows
{
    /// <summary>
    /// Factors on the price of hiring, not on the previous level: with a soft_price of 1000, level
    /// 2 costs 300 and level 3 costs 450. The three arrays are indexed by level - 1 and must stay
    /// equally long, as only the length of coins is checked.
    /// </summary>
    static readonly double[] coins = [1, 0.3, 0.45, 0.65, 0.9, 1.2, 1.6, 2.1], medals = [1, 0.3, 0.4, 0.5, 0.7, 0.9, 1.2, 1.5];
    static readonly int[] fragments = [0, 3, 5, 6, 8, 9, 10, 13];

    public string File => "CaptainUpgradeTemplateList";

    public IEnumerable<Row> Make(Workbook book)
    {
        var units = book.Read("CrewTemplateList").ToLookup(row => row.Id);
        var captains = book.Read("CaptainTemplateList").ToLookup(row => row.Id);
        return book.Each(File, captain =>
        {
            // A lookup returns an empty sequence for an unknown key, so a captain without a
            // matching template or unit gets null here, and his rows get no parameters.
            var unit = captains[captain.Get("template_id")].SelectMany(row => units[row.Get("crew_template_id")]).FirstOrDefault();
            var levels = captain.Number("levels");
            if (levels < 1 || levels > coins.Length) throw new BadDataException($"a captain has 1 to {coins.Length} levels");
            var unlocks = Entries(captain.Get("ability_unlock"), ",", levels);
            var upgrades = Entries(captain.Get("abilities_upgrade"), "; ", levels);
            return Enumerable.Range(1, levels).Select(level => Level(captain, unit, level)
                .With("ability_unlock", unlocks.GetValueOrDefault(level), from: "ability_unlock")
                .With("abilities_upgrade", Upgrade(upgrades.GetValueOrDefault(level)), from: "abilities_upgrade"));
        });
    }

    /// <summary>
    /// A captain whose soft_price is 0 needs no fragments at any level. Level 1 is the captain as
    /// hired and improves nothing.
    /// </summary>
    static Row Level(Row captain, Row? unit, int level)
    {
        var id = captain.Get("template_id");
        return new Row(captain)
            .With("id", $"{id}_{level}")
            .With("template_id", id)
            .With("level", level)
            .With("soft_price", Math.Round(captain.Number("soft_price") * coins[level - 1]))
            .With("medal_price", Math.Round(captain.Number("medal_price") * medals[level - 1]))
            .With("fragment_price", captain.Number("soft_price") == 0 ? 0 : fragments[level - 1])
            .With("parameters", Gains.Write(level == 1 || unit == null ? [] : Parameters(unit)));
    }

    static IEnumerable<(string, string)> Parameters(Row unit)
    {
        yield return ("health", "7%");
        yield return ("melee_damage", "7%");
        // Only units with a ranged attack have this damage to improve.
        if (unit.Get("range_attack_type").Length > 0) yield return ("range_damage_crew", "7%");
    }

    /// <summary>Reads entries that begin with their level, such as "3: ability key value; 5: …".</summary>
    static Dictionary<int, string> Entries(string text, string separator, int levels)
    {
        // A level without an entry is simply absent, so that the caller gets null for it. A second
        // entry for a level is an error, because one of the two would be lost.
        var entries = new Dictionary<int, string>();
        foreach (var entry in text.Split(separator, StringSplitOptions.RemoveEmptyEntries))
            if (!int.TryParse(entry.Split(':')[0], CultureInfo.InvariantCulture, out var level) || level < 1 || level > levels)
                throw new BadDataException($"'{entry}' does not begin with a level from 1 to {levels}");
            else if (!entries.TryAdd(level, entry[(entry.IndexOf(':') + 1)..].Trim()))
                throw new BadDataException($"level {level} has two entries");
        return entries;
    }

    /// <summary>
    /// Exactly three words, separated by single spaces, are accepted: "ability key 5" becomes
    /// {"ability":{"key":"5"}}. No entry gives an empty object.
    /// </summary>
    static string Upgrade(string? entry) => entry?.Split(' ') switch
    {
        null => "{}",
        [var ability, var key, var value] => $$$"""{"{{{ability}}}":{"{{{key}}}":"{{{value}}}"}}""",
        _ => throw new BadDataException($"'{entry}' is not an ability, the name of its value and what is added to it"),
    };
}

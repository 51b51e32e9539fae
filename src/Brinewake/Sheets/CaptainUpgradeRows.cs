namespace Brinewake.Program.Sheets;

/// <summary>Calculates the levels of each captain from the price of hiring him.</summary>
sealed class CaptainUpgradeRows : IRows
{
    static readonly double[] coins = [1, 0.3, 0.45, 0.65, 0.9, 1.2, 1.6, 2.1], medals = [1, 0.3, 0.4, 0.5, 0.7, 0.9, 1.2, 1.5];
    static readonly int[] fragments = [0, 4, 7, 11, 16, 22, 30, 40];

    public string File => "CaptainUpgradeTemplateList";

    public IEnumerable<Row> Make()
    {
        var units = Sheet.Read("CrewTemplateList").ToDictionary(row => row.Id);
        var captains = Sheet.Read("CaptainTemplateList").ToDictionary(row => row.Id);
        return from captain in Sheet.Read(File)
               let unit = units.GetValueOrDefault(captains[captain.Get("template_id")].Get("crew_template_id"))
               from level in Enumerable.Range(1, captain.Number("levels"))
               select Level(captain, unit, level);
    }

    static Row Level(Row captain, Row? unit, int level)
    {
        var id = captain.Get("template_id");
        return new Row(captain.Place)
            .With("id", $"{id}_{level}")
            .With("template_id", id)
            .With("level", level)
            .With("soft_price", Math.Round(captain.Number("soft_price") * coins[level - 1]))
            .With("medal_price", Math.Round(captain.Number("medal_price") * medals[level - 1]))
            .With("fragment_price", captain.Number("soft_price") == 0 ? 0 : fragments[level - 1])
            .With("parameters", Gains.Write(level == 1 || unit == null ? [] : Parameters(unit)))
            .With("ability_unlock", captain.List("ability_unlock").Select(entry => entry.Split(':'))
                .FirstOrDefault(entry => entry[0] == $"{level}")?[1])
            .With("abilities_upgrade", AbilityUpgrades(captain, level));
    }

    static IEnumerable<(string, string)> Parameters(Row unit)
    {
        yield return ("health", "7%");
        yield return ("melee_damage", "7%");
        if (unit.Get("range_attack_type").Length > 0) yield return ("range_damage_crew", "7%");
    }

    /// <summary>Reads entries such as "3: ability key value; 5: …".</summary>
    static string AbilityUpgrades(Row captain, int level) =>
        captain.Get("abilities_upgrade").Split("; ").Select(entry => entry.Split([": ", " "], StringSplitOptions.None))
            .Where(entry => entry[0] == $"{level}")
            .Select(entry => $$$"""{"{{{entry[1]}}}":{"{{{entry[2]}}}":"{{{entry[3]}}}"}}""")
            .FirstOrDefault("{}");
}

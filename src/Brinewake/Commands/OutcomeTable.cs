using Brinewake.Program.Hosting;
using Brinewake.Program.Rivals;

namespace Brinewake.Program.Commands;

/// <summary>Prints the results of predefined opponents against the decks that players typically have when they meet them.</summary>
static class OutcomeTable
{
    static readonly string[] ends = [Utils.WriteEnum(EndGameType.ShipDestroyed), Utils.WriteEnum(EndGameType.Boarding),
        Utils.WriteEnum(EndGameType.SailorsDestroyed)];

    public static void PrintRamp(Func<string, string, IEnumerable<BattleOutcome>> fight)
    {
        PrintHead();
        var all = new List<BattleOutcome>();
        foreach (var (number, name) in Opponents())
        {
            var battles = fight($"ramp_{number}", $"SkirmishEnemy{number}").ToArray();
            Print(name, battles);
            all.AddRange(battles);
        }
        Print("all", all);
    }

    static (int, string)[] Opponents()
    {
        using var world = TableWorld.Open();
        return [.. Enumerable.Range(0, EquipmentTemplateList.GetSkirmishPredefinedEnemiesCount())
            .Select(number => (number, Localization.Instance.Get($"skirmish_tutorial_enemy_name_{number}")))];
    }

    /// <param name="stages">Only stages whose id begins with this text, or null for all.</param>
    public static void PrintCampaign(string? stages, Func<Func<int, BattleOutcome>, IEnumerable<BattleOutcome>> fight)
    {
        var met = Stages(stages is null or ['-', ..] ? "" : stages);
        if (met.Length == 0) throw new BadOptionException($"The campaign has no stage whose id begins with '{stages}'.");
        PrintHead();
        foreach (var (stage, type, decks) in met)
            Print($"{stage} {type}", [.. fight(seed =>
            {
                using var runner = new BattleRunner(() =>
                    BuildProfiles.Meet(decks[seed % decks.Length].Profile("player"), BuildProfiles.Create(stage, "enemy")), seed);
                return runner.Run();
            })]);
    }

    /// <summary>
    /// The player uses the same ship as his opponent, one level after she is unlocked, with a deck for each fighting style in turn.
    /// </summary>
    static (string Build, CampaignType Type, Rival[] Decks)[] Stages(string beginning)
    {
        using var world = TableWorld.Open();
        var pool = Rival.Read().ToArray();
        var result = new List<(string, CampaignType, Rival[])>();
        ShipTemplate ship = null!;
        foreach (var stage in CampaignTemplateList.Iterator.Order())
        {
            // Forts cannot be bought, so the player keeps the previous ship.
            if (EquipmentTemplateList.Get(stage.equipmentTemplateId).ShipTemplate is { isUnavailableForUser: false } met) ship = met;
            if (stage.id.StartsWith(beginning, StringComparison.Ordinal))
                result.Add((stage.equipmentTemplateId, stage.type,
                    [.. Style.All.Select(style => Plan.Of(pool.First(rival => rival.Ship == ship.id && rival.Style == style.Name),
                        style).Build(ship.levelRequired + 1)).OfType<Rival>()]));
        }
        return [.. result];
    }

    static void PrintHead() => Console.WriteLine($"{"opponent",-24}{"won",6}{"10 %",8}{"half",6}{"90 %",6}{"sunk",8}{"boarded",9}{"overboard",11}");

    static void Print(string name, IReadOnlyCollection<BattleOutcome> battles)
    {
        var seconds = battles.Select(battle => battle.seconds).Order().ToArray();
        var shares = ends.Select(end => Share(battle => battle.end == end)).ToArray();
        Console.WriteLine($"{name,-24}{Share(battle => battle.winner == "player"),6}{Second(0.1),6:0} s{Second(0.5),4:0} s{Second(0.9),4:0} s{shares[0],8}{shares[1],9}{shares[2],11}");

        string Share(Func<BattleOutcome, bool> counts) => $"{100.0 * battles.Count(counts) / battles.Count:0} %";
        double Second(double share) => seconds[(int)(share * (seconds.Length - 1))];
    }
}

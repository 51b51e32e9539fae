/*
 * Prints a table of the scripted opponents, one row each and a last row over all battles.
 * Opponents reads numbers and names from a temporary World, then Print sums up what `fight`
 * returns for the builds "ramp_N" and "SkirmishEnemyN".
 */
namespace Brinewake.Program.Commands;

/// <summary>How the scripted opponents fare against the deck that a player has when he meets them.</summary>
static class RampTable
{
    /// <summary>
    /// Print addresses these by index, so they must stay in the order of the last three headings.
    /// </summary>
    static readonly string[] ends = [Utils.WriteEnum(EndGameType.ShipDestroyed), Utils.WriteEnum(EndGameType.Boarding), Utils.WriteEnum(EndGameType.SailorsDestroyed)];

    public static void Print(Func<string, string, IEnumerable<BattleOutcome>> fight)
    {
        Console.WriteLine($"{"opponent",-24}{"won",6}{"10 %",8}{"half",6}{"90 %",6}{"sunk",8}{"boarded",9}{"overboard",11}");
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
        // The content is set before Prepare, and the game data is loaded before the template list
        // and the names are read.
        using var world = new World(seed: 1) { Templates = { Content = GameContent.Shared } };
        GameStart.Prepare(world);
        GameDataLoader.Instance.CheckDataIsLoaded();
        return [.. Enumerable.Range(0, EquipmentTemplateList.GetSkirmishPredefinedEnemiesCount()).Select(number => (number, Localization.Instance.Get($"skirmish_tutorial_enemy_name_{number}")))];
    }

    /// <summary>
    /// `battles` must not be empty, as the percentiles index into the sorted durations.
    /// </summary>
    static void Print(string name, IReadOnlyCollection<BattleOutcome> battles)
    {
        var seconds = battles.Select(battle => battle.seconds).Order().ToArray();
        var shares = ends.Select(end => Share(battle => battle.end == end)).ToArray();
        Console.WriteLine($"{name,-24}{Share(battle => battle.winner == "player"),6}{Second(0.1),6:0} s{Second(0.5),4:0} s{Second(0.9),4:0} s{shares[0],8}{shares[1],9}{shares[2],11}");

        string Share(Func<BattleOutcome, bool> counts) => $"{100.0 * battles.Count(counts) / battles.Count:0} %";
        // The position is cut to a whole number: of 20 durations, 0.5 gives 9.5 and so index 9.
        double Second(double share) => seconds[(int)(share * (seconds.Length - 1))];
    }
}

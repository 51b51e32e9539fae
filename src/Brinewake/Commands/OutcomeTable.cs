/*
 * Turns battles into a table with one row per opponent. The caller passes `fight`, which decides
 * on seeds and threads, while the methods here choose the opponents and players. Each table first
 * reads its opponents from a TableWorld that is disposed before the first battle, then has them
 * fought and passes the outcomes to Print. Campaign and event battles go through Fight, which
 * starts a BattleRunner for one seed; the ramp only hands two build names to `fight`.
 */
using Brinewake.Program.Hosting;
using Brinewake.Program.Rivals;

namespace Brinewake.Program.Commands;

/// <summary>Prints how players fare against the opponents of single battles, each with what they usually own when they meet them.</summary>
static class OutcomeTable
{
    static readonly int[] levelsInEvents = [9, 14, 20, 26, 32];
    /// <summary>
    /// The order must match the columns sunk, boarded and overboard, since Print takes the shares
    /// by index.
    /// </summary>
    static readonly string[] ends = [Utils.WriteEnum(EndGameType.ShipDestroyed), Utils.WriteEnum(EndGameType.Boarding),
        Utils.WriteEnum(EndGameType.SailorsDestroyed)];

    public static void PrintRamp(Func<string, string, IEnumerable<BattleOutcome>> fight)
    {
        PrintHead();
        var all = new List<BattleOutcome>();
        foreach (var (number, name) in Opponents())
        {
            // Fought once and kept in an array, because Print goes through the outcomes several
            // times and the total row needs them again.
            var battles = fight($"ramp_{number}", $"SkirmishEnemy{number}").ToArray();
            Print(name, battles);
            all.AddRange(battles);
        }
        Print("all", all);
    }

    static (int, string)[] Opponents()
    {
        using var world = TableWorld.Open();
        // Collected into an array at once: a lazy query would read the names only after the world
        // is disposed.
        return [.. Enumerable.Range(0, EquipmentTemplateList.GetSkirmishPredefinedEnemiesCount())
            .Select(number => (number, Localization.Instance.Get($"skirmish_tutorial_enemy_name_{number}")))];
    }

    /// <param name="stages">Only stages whose id begins with this text, or null for all.</param>
    public static void PrintCampaign(string? stages, Func<Func<int, BattleOutcome>, IEnumerable<BattleOutcome>> fight)
    {
        // Text that starts with '-', such as the name of another option, is treated like null and
        // selects all stages. The empty beginning matches each id.
        var met = Stages(stages is null or ['-', ..] ? "" : stages);
        if (met.Length == 0) throw new BadOptionException($"The campaign has no stage whose id begins with '{stages}'.");
        PrintHead();
        foreach (var (build, type, players) in met)
            Print($"{build} {type}, {Levels(players)}", [.. fight(seed =>
                Fight(players, seed, player => BuildProfiles.Meet(player, BuildProfiles.Create(build, "enemy"))))]);
    }

    static (string Build, CampaignType Type, UsualPlayer[] Players)[] Stages(string beginning)
    {
        using var world = TableWorld.Open();
        var players = UsualPlayer.Read();
        // UsualPlayer.Before picks the players for a stage by its id. The filter compares
        // ordinally, so case matters in the beginning.
        return [.. CampaignTemplateList.Iterator.Where(stage => stage.id.StartsWith(beginning, StringComparison.Ordinal)).OrderBy(stage => stage.id)
            .Select(stage => (stage.equipmentTemplateId, stage.type, UsualPlayer.Before(stage.id, players)))];
    }

    /// <summary>The opponents in weekly events, which are created for each player.</summary>
    public static void PrintEvents(Func<Func<int, BattleOutcome>, IEnumerable<BattleOutcome>> fight)
    {
        var all = UsualPlayer.Read();
        PrintHead();
        foreach (var (name, booster) in Events())
            foreach (var level in levelsInEvents)
            {
                var players = UsualPlayer.At(level, all);
                // The opponent is generated inside the callback, from the level and rating of the
                // player whose turn it is, so battles in one row can have different opponents. The
                // booster is set after Meet, as battleParameters must exist by then.
                Print($"{name}, {Levels(players)}", [.. fight(seed => Fight(players, seed, player =>
                {
                    var own = new ServerProfileData { level = player.level, skirmishRating = player.skirmishRating };
                    BuildProfiles.Meet(player, ServerDataConverter.ConvertUserProfile(GeneratedOpponent.For(own, out _))!);
                    UserProfile.battleParameters!.eventBooster = booster;
                }))]);
            }
    }

    static (string Name, string Booster)[] Events()
    {
        using var world = TableWorld.Open();
        // Events of other types are left out of the table.
        return [.. ShortEventTemplateList.Iterator.Where(one => one.Type is EventType.Common or EventType.Booster).Select(one => (one.id, one.BoosterId))];
    }

    /// <summary>The players take turns.</summary>
    static BattleOutcome Fight(UsualPlayer[] players, int seed, Action<ProfileData> meet)
    {
        // The seed picks the player as well as seeding the battle: with 3 players, seeds 3, 4, 5
        // and 6 use players 0, 1, 2 and 0. There must be at least one player, since a remainder by
        // zero throws.
        using var runner = new BattleRunner(() => meet(players[seed % players.Length].Profile()), seed);
        return runner.Run();
    }

    /// <summary>Such as "level 4-6".</summary>
    public static string Levels(UsualPlayer[] players) =>
        players.Min(player => player.Level) is var lowest && players.Max(player => player.Level) is var highest && lowest == highest
            ? $"level {lowest}" : $"level {lowest}-{highest}";

    /// <summary>
    /// The widths follow those in Print, where " s" adds two characters to a number: 6 + 2 for the
    /// 10 % column, 4 + 2 for the next two.
    /// </summary>
    static void PrintHead() => Console.WriteLine($"{"opponent",-38}{"won",6}{"10 %",8}{"half",6}{"90 %",6}{"sunk",8}{"boarded",9}{"overboard",11}");

    /// <summary>
    /// Needs at least one battle, because Second reads an element even if the array is empty.
    /// </summary>
    static void Print(string name, IReadOnlyCollection<BattleOutcome> battles)
    {
        var seconds = battles.Select(battle => battle.seconds).Order().ToArray();
        // Shares of all battles, won or lost. They add up to less than 100 % if some end in
        // another way.
        var shares = ends.Select(end => Share(battle => battle.end == end)).ToArray();
        Console.WriteLine($"{name,-38}{Share(battle => battle.winner == "player"),6}{Second(0.1),6:0} s{Second(0.5),4:0} s{Second(0.9),4:0} s{shares[0],8}{shares[1],9}{shares[2],11}");

        string Share(Func<BattleOutcome, bool> counts) => $"{100.0 * battles.Count(counts) / battles.Count:0} %";
        // Rounds the position down without interpolating: of 8 sorted durations, 0.1 takes index
        // 0, 0.5 index 3 and 0.9 index 6.
        double Second(double share) => seconds[(int)(share * (seconds.Length - 1))];
    }
}

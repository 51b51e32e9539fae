using Brinewake.Program.Hosting;
using Brinewake.Program.Rivals;

namespace Brinewake.Program.Commands;

/// <summary>Creates the pool of opponents for league battles.</summary>
sealed class RivalsCommand : ICommand
{
    /// <summary>For each ship, the levels of its captains above the one that unlocks it. There is one captain per level and fighting style.</summary>
    static readonly int[] steps = [1, 2, 3, 5];
    /// <summary>The largest ship also needs captains for the highest ratings.</summary>
    static readonly int[] stepsOfTheLast = [.. steps, 8, 11, 14, 17, 20];

    /// <summary>Every third captain has one of the newest items on deck.</summary>
    const int ShowingNewItems = 3;

    public string Name => "rivals";
    public string Usage =>
        "[--ships ID,ID] [--rounds 6] [--even 8] [--count 8] [--seed 1] [--threads N] [--worth ITEM,CAPTAIN] [--weigh] [--fleets]";
    public string Help =>
        "lets decks of all styles fight each other, prints the results of the strongest, and writes those that are equally hard to beat to "
        + "sheets/Rivals.tsv; --worth shows how much more they win with an item on deck or another captain; --weigh only adapts the sheet to changed "
        + "tables; --fleets finds the rating at which the captains' fleets, or those with the given ships, are an even match";

    public int Run(string[] arguments)
    {
        if (Array.Find(["--weigh", "--fleets"], arguments.Contains) is { } only
            && Array.Find(arguments, word => word.StartsWith("--", StringComparison.Ordinal) && word != only && word != "--threads"
                && (only, word) != ("--fleets", "--ships")) is { } useless)
            throw new BadOptionException($"{useless} has no effect with {only}.");
        using var world = TableWorld.Open();
        var ships = ShipTemplateList.Iterator.Where(ship => !ship.isUnavailableForUser).ToArray();
        var wanted = Existing(arguments, "--ships", id => Array.Exists(ships, ship => ship.id == id));
        var (rounds, even) = (arguments.Number("--rounds", 6, least: 0), arguments.Number("--even", 8, least: 0));
        var count = arguments.Number("--count", 8, least: 1);
        var (seed, threads) = (arguments.Number("--seed", 1), arguments.Threads());
        var worth = Existing(arguments, "--worth",
            id => CaptainTemplateList.TryGetValue(id, out _) || Utils.TemplateIsExists(id) && Utils.GetTemplateById(id) is AbstractEquipmentTemplate);
        var pool = Rival.Read().ToList();
        // New decks keep the fleets' ratings, which are at least a good estimate.
        var fleets = pool.ToDictionary(rival => rival.Id, rival => rival.Fleet);
        if (arguments.Contains("--fleets")) RateFleets(pool, wanted, threads);
        else if (arguments.Contains("--weigh")) Write(pool);
        else foreach (var ship in ships.Where(ship => wanted.Length == 0 || wanted.Contains(ship.id)))
        {
            var search = new DeckSearch(ship, LevelOn(ship, 2), seed, threads);
            search.Run(rounds, [.. pool.OrderBy(rival => rival.Rating)]);
            Print(ship.type + ", strongest", search, count);
            foreach (var (item, gain) in search.Worth(worth, count)) Console.WriteLine($"  {item,-30}{gain * 100,4:+0;-0;0}");
            search.EvenOut(even);
            Print(ship.type + ", kept", search, count);
            pool.RemoveAll(rival => rival.Ship == ship.id);
            pool.AddRange(Captains(ship, search, ship == ships[^1] ? stepsOfTheLast : steps)
                .Select(rival => rival with { Fleet = fleets.GetValueOrDefault(rival.Id) }));
            // Whoever stops the search keeps the ships that are done.
            Write(pool);
        }
        return 0;
    }

    static void Write(IEnumerable<Rival> pool) =>
        Rival.Write(pool.OrderBy(rival => rival.Rating).ThenBy(rival => rival.Id, StringComparer.Ordinal)
            .Select((rival, number) => Named(rival, number).Weighed()));

    /// <summary>The ids after an option. All are checked first, since a search takes long and then changes the sheet.</summary>
    static string[] Existing(string[] arguments, string option, Func<string, bool> exists)
    {
        var ids = arguments.Option(option)?.Split(',') ?? [];
        return Array.Find(ids, id => !exists(id)) is { } unknown ? throw new BadOptionException($"There is no '{unknown}' for {option}.") : ids;
    }

    /// <summary>Every other captain leads a fleet, so that players meet several. Whoever stops this keeps the ratings found so far.</summary>
    /// <param name="ships">Only fleets with one of these ships are rated, or all if there are none.</param>
    static void RateFleets(List<Rival> pool, string[] ships, int threads)
    {
        var leaders = pool.Where(rival => rival.Id[^1] % 2 == 0).ToDictionary(rival => "fleet_" + rival.Id, rival => rival.Id);
        var fleets = Fleet.BehindEach([.. pool])
            .Where(fleet => leaders.ContainsKey(fleet.Id) && (ships.Length == 0 || Array.Exists(ships, fleet.Packed.Contains)))
            .Select(fleet => (leaders[fleet.Id], fleet)).ToArray();
        var done = 0;
        foreach (var (captain, rating) in FleetTrial.RatingsOf(fleets, threads))
        {
            var place = pool.FindIndex(rival => rival.Id == captain);
            Console.WriteLine($"{++done,3} of {fleets.Length}  {captain,-40}{pool[place].Fleet,6} ->{rating,6}");
            pool[place] = pool[place] with { Fleet = rating };
            Write(pool);
        }
    }

    /// <summary>The level of the captains for a step. The first leagues set a minimum.</summary>
    static int LevelOn(ShipTemplate ship, int step) =>
        Math.Max(ship.levelRequired, (int)GameParameters.generatorSkirmishEnemiesLevelOffset - 1) + step;

    static IEnumerable<Rival> Captains(ShipTemplate ship, DeckSearch search, int[] steps) =>
        from style in Enumerable.Range(0, Style.All.Length)
        from step in Enumerable.Range(0, steps.Length)
        let level = LevelOn(ship, steps[step])
        let plan = search.Of(style)
        let rival = ((style + step) % ShowingNewItems == 0 ? plan.WithNewest(level) : plan).Build(level)
        where rival != null
        // The fighting styles of one level get slightly different ratings, so that every player meets several.
        select rival with
        {
            Id = $"{ship.type}_{rival.Style}_{step + 1}",
            // The next search continues from the proven deck.
            Plan = plan.Text,
            Rating = (int)((level - GameParameters.generatorSkirmishEnemiesLevelOffset + (float)style / Style.All.Length)
                * GameParameters.generatorSkirmishEnemiesRatingPerLevel),
        };

    static Rival Named(Rival rival, int number) => rival with { Name = RivalNames.GetIndexes(number), Avatar = $"skirmish_{number % 6}" };

    static void Print(string name, DeckSearch search, int count)
    {
        search.Forget();
        var wins = search.Compare(count);
        var seconds = search.Outcomes.Select(battle => battle.seconds).Order().ToArray();
        Console.WriteLine($"{name,-32}" + string.Join("", Style.All.Zip(wins, (style, share) => $"{style.Name} {share * 100:0}  "))
            + $"| {seconds[seconds.Length / 10]:0}, {seconds[seconds.Length / 2]:0}, {seconds[seconds.Length * 9 / 10]:0} s | "
            + string.Join(", ", search.Outcomes.GroupBy(battle => battle.end).OrderByDescending(end => end.Count())
                .Select(end => $"{end.Key} {end.Count() * 100 / seconds.Length}")));
    }
}

using System.Collections.Concurrent;

namespace Brinewake.Program.Rivals;

/// <summary>
/// Finds decks for one ship by an evolutionary search. Each fighting style has a champion. In every round, challengers are created as variations, as
/// combinations with other styles, from the same style on other ships, or at random; the best of them replace their champion if they do better. At
/// first better means stronger. In the end it means closer to winning half of all battles, so that no style is too easy or too hard for players.
/// </summary>
sealed class DeckSearch(ShipTemplate ship, int level, int seed, int threads)
{
    const int Challengers = 6, Finalists = 2;
    /// <summary>Battles for each pair in the deciding rounds, so that nobody is kept who was merely lucky.</summary>
    const int Repeats = 3, EvenRepeats = 8;
    const double Half = 0.5, Near = 0.1;

    readonly Random luck = new(seed);
    /// <summary>For each fighting style, with the current champion at the end.</summary>
    readonly List<Plan>[] champions = [.. Style.All.Select(_ => new List<Plan>())];
    Plan[][] elsewhere = [];
    /// <summary>The results for each deck and opponent.</summary>
    readonly ConcurrentDictionary<(Rival, Rival), ConcurrentBag<double>> past = [];
    int battles;

    public ConcurrentBag<BattleOutcome> Outcomes { get; } = [];

    public Plan Of(int style) => champions[style][^1];
    Rival[] Field => [.. champions.Select(plans => plans[^1].Build(level)!)];

    /// <param name="known">The results of earlier searches for all ships, with the best at the end.</param>
    public void Run(int rounds, IReadOnlyCollection<Rival> known)
    {
        for (var i = 0; i < champions.Length; i++)
        {
            // Changed tables can make an old plan invalid.
            champions[i].AddRange(known.Where(rival => rival.Ship == ship.id && rival.Style == Style.All[i].Name).DistinctBy(rival => rival.Plan)
                .Select(rival => Plan.Of(rival, Style.All[i])).Where(plan => plan.IsSound(level)));
            if (champions[i].Count == 0) champions[i].Add(MakeValid(() => Plan.New(ship, Style.All[i], level, luck)));
        }
        elsewhere = Array.ConvertAll(Style.All,
            style => known.Where(rival => rival.Ship != ship.id && rival.Style == style.Name)
                .Select(rival => Plan.Of(rival, style) with { Ship = ship }).Where(plan => plan.IsOpen(level)).ToArray());
        for (var round = 0; round < rounds; round++)
        {
            var wins = Compare(Repeats);
            Challenge(wins, [.. Enumerable.Range(0, wins.Length).Where(style => wins[style] < Half)], Repeats, share => share);
        }
    }

    /// <summary>
    /// Replaces the strongest champion by a weaker deck and the weakest by a better one, until all win about half of their battles. Keeps the most
    /// even round, since some replacements make things worse.
    /// </summary>
    public void EvenOut(int rounds)
    {
        var (best, most) = (Array.Empty<Plan>(), double.NegativeInfinity);
        for (var round = 0; round <= rounds; round++)
        {
            var wins = Compare(EvenRepeats + round);
            Console.Error.WriteLine($"  {round} of {rounds}: {Shares(wins)}");
            if (-wins.Sum(share => (share - Half) * (share - Half)) is var even && even > most) (best, most) = ([.. champions.Select(plans => plans[^1])], even);
            if (wins.Min(Evenness) > -Near || round == rounds) break;
            Challenge(wins, [Array.IndexOf(wins, wins.Max()), Array.IndexOf(wins, wins.Min())], EvenRepeats, Evenness);
        }
        for (var style = 0; style < best.Length; style++) champions[style].Add(best[style]);

        static double Evenness(double share) => -Math.Abs(share - Half);
    }

    /// <param name="count">The number of battles for each pair in the final round.</param>
    void Challenge(double[] wins, int[] styles, int count, Func<double, double> merit)
    {
        var field = Field;
        var challengers = from style in styles
                          from _ in Enumerable.Range(0, Challengers)
                          select (style, MakeValid(() => Challenger(style, elsewhere[style])));
        var finalists = Try([.. challengers], field, 1).GroupBy(tried => tried.Style)
            .SelectMany(tried => tried.OrderByDescending(one => merit(one.Share)).Take(Finalists)).Select(one => (one.Style, one.Plan));
        foreach (var (style, plan, share) in Try([.. finalists], field, count).OrderBy(tried => merit(tried.Share)))
            if (merit(share) > merit(wins[style])) champions[style].Add(plan);
    }

    /// <summary>The share of battles that each plan wins against the champions of the other styles.</summary>
    IEnumerable<(int Style, Plan Plan, double Share)> Try((int Style, Plan Plan)[] plans, Rival[] field, int count)
    {
        var shares = new double[plans.Length];
        foreach (var (i, _, share) in Fights([.. plans.Select(plan => plan.Plan.Build(level)!)], field, count, (i, j) => plans[i].Style != j))
            shares[i] += share / (field.Length - 1);
        return plans.Zip(shares, (plan, share) => (plan.Style, plan.Plan, share));
    }

    /// <summary>
    /// How many more battles the champions win with an additional item, which gets a gunner if it is a gun, or with another captain.
    /// </summary>
    public IEnumerable<(string Item, double Gain)> Worth(string[] items, int count)
    {
        var (field, wins) = (Field, Compare(count));
        foreach (var item in items)
        {
            var takers = champions.Select((plans, style) => (style, plans[^1].With(item))).Where(taker => taker.Item2.Build(level) != null);
            yield return (item, Try([.. takers], field, count).Average(taker => taker.Share - wins[taker.Style]));
        }
    }

    public static string Shares(double[] wins) => string.Join("  ", Style.All.Zip(wins, (style, share) => $"{style.Name} {share * 100:0}"));

    Plan Challenger(int style, Plan[] elsewhere) => luck.Next(6) switch
    {
        0 => Plan.New(ship, Style.All[style], level, luck),
        1 when elsewhere.Length > 0 => elsewhere[luck.Next(elsewhere.Length)],
        // Between a strong deck and a weak one of the same style, there are some that win half of their battles.
        2 => champions[style][^1].Crossed(champions[style][luck.Next(champions[style].Count)], luck),
        3 => champions[style][^1].Crossed(champions[luck.Next(champions.Length)][^1], luck),
        _ => champions[style][^1].Changed(level, luck),
    };

    Plan MakeValid(Func<Plan> make)
    {
        for (var tries = 0; tries < 1000; tries++)
            if (make() is var plan && plan.IsSound(level)) return plan;
        throw new InvalidOperationException($"No sound deck for {ship.id}");
    }

    /// <summary>The share of battles that each champion wins against those of the other styles.</summary>
    public double[] Compare(int count)
    {
        var field = Field;
        var wins = new double[field.Length];
        foreach (var (i, j, share) in Fights(field, field, count, (i, j) => i < j)) (wins[i], wins[j]) = (wins[i] + share, wins[j] + 1 - share);
        return Array.ConvertAll(wins, sum => sum / (field.Length - 1));
    }

    /// <summary>Forgets all results, since champions may have been chosen for lucky ones.</summary>
    public void Forget()
    {
        past.Clear();
        Outcomes.Clear();
    }

    /// <summary>The share of battles that each deck wins against each one in the field. Earlier results are reused.</summary>
    IEnumerable<(int I, int J, double Share)> Fights(Rival[] decks, Rival[] field, int count, Func<int, int, bool> meet)
    {
        var pairs = (from i in Enumerable.Range(0, decks.Length)
                     from j in Enumerable.Range(0, field.Length)
                     where meet(i, j)
                     select (I: i, J: j, Own: decks[i], Other: field[j])).ToArray();
        var jobs = (from pair in pairs.DistinctBy(pair => (pair.Own, pair.Other))
                    from n in Enumerable.Range(0, Math.Max(0, count - Past(pair.Own, pair.Other).Count))
                    select (pair.Own, pair.Other, Seed: ++battles)).ToArray();
        Parallel.ForEach(Partitioner.Create(jobs,
            EnumerablePartitionerOptions.NoBuffering), new ParallelOptions { MaxDegreeOfParallelism = threads }, job =>
        {
            // Deck and opponent change sides after every battle.
            var isLeft = job.Seed % 2 == 0;
            var outcome = isLeft ? Fight(job.Own, job.Other, job.Seed) : Fight(job.Other, job.Own, job.Seed);
            Outcomes.Add(outcome);
            var won = outcome.winner == (isLeft ? "player" : "enemy") ? 1 : 0;
            Past(job.Own, job.Other).Add(won);
            Past(job.Other, job.Own).Add(1 - won);
        });
        return pairs.Select(pair => (pair.I, pair.J, Past(pair.Own, pair.Other).Average()));
    }

    ConcurrentBag<double> Past(Rival own, Rival other) => past.GetOrAdd((own, other), _ => []);

    static BattleOutcome Fight(Rival player, Rival enemy, int seed)
    {
        BattleOutcome? outcome = null;
        // A thread can only have one world at a time, and the current one already has the command's.
        var thread = new Thread(() =>
        {
            using var runner = new BattleRunner(() => BuildProfiles.Meet(player.Profile("player"), enemy.Profile("enemy")), seed);
            outcome = runner.Run();
        });
        thread.Start();
        thread.Join();
        return outcome!;
    }
}

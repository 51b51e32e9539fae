/*
 * Run gives every choice the same seeds, and each seed picks one of the pairs of decks that Pairs
 * has built. Outcome fights each battle twice, once as usual and once with the choice applied, and
 * remembers the result in a dictionary shared by the parallel jobs. The differences between the
 * two go into one ChoiceResult per choice.
 */
using System.Collections.Concurrent;
using Brinewake.Benchmarks.Careers;
using Brinewake.Program.Rivals;

namespace Brinewake.Benchmarks.Choices;

/// <summary>Fights the same battles with and without an ability. The decks are those of the league's pool that have most of its owner.</summary>
sealed class ChoiceTrial(Rival[] pool, int battles)
{
    /// <summary>The first ships are too small for most abilities to matter.</summary>
    const int Owners = 4, LeastRating = 300;

    /// <summary>
    /// The key lacks the owner, though a battle without a change depends on it, so an instance must
    /// serve the choices of one owner only. Choices with the same pairs share their usual battles.
    /// Lazy makes sure that a battle wanted by two threads at once is fought only once.
    /// </summary>
    readonly ConcurrentDictionary<((Rival, Rival), int, Choice?), Lazy<BattleOutcome>> past = [];

    /// <param name="choices">All of one owner.</param>
    public IEnumerable<ChoiceResult> Run(Choice[] choices)
    {
        var jobs = (from choice in choices
                    let pairs = Pairs(choice).ToArray()
                    from seed in Enumerable.Range(0, battles)
                    select (choice, pair: pairs[seed % pairs.Length], seed)).ToArray();
        // Battles end in any order, so they are sorted by seed again: IsFarBetterThan compares two
        // results battle by battle, by position.
        return Partitioner.Create(jobs, loadBalance: true).AsParallel().WithDegreeOfParallelism(Environment.ProcessorCount).Select(job =>
        {
            var (usual, changed) = (Outcome(job.pair, job.seed, job.choice.Owner, null), Outcome(job.pair, job.seed, job.choice.Owner, job.choice));
            // For an item the change adds the ability, for a captain or ship it takes the ability
            // away, so the two outcomes swap places.
            return (job, Fight: job.choice.IsOfItem ? (With: changed, Without: usual) : (With: usual, Without: changed));
        }).ToArray().GroupBy(fought => fought.job.choice).Select(fought => new ChoiceResult(fought.Key,
            [.. fought.OrderBy(one => one.job.seed).Select(one => one.Fight)])).OrderBy(result => Array.IndexOf(choices, result.Choice));
    }

    /// <summary>
    /// For a ship, takes rivals that sail it, one of each style. Otherwise takes the decks with the
    /// largest share of the owner, one for each ship, and puts the helping item and then the owner
    /// into them. Decks that can't be built with these drop out before the owners are counted.
    /// </summary>
    IEnumerable<(Rival Own, Rival Other)> Pairs(Choice choice)
    {
        var isShip = ShipTemplateList.Contains(choice.Owner);
        var owners = pool.Where(rival => isShip ? rival.Ship == choice.Owner : rival.Rating > LeastRating)
            .OrderByDescending(rival => Share(rival, choice.Owner))
            .Select(rival => isShip ? rival : With(With(rival, choice.Helps), choice.Owner)).OfType<Rival>()
            .DistinctBy(rival => isShip ? rival.Style : rival.Ship).Take(Owners).ToArray();
        // Changes both after every battle, so that few battles cover most of them.
        return from turn in Enumerable.Range(0, owners.Length * Style.All.Length)
               let own = owners[turn % owners.Length]
               select (own, Opponent(own, Style.All[turn % Style.All.Length].Name, choice.Answers));
    }

    /// <summary>
    /// The rival of that style with the nearest rating whose deck can take the item. Another ship
    /// and captain are required, so that an ability removed from the player's isn't missing on both
    /// sides. Throws if nobody fits.
    /// </summary>
    Rival Opponent(Rival own, string style, string? item) =>
        pool.Where(other => other.Style == style && other.Ship != own.Ship && other.Captain.Split(',')[0] != own.Captain.Split(',')[0])
            .OrderBy(other => Math.Abs(other.Rating - own.Rating)).Select(other => With(other, item)).OfType<Rival>().First();

    /// <summary>
    /// 1 for the captain himself, otherwise the part of the deck's entries that contain the id: 3
    /// of 12 give 0.25.
    /// </summary>
    static double Share(Rival rival, string owner)
    {
        var items = rival.Deck.Split(',');
        return rival.Captain.StartsWith(owner, StringComparison.Ordinal) ? 1 : items.Count(item => item.Contains(owner)) / (double)items.Length;
    }

    /// <summary>
    /// Passes a null rival or a missing item through, so calls can be nested. Otherwise rebuilds
    /// the deck at the level that follows from the rating, rounded down, and sets the rating again
    /// because later steps read it. Null if no such deck can be built.
    /// </summary>
    static Rival? With(Rival? rival, string? item)
    {
        if (rival == null || item == null) return rival;
        var level = GameParameters.generatorSkirmishEnemiesLevelOffset + rival.Rating / GameParameters.generatorSkirmishEnemiesRatingPerLevel;
        return Plan.Of(rival, Array.Find(Style.All, style => style.Name == rival.Style)!).With(item).Build((int)level) is { } built
            ? built with { Rating = rival.Rating } : null;
    }

    BattleOutcome Outcome((Rival Own, Rival Other) pair, int seed, string owner, Choice? change) => past.GetOrAdd((pair, seed, change),
        _ => new(() => Fight.Between(() =>
        {
            // Must come before the profiles are made, and inside the callback, since it alters the
            // tables of the current world.
            if (change is { IsOfItem: false }) change.Remove();
            var (player, enemy) = (Upgraded(pair.Own, "player"), Upgraded(pair.Other, "enemy"));
            // Only the player's item is altered. It has no ability at all in the usual battle, and
            // just the tried one in the other: the second ability of level 7 becomes { [7] = 1 }.
            if (player.itemUpgrades.TryGetValue(owner, out var upgrade))
                upgrade.abilities = change == null ? [] : new() { [change.Level] = change.Place };
            return (player, enemy);
        }, seed).Outcome)).Value;

    /// <summary>With a fully upgraded captain and random abilities for all items.</summary>
    static ProfileData Upgraded(Rival rival, string shipId)
    {
        var captain = rival.Captain.Split(',')[0];
        var profile = (rival with { Captain = $"{captain},{CaptainTemplateList.Get(captain).MaximumUpgradeLevel}" }).Profile(shipId);
        foreach (var (item, upgrade) in profile.itemUpgrades)
            upgrade.abilities = UsualProgress.Upgraded(item, ItemUpgradeTemplateList.GetMaxLevelForItem(item), true).abilities;
        return profile;
    }
}

using System.Globalization;
using Brinewake.Program.Rivals;

namespace Brinewake.Benchmarks.Careers;

/// <summary>
/// Records what players with an hour a day own on each level. With them, the command "simulate" measures how hard opponents are. "UsualPlayers 2"
/// records others, to find out whether opponents suit only those in the repository.
/// </summary>
sealed class UsualPlayersMeasure : IMeasure
{
    const int MinutesADay = 60, Days = 14;
    /// <summary>A single player of each style may own or lack something that decides his battles.</summary>
    const int PlayersOfEachStyle = 3;
    /// <summary>
    /// The chance to win a stage as intended. With the real results, a stage that is too hard would make players meet all others too late.
    /// </summary>
    const double Common = 0.75, Captains = 0.55;

    public string Name => "UsualPlayers";

    public IEnumerable<Figure> Run()
    {
        var group = Environment.GetCommandLineArgs().ElementAtOrDefault(2) is { } asked ? int.Parse(asked, CultureInfo.InvariantCulture) : 0;
        var styles = Taste.All.Length;
        // Those of the same style are not neighbours, so that any few players in a row differ.
        var players = Enumerable.Range(0, styles * PlayersOfEachStyle).Select(_ => new List<UsualPlayer>()).ToArray();
        var threads = players.Select((levels, number) => new Thread(() =>
        {
            var name = $"{Taste.All[number % styles].Name}{number / styles + 1}";
            var defeats = (double)number / styles % 1;
            // Players with the same remainder have the same style.
            new Career(MinutesADay, number + group * players.Length)
            {
                // Otherwise most would end up with the style that is strongest at the moment.
                IsFaithful = true,
                BeforeBattle = (rules, stage) => Record(levels, name, rules, stage),
                StageResult = stage =>
                {
                    defeats += 1 - (stage.type == CampaignType.Enemy ? Common : Captains);
                    if (defeats < 1) return true;
                    defeats--;
                    return false;
                },
            }.Play(Days);
        })).ToArray();
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        UsualPlayer.Write(players.SelectMany(levels => levels));
        yield return new("lowest level after two weeks", players.Min(levels => levels[^1].Level), AtLeast: 30);
        yield return new("campaign stages met on average", players.Average(levels => levels.Sum(level => level.Stages.Length)), AtLeast: 30);
    }

    /// <param name="stage">The stage of the campaign that he is about to fight, or null in the league.</param>
    static void Record(List<UsualPlayer> levels, string name, Rules rules, CampaignTemplate? stage)
    {
        var player = rules.Client;
        if (levels.Count == 0 || levels[^1].Level < player.level)
        {
            var berths = rules.Open.Contains(Functions.Armada) ? GameParameters.armadaSlots.Count(level => level <= player.level) : 1;
            var fleet = player.shipyard.Select(player.GetShip).OfType<ShipData>()
                .OrderByDescending(ship => ship.id == player.activeShip).ThenByDescending(ship => ship.template.levelRequired);
            levels.Add(new(name, player.level, player.skirmishRating, [], MMBuildsPacker.Pack(player, fleet.Take(berths).Select(ship => ship.id))));
        }
        if (stage != null && !levels.Exists(level => level.Stages.Contains(stage.id)))
            levels[^1] = levels[^1] with { Stages = [.. levels[^1].Stages, stage.id] };
    }
}

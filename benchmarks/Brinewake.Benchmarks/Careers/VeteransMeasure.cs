using Brinewake.Program.Rivals;

namespace Brinewake.Benchmarks.Careers;

/// <summary>
/// Records what players with three hours a day own after weeks and months. With them, the command "simulate" measures armadas that only veterans have.
/// Most of their battles are drawn, not fought.
/// </summary>
sealed class VeteransMeasure : IMeasure
{
    const int MinutesADay = 180, Days = 85;
    /// <summary>What "Careers" and "LastLeague" measure.</summary>
    const double Chance = 0.64;
    static readonly int[] recorded = [38, 42, 45, 50, 55];

    public string Name => "Veterans";

    public IEnumerable<Figure> Run()
    {
        var players = Array.ConvertAll(Taste.All, _ => new List<UsualPlayer>());
        var threads = players.Select((levels, style) => new Thread(() => new Career(MinutesADay, style)
        {
            IsFaithful = true,
            Chance = Chance,
            StageResult = _ => true,
            BeforeBattle = (rules, _) =>
            {
                if (levels.Count < recorded.Length && rules.Me.level >= recorded[levels.Count]) levels.Add(Owner(Taste.All[style], rules));
            },
        }.Play(Days))).ToArray();
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        UsualPlayer.Write(players.SelectMany(levels => levels), areVeterans: true);
        yield return new("levels recorded by each player", players.Min(levels => levels.Count), AtLeast: recorded.Length);
    }

    /// <summary>Before an armada he prepares his whole fleet, not only the ship that he usually fights with.</summary>
    static UsualPlayer Owner(Taste taste, Rules rules)
    {
        var me = ServerDataConverter.Deserialize<ServerProfileData>(ServerDataConverter.Serialize(rules.Me))!;
        var captains = new Queue<string>(me.captains.OrderByDescending(captain => captain.upgradeLevel).Select(captain => captain.templateId!)
            .Where(captain => captain != GameParameters.defaultCaptain));
        var fleet = me.shipyard.OfType<string>().Select(id => me.GetShip(id)!).OrderByDescending(ship => ShipTemplateList.Get(ship.templateId!).levelRequired)
            .Take(GameParameters.armadaSlots.Count(level => level <= me.level)).ToArray();
        foreach (var ship in fleet)
        {
            ship.captain = captains.TryDequeue(out var captain) ? captain : GameParameters.defaultCaptain;
            var deck = taste.Deck(me, ShipTemplateList.Get(ship.templateId!), ship.captain).Split(',');
            me.equipmentMap[ship.id!] = EquipmentTemplate.ParseEquipmentString(ship.templateId!, "", deck, out _);
        }
        return new(taste.Name, me.level, me.skirmishRating, [], MMBuildsPacker.Pack(ServerDataConverter.ConvertUserProfile(me)!, fleet.Select(ship => ship.id!)));
    }
}

namespace Brinewake.Game.Tests.Flow;

public class RunTests
{
    /// <summary>Records all events of a battle with their step numbers.</summary>
    /// <param name="look">Changes something visible when both ships are ready.</param>
    static List<string> Record(int seed, float frameSeconds, string player = "ramp_6", string enemy = "SkirmishEnemy6", Action? look = null)
    {
        using var battle = new BattleRunner(player, enemy, seed);
        var events = new List<string>();
        GlobalEventManager.Subscribe(GlobalEvents.BattleStarted, () =>
        {
            foreach (var subject in Enum.GetValues<BattleEvents>())
                BattleEventManager.Subscribe(subject, data => events.Add($"{battle.World.StepCount} {subject} {data}"));
            BattleEventManager.Subscribe(BattleEvents.BattleDataInited, _ => look?.Invoke());
        });
        events.Add(battle.Run(frameSeconds).ToString());
        return events;
    }

    [Test]
    public void The_seed_alone_decides_a_battle()
    {
        var expected = Record(1, World.StepSeconds);
        Assert.That(expected, Has.Count.GreaterThan(1000));
        foreach (var frame in new[] { 1 / 30f, 1 / 144f, 0.1f }) Assert.That(Record(1, frame), Is.EqualTo(expected), $"{frame} seconds a frame");
        Assert.That(Record(2, 0.1f), Is.Not.EqualTo(expected));
    }

    static readonly Dictionary<string, Action> looks = new()
    {
        ["another camera"] = () => CameraManager.Instance.cam.Object.Position = new(50, 0, 0),
        ["a narrow window"] = () => World.Current.Ui.Screen = new(600, 900),
        ["larger figures"] = () => BattleLogic.Instance.Ships.ForEach(ship => ship.Crew.ForEach(sailor => sailor.Model!.NormalModel.Scale = new(1.5f))),
        ["reduced motion"] = () => World.Current.Display.ReducedMotion = true,
        ["more effects"] = () => _ = World.Current.Random.Effects.Value,
    };

    /// <summary>Both sides have shots that fly on after their first target.</summary>
    [TestCase(1), TestCase(2)]
    public void Looks_decide_nothing(int seed)
    {
        const string Build = "camp_2_2_4";
        var expected = Record(seed, 0.1f, Build, Build);
        foreach (var (name, look) in looks) Assert.That(Record(seed, 0.1f, Build, Build, look), Is.EqualTo(expected), name);
    }

    [TestCase("ramp_1", "SkirmishEnemy1", "ship_destroyed"), TestCase("ramp_6", "SkirmishEnemy6", "boarding")]
    public void Battles_are_won_with_guns_and_with_blades(string player, string enemy, string end)
    {
        var battles = ParallelEnumerable.Range(1, 4).Select(seed => BattleRunner.Run(player, enemy, seed)).ToArray();
        Assert.That(battles.Select(battle => (battle.winner, battle.end)), Has.Some.EqualTo(("player", end)));
        Assert.That(battles.Select(battle => battle.seconds), Has.All.InRange(12, 120));
    }

    [Test]
    public void Equal_crews_are_equal()
    {
        var winners = ParallelEnumerable.Range(1, 30).Select(seed => BattleRunner.Run("SkirmishEnemy6", "SkirmishEnemy6", seed).winner).ToArray();
        Assert.That(winners.Count(winner => winner == "player"), Is.InRange(7, 23));
    }

    /// <summary>
    /// A few battles say little about percentages. The test only finds serious faults: an opponent nobody beats, one too easy at the end, or a battle
    /// that does not end.
    /// </summary>
    [Test]
    public void The_written_opponents_are_easy_at_first_and_a_match_at_last()
    {
        const int Opponents = 12, Fights = 6;
        var wins = new List<int>();
        for (var rival = 0; rival < Opponents; rival++)
        {
            var battles = ParallelEnumerable.Range(1,
                Fights).Select(seed => BattleRunner.Run($"ramp_{rival}", $"SkirmishEnemy{rival}", seed)).ToArray();
            Assert.That(battles.Select(battle => battle.seconds), Has.All.InRange(12, 240), $"opponent {rival}");
            wins.Add(battles.Count(battle => battle.winner == "player"));
        }
        Assert.That(wins.Take(3), Has.All.EqualTo(Fights));
        Assert.That(wins, Has.All.Positive);
        Assert.That(wins[^1], Is.LessThan(Fights));
    }

    /// <summary>
    /// The map opens while players have the decks of the fifth to eighth written opponent. The first of these decks wins only every second battle, so
    /// asking for more would let chance decide.
    /// </summary>
    [TestCase("camp_1_0_0"), TestCase("camp_1_0_1")]
    public void The_first_stages_of_the_campaign_can_be_won_by_those_who_are_sent_there(string stage)
    {
        foreach (var deck in new[] { "ramp_4", "ramp_5", "ramp_7" })
            Assert.That(ParallelEnumerable.Range(1, 8).Count(seed => BattleRunner.Run(deck, stage, seed).winner == "player"), Is.Positive, deck);
    }

    const string Boarders = "0-0-crew_brawler-0,0-1-crew_carpenter-0,0-2-crew_brawler-0,0-3-crew_carpenter-0,0-4-crew_brawler-0,0-5-crew_carpenter-0,"
        + "1-0-crew_brawler-0,1-1-crew_carpenter-0,1-2-crew_brawler-0,1-3-crew_carpenter-0,1-4-crew_brawler-0,2-2-captain_slot-0";

    /// <summary>
    /// The light brig is faster than the boarders, and they mend more than her guns destroy. The fort has only guns, but cannot sail away either.
    /// </summary>
    [TestCase("ship_brig_tern", "0-1-crew_deckhand-0,0-1-weapon_iron_cannon-1,0-4-crew_deckhand-0,0-4-weapon_iron_cannon-1,2-3-captain_slot-0", 180)]
    [TestCase("ship_fort_toll", "0-1-crew_deckhand-0,0-1-weapon_iron_cannon-1,0-4-crew_deckhand-0,0-4-weapon_iron_cannon-1,2-3-captain_slot-0", 60)]
    public void Nobody_keeps_away_from_boarders_for_ever(string gunboat, string deck, int longest)
    {
        using var battle = new BattleRunner(() => BuildProfiles.Meet(Create("ship_sloop_puffin", Boarders), Create(gunboat, deck)), 1);
        Assert.That(battle.Run().seconds, Is.LessThan(longest));

        static ProfileData Create(string ship, string deck)
        {
            var build = new EquipmentTemplate { id = ship, shipTemplateId = ship, upgrades = [1] };
            build.equipmentMap = EquipmentTemplate.ParseEquipmentString(ship, ship, deck.Split(','), out _);
            build.UpdateItemUpgrades(null);
            return BuildProfiles.Create(build, ship);
        }
    }
}

/*
 * Checks in small battles that sailors and captains fight, aim, turn and hit as their data says.
 * The lists of cases are static fields, filled by Read from the game's templates in a temporary
 * world. Each test then builds its own Arena, starts it, moves time on with Pass and reads the
 * outcome from battle events, crew states or models.
 */
namespace Brinewake.Game.Tests.Crews;

public class SailorTests
{
    static readonly string[] sailors =
        Read(() => CrewTemplateList.Iterator.Where(sailor => !CaptainTemplateList.IsCaptainUnit(sailor.id)).Select(sailor => sailor.id));

    /// <summary>
    /// The rows are copied into an array before the world is disposed; a lazy query would run when
    /// its templates are gone. The query comes as a function for the same reason: it must not touch
    /// the templates before they are loaded.
    /// </summary>
    static T[] Read<T>(Func<IEnumerable<T>> rows)
    {
        using var world = new World(1) { Templates = { Content = GameContent.Shared } };
        GameStart.Prepare(world);
        GameDataLoader.Instance.CheckDataIsLoaded();
        return [.. rows()];
    }

    /// <summary>With blades, shots or bombs, every kind of sailor causes damage once boarding has begun.</summary>
    [TestCaseSource(nameof(sailors))]
    public void Every_sailor_fights(string sailor)
    {
        using var arena = new Arena(null, $"0-1-{sailor}-0,0-2-{sailor}-0,0-3-{sailor}-0",
            "0-1-crew_deckhand-0,0-2-crew_deckhand-0,0-3-crew_deckhand-0,0-4-crew_deckhand-0");
        var blows = 0;
        // The enemy's deckhands strike as well, so a blow counts only if its owner belongs to the
        // player.
        BattleEventManager.Subscribe(BattleEvents.ShipSectionHealthChanged, data => blows += data is AttackResult { owner.isPlayer: true } ? 1 : 0);
        arena.Start();
        arena.Board();
        for (var i = 0; i < 200 && blows == 0 && !BattleLogic.Instance.IsBattleEnded; i++) arena.Pass(1);
        Assert.That(blows, Is.Positive);
    }

    /// <summary>
    /// One row holds the id, the highest level and whether to wait for boarding. A captain the user
    /// can have gives two rows, one he can't have gives just the row without boarding. Those
    /// without a crew template and captain_tutorial are left out.
    /// </summary>
    static readonly object[][] captains = Read<object[]>(() => CaptainTemplateList.Iterator.Where(captain => captain.crewTemplateId.Length > 0
        && captain.id != "captain_tutorial")
        .SelectMany(captain => (captain.isUnavailableForUser ? new[] { false } : [false, true])
            .Select(isBoarding => (object[])[captain.id, captain.MaximumUpgradeLevel, isBoarding])));

    /// <summary>Most points are earned while boarding. A captain with a loaded pistol must not forget them when he draws his sabre.</summary>
    [TestCaseSource(nameof(captains))]
    public void Every_captain_spends_the_points_he_has(string captain, int level, bool isBoarding)
    {
        using var arena = new Arena(captain, "0-1-crew_deckhand-0,0-3-crew_deckhand-0",
            "0-1-crew_deckhand-0,0-2-crew_deckhand-0,0-3-crew_deckhand-0,0-4-crew_deckhand-0", captainLevel: level);
        var (points, hasSpent) = (100f, false);
        arena.Start();
        while (isBoarding && !arena.Rules.boardingStarted) arena.Pass(0.2);
        arena.Captain.ReloadRange(ticks: 1000);
        arena.Captain.IncreaseAbilityPoints(points);
        // The points are noted again after each step, so a step counts as spending if it ends with
        // fewer than it began, even if he has gained some before. 600 steps of 0.2 allow 120
        // seconds.
        for (var steps = 0; steps < 600 && !hasSpent; steps++, points = arena.Captain.AbilityPoints)
        {
            arena.Pass(0.2);
            hasSpent = arena.Captain.AbilityPoints < points;
        }
        Assert.That(hasSpent);
    }

    /// <summary>Not everybody who is hit was aimed at, and with two pistols a sailor has two targets.</summary>
    [Test]
    public void Sailors_turn_to_whom_they_shoot()
    {
        using var arena = new Arena(null, "0-1-crew_rifleman-0", "0-1-crew_deckhand-0");
        arena.Start();
        var (sailor, foe) = (arena.Sailor.Model!.Object, arena.Foe.Model!.Object);
        arena.Sailor.ModifyParameter(Parameter.RangeAccuracy, new DataParameter("100"));
        // He starts with his back to the foe, so the product below begins near -1. To pass 0.7 he
        // must turn to within about 45 degrees.
        sailor.WorldRotation = Turning.Along(sailor.WorldPosition - foe.WorldPosition);
        arena.Sailor.ForcedChangeState(new RangeAttackState([arena.Foe.CrewNode]));
        arena.Pass(0.5);
        Assert.That(Vector3.Dot(sailor.Forward, Vector3.Normalize(foe.WorldPosition - sailor.WorldPosition)), Is.GreaterThan(0.7f));
    }

    /// <summary>The arms of fast leaps turn by 60 degrees in a frame, the postures themselves differ by up to 180.</summary>
    [Test]
    public void Sailors_pass_from_one_posture_into_the_next()
    {
        // The product of two unit quaternions is the cosine of half the angle between them, so a
        // larger value means a smaller turn. 75 degrees give cos 37.5, about 0.79, which lets the
        // fast leaps pass and catches a jump between postures.
        var widest = MathF.Cos(75 / 2f * MathF.PI / 180);
        using var arena = new Arena();
        var arms = arena.Ship.Crew.Select(sailor => sailor.Model!.Object.Find<SceneObject>("armRight")!).ToArray();
        for (var frame = 0; frame < 1000; frame++)
        {
            // Half of the frames show work before boarding, the other half the fight, so that both
            // kinds of postures and the change between them are covered.
            if (frame == 500) arena.Board();
            var before = arms.Select(arm => arm.Rotation).ToArray();
            arena.Pass(World.StepSeconds);
            Assert.That(arms.Select((arm, i) => MathF.Abs(Quaternion.Dot(before[i], arm.Rotation))), Has.All.GreaterThan(widest), $"frame {frame}");
        }
    }

    [Test]
    public void An_ability_is_seen_each_time_it_strikes_a_sailor()
    {
        using var arena = new Arena(null, "0-1-crew_deckhand-0", "0-1-crew_deckhand-0");
        var (effects, ghost) = (arena.Foe.model!.CrewEffects!, new Template<SceneObject>(World.Current.Templates, "effects/fx_ghost"));
        arena.Start();
        // The second round is the point: an effect that has been stopped must play again when it
        // is started anew.
        for (var time = 0; time < 2; time++)
        {
            effects.StartAbilityEffect(ghost);
            Assert.That(effects.Object.FindAll<Effect>().Any(effect => effect.Look == "ghost" && effect.Playing));
            arena.Pass(5);
            effects.StopAbilityEffect(ghost);
        }
    }

    [Test]
    public void While_boarding_all_grenadiers_aim_at_the_last_enemy_and_none_at_empty_cover()
    {
        using var arena = new Arena(null, string.Join(',', Enumerable.Range(0, 6).Select(x => $"1-{x}-crew_grenadier-0")),
            "1-2-crew_deckhand-0,0-1-utility_plank_shield-1,0-3-utility_plank_shield-1");
        arena.Start();
        arena.Board();
        // The one enemy has to outlast 20 seconds of six grenadiers, or there would be nobody left
        // to aim at.
        arena.Foe.Invulnerable = true;
        var aims = new HashSet<AbstractItemNode?>();
        for (var i = 0; i < 200; i++)
        {
            arena.Pass(0.1);
            aims.UnionWith(arena.Ship.Crew.Select(one => one.CurrentState).OfType<RangeAttackState>().Select(state => state.AimTarget));
        }
        // The set must hold this node and nothing else. A shield, or a null from a state without a
        // target, would fail here, and so would an empty set if nobody had aimed.
        Assert.That(aims, Is.EqualTo(new[] { arena.Foe.GraphNode }));
    }

    /// <summary>An upgrade such as "Marksman", the enemy's agility and boarding count from the very next attempt. A battle rarely gives a sailor more than ten.</summary>
    [TestCase("crew_rifleman:2", 0.55)]
    [TestCase("crew_rifleman:3-3/0", 0.63)]
    [TestCase("crew_sharpshooter:2", 0.68)]
    [TestCase("crew_sharpshooter:3-3/0", 0.76)]
    public void Shots_and_blows_hit_as_often_as_the_cards_say(string choices, double accuracy)
    {
        // Ten attempts each stay within what a battle gives a sailor. Together they make 3000,
        // whose share strays by about 0.01, so a tolerance of 0.03 is seldom exceeded by chance.
        const int Sailors = 300, Attempts = 10;
        var sailor = choices.Split(':')[0];
        using var arena = new Arena(null, $"0-1-{sailor}-0", choices: choices);
        arena.Start();
        var crew = Enumerable.Range(0, Sailors).Select(_ =>
        {
            // New sailors with the data and upgrades of the arena's own one, so that each begins
            // without earlier attempts.
            var one = new Crew(null, (CrewData)arena.Sailor.Data, arena.Ship.Owner!.GetItemUpgradeInfo(sailor));
            one.ResetForBattle(arena.Rules, arena.Sailor.GraphNode);
            return one;
        }).ToArray();
        Assert.That(Share(one => one.RangeAttackAccuracyCheck()), Is.EqualTo(accuracy).Within(0.03));
        arena.Board();
        // Boarding halves the misses: 0.55 becomes 0.775.
        Assert.That(Share(one => one.RangeAttackAccuracyCheck()), Is.EqualTo((1 + accuracy) / 2).Within(0.03));
        // A dodge chance of 0.4 leaves 0.6 of the attacker's accuracy, and it must count although
        // it is changed in mid-battle.
        arena.Foe.GetParameter(Parameter.MeleeDodgeChance)!.ReplaceValue(0.4f);
        Assert.That(Share(one => one.MeleeAttackAccuracyCheck(arena.Foe)), Is.EqualTo(crew[0].MeleeAccuracy * 0.6).Within(0.03));

        double Share(Func<Crew, bool> attempt) =>
            crew.Sum(one => Enumerable.Range(0, Attempts).Count(_ => attempt(one))) / (double)(Sailors * Attempts);
    }
}

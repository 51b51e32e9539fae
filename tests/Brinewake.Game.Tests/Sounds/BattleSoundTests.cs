/*
 * Runs battles in an Arena and compares the sounds that start with the effects that are seen, by
 * time and place. Begin sets up the arena and discards what its start has caused. Pass then moves
 * the battle on in steps and calls Record after each, which collects new sounds in heard and loud
 * effects in seen. Sounds caused directly by a test are therefore noticed only at the next Pass.
 * End clears what would otherwise be carried into the next battle.
 */
namespace Brinewake.Game.Tests.Sounds;

public class BattleSoundTests
{
    /// <summary>
    /// Four deckhands. It is the usual foe, and also the player's own deck where no shots should
    /// disturb the test.
    /// </summary>
    const string Target = "0-1-crew_deckhand-0,0-2-crew_deckhand-0,0-3-crew_deckhand-0,0-4-crew_deckhand-0";
    /// <summary>
    /// Compared with an effect's whole look, not with parts of it.
    /// </summary>
    static readonly string[] loud = ["cannon", "muzzle", "musket", "blast", "explosion"];

    readonly record struct Moment(string What, double Time, Vector3 Place)
    {
        /// <summary>
        /// The names are not compared, because an effect and its sound are called differently. A
        /// sound 0.05 seconds later and 1 unit away fits; one 0.2 seconds later does not.
        /// </summary>
        public bool Fits(Moment other) => Math.Abs(Time - other.Time) < 0.1 && Vector3.Distance(Place, other.Place) < 1.5f;
    }

    Arena arena = null!;
    readonly List<Moment> seen = [], heard = [];
    /// <summary>
    /// A sound stays in the list of playing sounds for many steps; this set makes it count only
    /// once.
    /// </summary>
    readonly HashSet<PlayingSound> known = [];
    /// <summary>
    /// The number of starts last noted for each effect, so that an effect that is started again is
    /// seen again.
    /// </summary>
    readonly Dictionary<Effect, int> starts = [];

    void Begin(string deck, string ship = "ship_sloop_gull", string? captain = null, string foe = Target)
    {
        arena = new(captain, deck, foe, ship, captainLevel: captain == null ? 1 : 4);
        arena.World.Sounds.Known = SoundFiles.Read(Path.Combine(Folders.Content, "sounds"));
        arena.Start();
        // Marks the sounds and effects of the beginning as known. Clearing the lists without this
        // would let them turn up as new at the first step.
        Record();
        seen.Clear();
        heard.Clear();
    }

    [TearDown]
    public void End()
    {
        arena.Dispose();
        // NUnit by default uses one instance for all tests of a class, so these would outlast the
        // battle. The lists seen and heard are cleared by Begin.
        known.Clear();
        starts.Clear();
    }

    void Pass(double seconds)
    {
        // A remainder takes a whole step: if a step were 0.04 seconds, 0.1 seconds would be 2.5
        // steps and the loop would run three times. Recording after each step keeps the noted
        // times close enough for Fits.
        for (var steps = seconds / World.StepSeconds; steps > 0; steps--)
        {
            arena.Pass(World.StepSeconds);
            Record();
        }
    }

    void Record()
    {
        var now = arena.World.RealTime;
        // Loops are marked as known but never listed in heard, so tests look for them among the
        // playing sounds. A sound without a place is noted at the origin.
        foreach (var sound in arena.World.Sounds.Playing)
            if (known.Add(sound) && !sound.Info.Loop) heard.Add(new(sound.Id, now, sound.Place ?? default));
        // An effect with zero starts is passed over, since that equals the default. Effects that
        // are not loud have their starts noted too, but are not listed.
        foreach (var effect in arena.World.Root.FindAll<Effect>())
            if (effect is { Running: true, Playing: true } && effect.Starts != starts.GetValueOrDefault(effect))
            {
                starts[effect] = effect.Starts;
                if (loud.Contains(effect.Look)) seen.Add(new(effect.Look, now, effect.Object.WorldPosition));
            }
    }

    [TestCase("0-1-crew_gunner-0,1-1-weapon_iron_cannon-1", "ship_sloop_gull")]
    [TestCase("0-1-crew_deckhand-0", "ship_galleon_thunderhead", Description = "guns in the ship's sides")]
    [TestCase("0-1-crew_grenadier-0,0-2-crew_rifleman-0", "ship_sloop_gull")]
    public void Shots_and_explosions_are_heard_from_where_they_are_seen(string deck, string ship)
    {
        Begin(deck, ship);
        Pass(25);
        // Without this, a battle in which nothing was fired would pass the next check.
        Assert.That(seen, Is.Not.Empty);
        // Goes one way only: each sight needs a sound, but a sound may come without a sight.
        Assert.That(seen.Where(sight => !heard.Exists(sight.Fits)), Is.Empty);
    }

    /// <summary>On these decks, nobody has a gun or a pistol.</summary>
    [TestCase("captain_merrow", "captain_shout"), TestCase("captain_reek", "effect_hit_flesh"), TestCase("captain_rumble", "effect_hit_wood")]
    public void A_captain_s_cry_push_or_stomp_does_not_sound_like_a_shot(string captain, string sound)
    {
        Begin(Target, captain: captain);
        arena.Board();
        arena.Captain.IncreaseAbilityPoints(100);
        // Waits up to 60 seconds, one at a time, and stops as soon as the sound has been heard.
        for (var tries = 0; tries < 60 && !heard.Exists(one => one.What == sound); tries++) Pass(1);
        Assert.That(heard.Select(one => one.What), Has.Member(sound).And.No.Member("crew_shot"));
    }

    [Test]
    public void Guns_that_fire_together_are_one_sound_from_between_them()
    {
        Begin("0-1-crew_deckhand-0");
        var guns = arena.World.Root.Find<BattleSoundFX>()!;
        // Both are played before time passes, so they become one sound halfway between them: (2 +
        // 4) / 2 = 3 and (0 + 2) / 2 = 1.
        guns.PlaySound(WeaponType.Bomb, new(2, 0, 0));
        guns.PlaySound(WeaponType.Bomb, new(4, 0, 2));
        Pass(0.1);
        Assert.That(heard.Select(sound => (sound.What, sound.Place)), Is.EqualTo(new[] { ("coulevrine_multishot", new Vector3(3, 0, 1)) }));
    }

    [Test]
    public void Sailors_cheer_over_a_destroyed_gun_of_the_enemy_and_groan_over_their_own()
    {
        // Both sides get the same deck, so that each has a gun to lose.
        Begin(Arena.Deck, foe: Arena.Deck);
        // The enemy's gun goes first, which fixes the expected order: the good reaction, then the
        // bad one.
        foreach (var gun in new[] { arena.FoeGun, arena.Gun })
        {
            BattleEventManager.SendEvent(BattleEvents.ShipSectionDestroyed, gun);
            Pass(4);
        }
        Assert.That(heard.Select(sound => sound.What).Where(sound => sound.StartsWith("cannon_reaction")),
            Is.EqualTo(new[] { "cannon_reaction_good", "cannon_reaction_bad" }));
    }

    [Test]
    public void The_enemy_s_captain_is_heard_when_boarders_come()
    {
        Begin(Target);
        arena.Board();
        Pass(0.1);
        Assert.That(heard.Count(sound => sound.What == "captain_order"), Is.EqualTo(1));
    }

    [TestCase(true, 1), TestCase(false, 0)]
    public void The_crew_cheers_over_its_victory(bool isWon, int cheers)
    {
        Begin(Target);
        BattleEventManager.SendEvent(BattleEvents.BattleEnded, isWon);
        Pass(1);
        Assert.That(heard.Count(sound => sound.What == "crew_victory"), Is.EqualTo(cheers));
    }

    /// <summary>
    /// Searched anew at each use, so the answer changes once a place is taken. Only free places of
    /// the player's ship at height 0 that are not sinks will do.
    /// </summary>
    GraphNode FreePlace => arena.Graph.nodes.First(node => node.OnPlayerShip && !node.isSink && node.Free && node.coords.Y == 0);

    [Test]
    public void Repairs_are_hammered()
    {
        Begin(Target);
        arena.Rules.CreateHole(arena.Ship, FreePlace, arena.Ship.ApplyDamage(20, DamageType.Cannonball));
        Pass(5);
        Assert.That(heard.Select(sound => sound.What), Has.Member("crew_hammer"));
    }

    [Test]
    public void A_fire_crackles_until_it_is_out()
    {
        Begin("0-1-crew_deckhand-0");
        // Asks what is playing at this moment, because heard keeps the start of a sound but not
        // its end.
        bool Burns() => arena.World.Sounds.Playing.Any(sound => sound.Id == "fire_burns");
        Light();
        Pass(0.1);
        Assert.That(Burns(), Is.True);
        // The time a sailor needs to put out the fire, with 5 seconds to spare.
        Pass(arena.Sailor.FireExtinguishTime + 5);
        Assert.That((Burns(), heard.Exists(sound => sound.What == "crew_douse")), Is.EqualTo((false, true)));
    }

    void Light() => arena.Rules.CreateFire(arena.Ship, FreePlace, 0,
        new("cooldown:1,damage_cooldown:100,radius:1,lifetime:0,damage:1%,ship_damage:0,sailors_limit:1"), false);

    [Test]
    public void Nothing_is_heard_from_the_deck_during_a_pause()
    {
        Begin(Target);
        arena.Board();
        Light();
        // The two are the noise of boarding and the fire.
        Assert.That(Noise(), Is.EqualTo(2));
        BattleUI.Instance.PauseGame(true);
        Assert.That(Noise(), Is.Zero);
        BattleUI.Instance.PauseGame(false);
        Assert.That(Noise(), Is.EqualTo(2));
        Assert.That(heard.Count(sound => sound.What == "boarding_start"), Is.EqualTo(1), "the ships collide only once");
        // The surrender is given from the pause, and neither noise may come back with it.
        BattleUI.Instance.PauseGame(true);
        BattleUI.Instance.OnSurrenderButtonClick();
        Assert.That(Noise(), Is.Zero, "the battle is over");

        // Lets 1.2 seconds pass before it counts, so each check also moves the battle on unless it
        // is paused.
        int Noise()
        {
            Pass(1.2);
            return arena.World.Sounds.Playing.Count(sound => sound.Id is "boardind_loop" or "fire_burns");
        }
    }
}

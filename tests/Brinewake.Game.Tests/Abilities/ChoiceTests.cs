/*
 * Fights battles with real decks and upgrades and waits for one effect to show itself. A row in
 * choices holds the decks and a watch function. Comes_into_play starts the arena, then calls
 * watch, which may prepare the battle and subscribe to events, and gets back a predicate to ask
 * between passes of time. Count and HasVolley build such predicates from battle events, while some
 * rows read the state of the arena directly. A separate test checks the exact multipliers of a
 * repeated volley.
 */
namespace Brinewake.Game.Tests.Abilities;

/// <summary>Abilities with the values and decks that players have, since one that works by itself may never come into play.</summary>
public class ChoiceTests
{
    /// <summary>
    /// Ends with a comma so that a row can append its weapon; the captain's row passes it as it is.
    /// </summary>
    const string Gunners = "0-1-crew_gunner-0,0-2-crew_gunner-0,1-5-crew_gunner-0,0-3-crew_gunner-0,",
        Wall = "2-2-crew_deckhand-0,0-1-utility_plank_shield-1,0-2-utility_plank_shield-1,0-3-utility_plank_shield-1,0-4-utility_plank_shield-1,"
            + "1-3-weapon_iron_cannon-1",
        Deckhands = "0-1-crew_deckhand-0,0-2-crew_deckhand-0,0-3-crew_deckhand-0,0-4-crew_deckhand-0",
        Cannons = "0-1-crew_gunner-0,0-2-crew_gunner-0,0-3-crew_gunner-0,0-1-weapon_iron_cannon-1,0-2-weapon_iron_cannon-1,0-3-weapon_iron_cannon-1";

    static readonly TestCaseData[] choices =
    [
        Choice("a ball goes through two items", Gunners + "0-4-weapon_twin_cannon-1", "weapon_twin_cannon:9-9/1", Wall, a =>
        {
            a.Gun.ModifyParameter(Parameter.Accuracy, new DataParameter("1"));
            // The pattern compares the float exactly, so a ball at full strength does not count,
            // only one that carries 0.7.
            return Count(BattleEvents.BeforeAttackPerformed, data => data is CannonAttack { damageMultiplier: 0.7f });
        }),
        Choice("a sweeping jet reaches both sides", Gunners + "0-4-weapon_fire_siphon-1", "weapon_fire_siphon:9-9/0", Wall, a =>
        {
            var burnt = new HashSet<AbstractItemNode>();
            // Emptying the set at each shot keeps targets of separate shots from adding up; more
            // than two must burn from a single firing.
            BattleEventManager.Subscribe(BattleEvents.WeaponFired, _ => burnt.Clear());
            BattleEventManager.Subscribe(BattleEvents.BeforeAttackPerformed, data => { if (data is FlamethrowerAttack jet) burnt.Add(jet.target); });
            return () => burnt.Count > 2;
        }),
        Choice("a caught cannonball rains back", Gunners + "0-4-weapon_net_thrower-1", "weapon_net_thrower:9-9/0", Cannons, a =>
        {
            // There is barely time for the three catches it takes, so each net must hit.
            a.Gun.ModifyParameter(Parameter.Accuracy, new DataParameter("1"));
            // Both ships may send such attacks, so the owner must also be a weapon on the player's
            // side.
            return Count(BattleEvents.BeforeAttackPerformed, data => data is ItemsFixedDamageAttack { owner: WeaponNode } hit && hit.owner.isPlayer);
        }),
        Choice("a fan is three bullets at once", "0-1-crew_pistoleer-0", "crew_pistoleer:9-9/0", Wall,
            a => HasVolley(a, BattleEvents.ProjectileLaunched)),
        Choice("a captain's flask freezes those around", Gunners, "", Wall, a =>
        {
            a.Captain.IncreaseAbilityPoints(100);
            return () => a.FoeShip.Crew.Exists(sailor => sailor.CurrentStateType == CrewState.Freeze);
        }, "captain_frost"),
        Choice("a tinker puts a broken shield up again", "0-1-crew_tinker-0,0-3-utility_plank_shield-1", "", Deckhands, a =>
        {
            // The predicate holds for a standing shield, so without this hit the row would pass
            // before any time went by.
            BattleTest.Hit(a.Cover, 1000);
            return () => !a.Cover.IsDestroyed;
        }),
        Choice("a sharpshooter hits the one sailor behind all shields", "0-1-crew_sharpshooter-0", "", Wall,
            _ => Count(BattleEvents.BeforeAttackPerformed, data => data is CrewRangeAttack { IsMiss: false, TargetUnitNode: CrewNode })),
        Choice("a brawler's blow dazes", "0-1-crew_brawler-0", "crew_brawler:9-6/1", Deckhands, a =>
        {
            // Nobody falls before.
            foreach (var sailor in a.Ship.Crew.Concat(a.FoeShip.Crew)) sailor.Invulnerable = true;
            a.Board();
            return () => a.FoeShip.Crew.Exists(sailor => sailor.CurrentStateType == CrewState.Stun);
        }),
        Choice("healing and repairs have their better moments", "0-1-crew_surgeon-0,0-2-crew_carpenter-0,0-4-weapon_iron_cannon-1",
            "crew_surgeon:9-9/0,crew_carpenter:9-9/0", Deckhands, a =>
        {
            // Sets keep distinct amounts only: a worker who repeats the same amount stays at one,
            // and both need a second, different one.
            var work = new[] { a.Sailor, a.Mate }.ToDictionary(sailor => sailor, _ => new HashSet<float>());
            BattleEventManager.Subscribe(BattleEvents.ItemHealthRepaired, data =>
            {
                var (sailor, _, amount) = ((Crew, AbstractItemNode, float))data!;
                if (work.TryGetValue(sailor, out var amounts)) amounts.Add(amount);
            });
            // One wounded sailor and one damaged gun, so that there is something both to heal and
            // to repair.
            a.Hurt(a.Mate, 20);
            a.Hurt(a.Gun, 50);
            return () => work.Values.All(amounts => amounts.Count > 1);
        }),
        Choice("three balls fly at once", Gunners + "0-4-weapon_iron_cannon-1", "weapon_iron_cannon:9-9/0", Wall,
            a => HasVolley(a, BattleEvents.WeaponFired)),
    ];

    /// <summary>Three shots in the same step.</summary>
    static Func<bool> HasVolley(Arena a, BattleEvents subject)
    {
        var (at, shots) = (0L, 0);
        // The right side is worked out before either variable changes, so the step is compared
        // with that of the previous shot. Three shots in step 12 count 1, 2, 3; a shot in step 13
        // starts again at 1.
        BattleEventManager.Subscribe(subject, _ => (at, shots) = (a.World.StepCount, a.World.StepCount == at ? shots + 1 : 1));
        return () => shots == 3;
    }

    /// <summary>
    /// The display name stands in for the arguments in the test's name, which would otherwise be
    /// long deck strings.
    /// </summary>
    static TestCaseData Choice(string name, string deck, string upgrades, string foes, Func<Arena, Func<bool>> watch, string? captain = null) =>
        new TestCaseData(deck, upgrades, foes, watch, captain).SetArgDisplayNames(name);

    static Func<bool> Count(BattleEvents subject, Func<object?, bool> isMeant)
    {
        // Stays true once set, so an event in the middle of a pass is not lost before the next
        // check.
        var seen = false;
        BattleEventManager.Subscribe(subject, data => seen |= isMeant(data));
        return () => seen;
    }

    [TestCaseSource(nameof(choices))]
    public void Comes_into_play(string deck, string upgrades, string foes, Func<Arena, Func<bool>> watch, string? captain)
    {
        using var arena = new Arena(captain, deck, foes, "ship_galleon_turtle", choices: upgrades);
        arena.Start();
        // Must follow Start, because watch acts on the running battle; events raised during Start
        // are not seen.
        var hasHappened = watch(arena);
        // At most 800 passes of 0.2, or 160 units of battle time, and fewer if the battle ends.
        for (var steps = 0; steps < 800 && !hasHappened() && !BattleLogic.Instance.IsBattleEnded; steps++) arena.Pass(0.2);
        Assert.That(hasHappened());
    }

    /// <summary>A second volley does less damage, but not each of its shots less than the one before.</summary>
    [Test]
    public void A_gun_with_many_shots_repeats_them_all()
    {
        using var arena = new Arena(null, Gunners + "0-4-weapon_drum_gun-1", Wall, "ship_galleon_turtle");
        arena.Give<Burst>(arena.Gun, "1", "damage_mult:0.7,repeats:2");
        var shots = new List<float>();
        // Other guns fire too, so only shots whose owner is the gun with the ability are kept.
        BattleEventManager.Subscribe(BattleEvents.WeaponFired,
            data => { if (data is CannonAttack shot && shot.owner!.Item == arena.Gun) shots.Add(shot.damageMultiplier); });
        arena.Start();
        for (var steps = 0; steps < 300 && shots.Count < 16; steps++) arena.Pass(0.1);
        // Order and number both matter: eight shots at 1, then eight at 0.7. A reduction for each
        // shot would already show in the second value.
        Assert.That(shots, Is.EqualTo(Enumerable.Repeat(1f, 8).Concat(Enumerable.Repeat(0.7f, 8))));
    }
}

/*
 * Plays short battles to check how sailors choose and carry out their work: closing holes, putting
 * out fires, healing, serving guns, taking cover and fighting. A test usually calls Begin with a
 * deck for the player, then forces a situation by teleporting, hurting or stunning somebody or by
 * creating a hole or fire. Until runs the battle in small steps until a condition holds and fails
 * the test if that takes too long, so a call of it is often the whole assertion. The arena is
 * shared through a field and disposed after each test.
 */
namespace Brinewake.Game.Tests.Crews;

public class WorkTests
{
    const string Hands = "0-1-crew_deckhand-0,0-2-crew_deckhand-0,1-4-crew_deckhand-0";
    Arena arena = null!;

    /// <summary>
    /// The enemy gets the deck Hands whatever the player's side is given, so there are three enemy
    /// deckhands to work with.
    /// </summary>
    void Begin(string deck = Hands)
    {
        arena = new(null, deck, Hands);
        arena.Start();
    }

    /// <summary>
    /// Runs after a failed test too, and also disposes an arena that a test has built without
    /// Begin.
    /// </summary>
    [TearDown] public void Part() => arena.Dispose();

    /// <summary>
    /// Returns the battle time that has passed until the condition holds. The condition is looked
    /// at before the first step, so one that is already true gives 0 and moves nothing.
    /// </summary>
    double Until(Func<bool> reached, double longest = 60)
    {
        var seconds = 0.0;
        for (; !reached(); seconds += 0.02)
        {
            Assert.That(seconds, Is.LessThan(longest), "it takes too long");
            arena.Pass(0.02);
        }
        return seconds;
    }

    /// <summary>
    /// Looked up anew at each use: the first free deck node with Y 0 on the player's ship. Once
    /// somebody stands there the next use gives another node, so a test that needs the same place
    /// twice must keep it in a variable.
    /// </summary>
    GraphNode Place => arena.Graph.nodes.First(node => node.OnPlayerShip && !node.isSink && node.Free && node.coords.Y == 0);

    /// <summary>This must also hold if there is only room for one hole.</summary>
    [TestCase(6)]
    [TestCase(55)]
    public void A_hole_gives_back_to_the_hull_what_it_took(float damage)
    {
        Begin();
        // The hull must have lost more than the larger hole of 55 gives back, or there would be no
        // room for all of it.
        arena.Ship.ApplyDamage(100, DamageType.Cannonball);
        var hull = arena.Ship.CurrentHp;
        arena.Rules.CreateHole(arena.Ship, Place, damage);
        Until(() => arena.Graph.shipHoleNodes.Count == 0);
        Assert.That(arena.Ship.CurrentHp - hull, Is.EqualTo(damage).Within(0.02));
    }

    [Test]
    public void A_hull_without_holes_has_all_its_health()
    {
        Begin();
        // The hole gets what ApplyDamage returns instead of the plain 20, so that closing it
        // brings the hull back to exactly its full health.
        arena.Rules.CreateHole(arena.Ship, Place, arena.Ship.ApplyDamage(20, DamageType.Cannonball));
        Until(() => arena.Graph.shipHoleNodes.Count == 0);
        Assert.That(arena.Ship.CurrentHp, Is.EqualTo(arena.Ship.TotalHp));
    }

    [Test]
    public void A_fire_is_put_out_in_the_time_its_fighter_needs()
    {
        Begin("0-1-crew_deckhand-0");
        arena.Rules.CreateFire(arena.Ship, Place, 0,
            new IgniteAbilityData("cooldown:1,damage_cooldown:100,radius:1,lifetime:0,damage:1%,ship_damage:0,sailors_limit:1"), false);
        Until(() => arena.Sailor.CurrentState is Brinewake.Battle.Crews.States.RepairState);
        // The clock starts when he is already at work, so his way to the fire does not count. The
        // tolerance of 0.1 is five steps.
        Assert.That(Until(() => arena.Graph.fireNodes.Count == 0), Is.EqualTo(arena.Sailor.FireExtinguishTime).Within(0.1));
    }

    [Test]
    public void The_hurt_are_healed_and_broken_guns_mended()
    {
        Begin(Hands + ",0-4-weapon_iron_cannon-1");
        arena.Hurt(arena.Mate, 30);
        Until(() => arena.Mate.IsFullyRepaired);
        // The gun is damaged after the mate is well, so that the two jobs don't compete for hands.
        arena.Hurt(arena.Gun, 20);
        Until(() => arena.Gun.IsFullyRepaired);
    }

    /// <summary>After the first hole he gets the next task at once, while he still kneels.</summary>
    [Test]
    public void Every_hole_is_repaired_from_beside_it()
    {
        Begin("0-1-crew_deckhand-0");
        arena.Ship.ApplyDamage(100, DamageType.Cannonball);
        var deck = arena.Graph.nodes.FindAll(node => node is { OnPlayerShip: true, isSink: false, Free: true });
        // The holes lie at the two ends of the deck along Y, so the place from which he mends the
        // first does not serve for the second.
        foreach (var place in new[] { deck.MinBy(node => node.coords.Y), deck.MaxBy(node => node.coords.Y) })
            arena.Rules.CreateHole(arena.Ship, place, 6);
        // Checked at the moment of each repair, while the task is still his current one. A look
        // after the last hole would miss a repair made from afar.
        BattleEventManager.Subscribe(BattleEvents.ShipHealthRepaired,
            _ => Assert.That(((ShipRepairTask)arena.Sailor.currentTask!).TargetNodeReached(), Is.True));
        Until(() => arena.Graph.shipHoleNodes.Count == 0);
    }

    [Test]
    public void Whose_place_at_a_hole_is_taken_goes_to_another()
    {
        Begin("0-1-crew_deckhand-0");
        arena.Rules.CreateHole(arena.Ship, Place, 30);
        Until(() => arena.Sailor.CurrentState is MovingState);
        var task = (ShipRepairTask)arena.Sailor.currentTask!;
        // An enemy's node is entered as standing at his target while he is on his way, which takes
        // the place from him without anybody moving.
        task.TargetNode!.AddStandingCrew(arena.Foe.CrewNode);
        Until(() => arena.Sailor.CurrentState is Brinewake.Battle.Crews.States.RepairState);
        // It must be the same task with another place, not a new one after giving up the first.
        Assert.That(arena.Sailor.currentTask, Is.EqualTo(task));
    }

    /// <summary>Boarders and marksmen have other work, but nobody stands still in the flames.</summary>
    [Test]
    public void Whoever_stands_in_a_fire_puts_it_out(
        [Values("crew_brawler", "crew_rifleman", "crew_frost_spirit", "crew_surgeon")] string sailor)
    {
        Begin($"0-1-{sailor}-0");
        arena.Rules.CreateFire(arena.Ship, arena.Sailor.CrewNode.CurrentNode, 0,
            new IgniteAbilityData("cooldown:1,damage_cooldown:100,radius:1,lifetime:0,damage:1%,ship_damage:0,sailors_limit:1"), false);
        // He already stands in the fire, so beyond the time for putting it out he gets 3 seconds
        // to make up his mind.
        Until(() => arena.Graph.fireNodes.Count == 0, arena.Sailor.FireExtinguishTime + 3);
    }

    [Test]
    public void The_sign_of_being_healed_moves_on_to_the_next_patient()
    {
        Begin("0-1-crew_deckhand-0,0-2-crew_deckhand-0,1-4-crew_surgeon-0");
        var patients = new[] { arena.Sailor, arena.Mate };
        for (var i = 0; i < patients.Length; i++)
        {
            // Both patients lie beside the surgeon, the third sailor of the deck. The long stun
            // keeps them there, and each is left with 1 point of health, so one still needs care
            // when the other is well.
            arena.Graph.TeleportCrewToNode(patients[i].CrewNode, arena.Ship.Crew[2].CrewNode.CurrentNode.Neighbours[i]);
            patients[i].Stun(100);
            arena.Hurt(patients[i], patients[i].CurrentHp - 1);
        }
        Until(() => Array.Exists(patients, patient => patient.IsFullyRepaired));
        var well = Array.Find(patients, patient => patient.IsFullyRepaired)!;
        arena.Pass(0.1);
        // Destroyed icons may still be among the children, so they are left out of the count.
        Assert.That(well.Model!.UIPanel!.stateIconContainer.Children.ToArray().Count(icon => !icon.Destroyed), Is.Zero);
    }

    [Test]
    public void A_surgeon_comes_to_the_patient_he_set_out_for()
    {
        Begin("0-1-crew_deckhand-0,0-2-crew_deckhand-0,1-4-crew_surgeon-0");
        var surgeon = arena.Ship.Crew[2];
        foreach (var patient in new[] { arena.Sailor, arena.Mate }) patient.Stun(100);
        arena.Hurt(arena.Sailor, 50);
        Until(() => surgeon.CurrentState is MovingState);
        // The mate is put right beside the surgeon and hurt as badly as the first patient, to
        // tempt him away while he is walking.
        arena.Graph.TeleportCrewToNode(arena.Mate.CrewNode, surgeon.CrewNode.CurrentNode.Neighbours.First(node => node.Free));
        arena.Hurt(arena.Mate, 50);
        Until(() => surgeon.CurrentState is HealState);
        Assert.That(((HealTask)surgeon.currentTask!).Patient, Is.EqualTo(arena.Sailor));
    }

    [Test]
    public void A_sailor_does_not_fire_while_he_uses_an_ability()
    {
        Begin("0-1-crew_rifleman-0");
        Until(() => arena.Sailor.State == CrewState.Aim);
        arena.Sailor.CastAbility(1.5f, 1);
        // 1.4 seconds lie within the 1.5 of the ability. If he had fired meanwhile, he would have
        // to load again and would not be ready.
        arena.Pass(1.4);
        Assert.That(arena.Sailor.ReadyToRangeAttack, Is.True);
    }

    [Test]
    public void Boarders_leap_to_the_nearest_free_place()
    {
        Begin("0-1-crew_brawler-0,0-2-crew_brawler-0,1-4-crew_brawler-0");
        GraphNode? from = null, nearest = null;
        // The condition also keeps a record: before each step it notes where he stands and the
        // nearest free enemy place. Once he leaps it returns without noting, so the values are
        // those from just before the leap, when the choice was made.
        Until(() =>
        {
            if (arena.Sailor.CurrentState is JumpState) return true;
            from = arena.Sailor.CrewNode.CurrentNode;
            nearest = from.Neighbours.Where(node => node is { Free: true, OnPlayerShip: false }).MinBy(from.ManhattanDistance);
            return false;
        });
        Assert.That(arena.Sailor.CrewNode.CurrentNode, Is.EqualTo(nearest));
    }

    [Test]
    public void A_gun_is_served_loaded_and_fired()
    {
        Begin(Hands + ",0-3-weapon_iron_cannon-1");
        var shots = 0;
        BattleEventManager.Subscribe(BattleEvents.WeaponFired, shot => shots += ((AbstractAttack)shot!).owner == arena.Gun.GraphNode ? 1 : 0);
        // Waits until as many gunners serve as the player has places at guns. Up to then no shot
        // may have been fired.
        Until(() => arena.Gun.CalcGunnersInfo().totalCrewCount == arena.Graph.weaponSpecialNodes.Count(place => place.isPlayer));
        Assert.That(shots, Is.Zero);
        Until(() => shots == 1);
        Assert.That(arena.Gun.CurrentState, Is.InstanceOf<Brinewake.Battle.Weapons.States.AttackState>().Or
            .InstanceOf<Brinewake.Battle.Weapons.States.ReloadState>());
        // A second shot shows that the gunners go on loading after the first.
        Until(() => shots == 2);
    }

    [Test]
    public void What_was_loaded_is_lost_with_the_gunners()
    {
        Begin(Hands + ",0-3-weapon_iron_cannon-1");
        Until(() => arena.Gun is { ReloadRatio: > 0.7f, CurrentState: Brinewake.Battle.Weapons.States.ReloadState });
        // Copied first, since a stun may take a gunner off the list while the loop runs over it.
        foreach (var gunner in arena.Gun.CalcGunnersInfo().gunners.ToArray()) gunner.Stun(10);
        arena.Pass(0.1);
        Assert.That(arena.Gun.ReloadRatio, Is.Zero);
    }

    [Test]
    public void Who_comes_to_aim_before_the_loader_does_not_unload_the_gun()
    {
        Begin("0-1-crew_deckhand-0,0-2-crew_deckhand-0,1-4-weapon_iron_cannon-1");
        // The sailor meant for loading is held back for 10 seconds, so the one who aims arrives
        // first. What the gun has loaded by then must still be there.
        arena.Graph.weaponSpecialNodes.First(place => place is { isPlayer: true, param: ItemParam.Reload }).crewNode!.crew.Stun(10);
        Until(() => arena.Gun.CalcGunnersInfo().totalCrewCount > 0, 10);
        arena.Pass(0.1);
        Assert.That(arena.Gun.ReloadRatio, Is.Positive);
    }

    [Test]
    public void At_boarding_they_jump_over_and_fight()
    {
        Begin("0-1-crew_brawler-0,0-2-crew_brawler-0,1-4-crew_brawler-0");
        // Somebody of either side stands on the other's ship; after that somebody must have lost
        // health.
        Until(() => arena.Graph.crewNodes.Exists(node => node.isPlayer != node.CurrentNode.OnPlayerShip));
        Until(() => arena.Graph.crewNodes.Exists(node => node.crew.CurrentHp < node.crew.TotalHp));
    }

    [Test]
    public void Who_reaches_an_enemy_soon_strikes()
    {
        Begin("0-1-crew_brawler-0");
        // The foes can't come to meet him, so the approach and the blow are his alone.
        foreach (var foe in arena.FoeShip.Crew) foe.Stun(100);
        arena.Board();
        // He lands on the enemy's ship two steps from the nearest foe, so one more step brings him
        // beside him. The time is taken from when he stands there.
        arena.Graph.TeleportCrewToNode(arena.Sailor.CrewNode, arena.Graph.nodes.First(node => node is { OnPlayerShip: false, isSink: false }
            && arena.FoeShip.Crew.Min(foe => foe.CrewNode.ChebyshevDistance(node)) == 2 * BattleGraph.Step));
        Until(() => !arena.Sailor.IsMoving && arena.Graph.HasEnemyCrewInNeighbourNodes(arena.Sailor.CrewNode));
        Assert.That(Until(() => arena.Sailor.CurrentState is MeleeAttackState), Is.LessThan(1));
    }

    [Test]
    public void A_blow_without_a_time_lasts_as_long_as_its_animation()
    {
        Begin("0-1-crew_brawler-0,0-2-crew_brawler-0,1-4-crew_brawler-0");
        // Set to zero on both ships. Damage must come nevertheless, with the length of the
        // animation in place of the missing time.
        foreach (var node in arena.Graph.crewNodes) node.crew.GetParameter(Parameter.MeleeAttackTime)!.ReplaceValue(0);
        Until(() => arena.Graph.crewNodes.Exists(node => node.crew.CurrentHp < node.crew.TotalHp), 200);
    }

    /// <summary>A fast clip may pass its hit event twice in one step.</summary>
    [Test]
    public void One_blow_strikes_once()
    {
        Begin("0-1-crew_brawler-0,0-2-crew_brawler-0,1-4-crew_brawler-0");
        Until(() => arena.Graph.crewNodes.Exists(node => node.crew.CurrentState is MeleeAttackState { Target: not null }), 200);
        var attacker = arena.Graph.crewNodes.First(node => node.crew.CurrentState is MeleeAttackState { Target: not null }).crew;
        var target = ((MeleeAttackState)attacker.CurrentState!).Target!.crew;
        // The first call is the hit of this blow. Health is read after it, so it doesn't matter
        // whether it struck or missed; the nine further calls must change nothing.
        attacker.OnAttackAnimated();
        var health = target.CurrentHp;
        for (var more = 0; more < 9; more++) attacker.OnAttackAnimated();
        Assert.That(target.CurrentHp, Is.EqualTo(health));
    }

    [Test]
    public void Who_fights_turns_to_another_when_his_enemy_is_carried_off()
    {
        Begin();
        var (own, home) = (arena.Sailor.CrewNode, arena.Foe.CrewNode.CurrentNode);
        // Both foes are put beside him, so when the one he has chosen is taken home the other is
        // still within reach.
        foreach (var foe in new[] { arena.Foe, arena.FoeMate })
            arena.Graph.TeleportCrewToNode(foe.CrewNode, own.CurrentNode.Neighbours.First(node => node.Free && node.OnPlayerShip));
        Until(() => arena.Sailor.currentTask is MeleeAttackTask);
        var enemy = ((MeleeAttackTask)arena.Sailor.currentTask!).target;
        arena.Graph.TeleportCrewToNode(enemy, home);
        Until(() => arena.Sailor.currentTask is MeleeAttackTask fight && fight.target != enemy, 3);
    }

    /// <summary>Whoever rises as a skeleton does so where he fell, even if an enemy stands there by now.</summary>
    [Test]
    public void The_last_two_enemies_fight_even_if_they_share_a_place()
    {
        Begin("0-1-crew_deckhand-0");
        // Leaves the first enemy as the last one. The list is copied, as the dead may leave it
        // during the loop.
        foreach (var other in arena.FoeShip.Crew.Skip(1).ToArray()) arena.Hurt(other, 1000, DamageType.Melee);
        arena.Board();
        // Both now share one node, so neither has the other as a neighbour; they must fight all
        // the same.
        arena.Graph.TeleportCrewToNode(arena.Foe.CrewNode, arena.Sailor.CrewNode.CurrentNode);
        Until(() => arena.Sailor.CurrentState is MeleeAttackState, 10);
    }

    [Test]
    public void Nobody_stops_in_the_flames_on_his_way_to_work()
    {
        Begin("0-1-crew_deckhand-0");
        arena.Rules.CreateHole(arena.Ship, Place, 20);
        Until(() => arena.Sailor is { IsMoving: true, currentTask: ShipRepairTask });
        // The fire already has as many fighters as it allows, so putting it out is no task for him
        // and he has no reason to stop.
        LightFire(arena.Sailor.CrewNode.CurrentNode);
        arena.Pass(0.1);
        Assert.That(arena.Sailor.currentTask, Is.InstanceOf<ShipRepairTask>());
    }

    [Test]
    public void Nobody_takes_cover_where_it_burns()
    {
        Begin("0-1-crew_brawler-0,0-3-utility_plank_shield-1");
        Until(() => arena.Sailor is { IsMoving: true, currentTask: HideBehindShieldTask });
        LightFire(((HideBehindShieldTask)arena.Sailor.currentTask!).TaskNode.node!);
        arena.Pass(0.1);
        // The task must be dropped within 0.1 seconds, while he is still on his way and not yet in
        // the flames.
        Assert.That(arena.Sailor.currentTask, Is.Null);
    }

    [Test]
    public void A_shield_is_free_when_its_owner_does_not_take_cover_any_more()
    {
        Begin("0-1-crew_deckhand-0,0-1-utility_plank_shield-1,1-4-crew_brawler-0");
        var owner = arena.Sailor.CrewNode;
        Until(() => owner.crew.currentTask is HideBehindShieldTask);
        // Carries the owner away from his cover. The shield must then count as free, so that the
        // mate takes it within 5 seconds.
        arena.Graph.TeleportCrewToNode(owner, owner.CurrentNode.Neighbours.First(node => node.Free));
        Until(() => arena.Mate.currentTask is HideBehindShieldTask, 5);
    }

    [Test]
    public void A_hole_is_repaired_from_where_it_does_not_burn()
    {
        Begin("0-1-crew_deckhand-0");
        var from = arena.Sailor.CrewNode.CurrentNode;
        // The farthest node on his ship leaves time to set fire to his target before he gets
        // there.
        var corner = arena.Graph.nodes.Where(node => node is { OnPlayerShip: true, isSink: false }).MaxBy(from.Distance);
        arena.Rules.CreateHole(arena.Ship, corner, arena.Ship.ApplyDamage(20, DamageType.Cannonball));
        Until(() => arena.Sailor is { IsMoving: true, currentTask: ShipRepairTask });
        LightFire(((ShipRepairTask)arena.Sailor.currentTask!).TargetNode!);
        // He can't put out that fire, so he has to mend the hole from another place beside it.
        Until(() => arena.Graph.shipHoleNodes.Count == 0);
    }

    /// <summary>As many sailors as the fire allows already put it out.</summary>
    void LightFire(GraphNode place)
    {
        arena.Rules.CreateFire(arena.Ship, place, 0,
            new IgniteAbilityData("cooldown:1,damage_cooldown:100,radius:0,lifetime:0,damage:1%,ship_damage:0,sailors_limit:1"), false);
        // Brings the count up to the limit of 1, so nobody takes this fire as a task. It assumes
        // that there is no earlier fire in the list.
        arena.Graph.fireNodes[0].IncreaseSailors();
    }

    /// <summary>The first step of the detour takes him out of the range in which he defends his gun.</summary>
    [Test]
    public void A_gunner_makes_a_detour_to_reach_an_enemy_beside_his_gun()
    {
        Begin("0-1-crew_deckhand-0,0-1-weapon_twin_cannon-1");
        Until(() => arena.Sailor.CurrentState is CannonMaintainState);
        var gun = arena.Gun.GraphNode.CurrentNode;
        arena.Graph.TeleportCrewToNode(arena.Foe.CrewNode, arena.Graph.GetNode(gun.coords + new Vector2(0.5f, 1))!);
        // The foe must still be there when the gunner has gone round, and must not come to him.
        arena.Foe.Stun(60);
        Until(() => arena.Sailor.currentTask is MeleeAttackTask, 5);
    }

    [Test]
    public void A_blow_misses_who_is_carried_off_in_the_middle_of_it()
    {
        Begin();
        // With full accuracy a blow that does no harm can't be put down to bad luck.
        arena.Sailor.ModifyParameter(Parameter.MeleeAccuracy, new DataParameter("100%"));
        var (foe, home) = (arena.Foe, arena.Foe.CrewNode.CurrentNode);
        arena.Graph.TeleportCrewToNode(foe.CrewNode, arena.Sailor.CrewNode.CurrentNode.Neighbours.First(node => node.Free && node.OnPlayerShip));
        Until(() => arena.Sailor.CurrentState is MeleeAttackState);
        // Carried off as soon as the blow begins, before it lands. The second that follows gives
        // it time to end.
        arena.Graph.TeleportCrewToNode(foe.CrewNode, home);
        var health = foe.CurrentHp;
        arena.Pass(1);
        Assert.That(foe.CurrentHp, Is.EqualTo(health));
    }

    /// <summary>A push needs somebody to push, but a shout is heard by all who are near.</summary>
    [TestCase("captain_reek", 0)]
    [TestCase("captain_bexley", 1)]
    public void A_captains_blow_stuns_nobody_who_is_carried_off(string captain, int stunned)
    {
        // Built here because Begin takes no captain.
        arena = new(captain, Hands, Hands);
        arena.Start();
        var (own, foe, home) = (arena.Captain, arena.Foe, arena.Foe.CrewNode.CurrentNode);
        own.IncreaseAbilityPoints(100);
        foreach (var sailor in new[] { foe, arena.FoeMate })
            arena.Graph.TeleportCrewToNode(sailor.CrewNode, own.CrewNode.CurrentNode.Neighbours.First(node => node.Free && node.OnPlayerShip));
        Until(() => own.CurrentState is MeleeAttackState);
        // He may have chosen either of the two beside him, so the one to carry off is read from
        // his state. The other stays near: the shout of captain_bexley stuns him, while
        // captain_reek, with nobody to push, stuns no one.
        var target = ((MeleeAttackState)own.CurrentState!).Target!;
        arena.Graph.TeleportCrewToNode(target, home);
        Until(() => own.CurrentState is not MeleeAttackState);
        Assert.That((target.crew.CurrentState is StunState, arena.FoeShip.Crew.Count(sailor => sailor.CurrentState is StunState)),
            Is.EqualTo((false, stunned)));
    }

    /// <summary>A sailor chooses the task with the highest priority, and the better one if several are equal.</summary>
    [Test]
    public void The_most_urgent_work_comes_first()
    {
        Begin("0-1-crew_deckhand-0");
        // The hole comes first, so the choice of the fire can't follow from the order in which the
        // two arose.
        arena.Rules.CreateHole(arena.Ship, Place, 30);
        arena.Rules.CreateFire(arena.Ship, Place, 0,
            new IgniteAbilityData("cooldown:1,damage_cooldown:100,radius:1,lifetime:0,damage:1%,ship_damage:0,sailors_limit:1"), false);
        Until(() => arena.Sailor.currentTask is AbstractMovingCrewTask);
        Assert.That(arena.Sailor.currentTask, Is.InstanceOf<FireExtinguishTask>());
    }

    [TestCase(true)]
    [TestCase(false)]
    public void Neither_the_dead_nor_the_fallen_are_disturbed(bool forGood)
    {
        Begin("0-1-crew_deckhand-0,0-2-crew_deckhand-0");
        if (!forGood)
        {
            // With this ability the blow below makes him fall for a while instead of dying for
            // good; both cases must behave alike.
            arena.Give<Resurection>(arena.Sailor, "count:1,death_time:1");
            arena.Sailor.ResetForBattle(arena.Rules, arena.Sailor.GraphNode);
        }
        arena.Hurt(arena.Sailor, 1000);
        // The state he has after the blow must outlast all four attempts to change it, and he must
        // not be given a task.
        var state = arena.Sailor.CurrentState;
        arena.Sailor.Stun(1);
        arena.Sailor.Freeze(1);
        arena.Sailor.CastAbility(1);
        arena.Sailor.KnockBack(arena.Mate.GraphNode.CurrentNode, 1, _ => Assert.Fail("nobody was pushed"));
        Assert.That((arena.Sailor.CurrentState, arena.Sailor.TryGetNewTask()), Is.EqualTo((state, false)));
    }

    [Test]
    public void Clumsy_hands_from_afar_serve_a_gun_too()
    {
        Begin("0-1-weapon_iron_cannon-1,0-4-crew_brawler-0,1-4-crew_brawler-0");
        var places = arena.Graph.weaponSpecialNodes.FindAll(place => place.isPlayer);
        // TrueForAll is true for an empty list, so the count makes sure that there are places to
        // fill.
        Until(() => places.Count > 0 && places.TrueForAll(place => place.SailorIsReady()), 5);
    }

    /// <summary>The two guns share a place for aiming, which comes first on the larger one's list.</summary>
    [Test]
    public void A_lone_gunner_loads_instead_of_aiming()
    {
        Begin("0-2-weapon_long_cannon-1,1-3-weapon_iron_cannon-1,1-3-crew_deckhand-0");
        Until(() => arena.Ship.Weapons.Exists(gun => gun.CalcGunnersInfo().crewCountForReload > 0), 5);
    }

    [Test]
    public void Nobody_waits_at_a_gun_that_is_out_of_range()
    {
        Begin("0-1-weapon_fire_siphon-1,0-4-weapon_iron_cannon-1,1-1-crew_deckhand-0");
        // The Flamethrower is left out because it is the one out of range; the lone deckhand has
        // to go to the cannon.
        Until(() => arena.Ship.Weapons.Exists(gun => gun is not Flamethrower && gun.CalcGunnersInfo().totalCrewCount > 0), 5);
    }

    [TestCase("weapon_iron_cannon"), TestCase("weapon_fire_siphon")]
    public void Whose_gun_is_out_of_range_does_not_stay_in_the_place_of_another(string other)
    {
        Begin($"0-1-weapon_fire_siphon-1,0-1-crew_gunner-0,0-4-{other}-1,0-4-crew_gunner-0");
        arena.Pass(2);
        var (sailor, mate) = (arena.Sailor.CrewNode, arena.Mate.CrewNode);
        // His own gun is noted before the teleport and linked again after it. So he stands in the
        // mate's place but still belongs to his gun, and has to leave by himself and take cover.
        var gun = sailor.LinkedItemNode;
        arena.Graph.TeleportCrewToNode(sailor, mate.CurrentNode);
        sailor.SetLinkedItemNode(gun);
        Until(() => sailor.CurrentNode != mate.CurrentNode && sailor.crew.CurrentStateType == CrewState.Hide, 4);
    }

    /// <summary>At the rail he is near the enemy's sailors in the graph, however far apart the ships are.</summary>
    [Test]
    public void A_rifleman_serves_a_gun_while_nobody_is_in_range()
    {
        Begin("0-1-weapon_iron_cannon-1,0-3-crew_rifleman-0");
        var free = arena.Graph.nodes.FindAll(node => node is { isSink: false, Free: true });
        arena.Graph.TeleportCrewToNode(arena.Sailor.CrewNode, free.Where(node => node.OnPlayerShip).MaxBy(node => node.coords.X)!);
        // Puts the foe as near to the rifleman as the graph allows. The freeze lasts as long as
        // the limit below, so he stays there.
        arena.Graph.TeleportCrewToNode(arena.Foe.CrewNode, free.Where(node => !node.OnPlayerShip).MinBy(arena.Sailor.CrewNode.ChebyshevDistance)!);
        arena.Foe.Freeze(5);
        Until(() => arena.Gun.CalcGunnersInfo().totalCrewCount > 0, 5);
    }

    [Test]
    public void Who_serves_a_gun_can_be_healed_there()
    {
        Begin(Hands + ",0-3-weapon_iron_cannon-1");
        Until(() => arena.Gun.CalcGunnersInfo().totalCrewCount > 0);
        var gunner = arena.Gun.CalcGunnersInfo().gunners[0];
        gunner.SetHealth(10);
        // Healing is damage below zero: -5 raises 10 to 15. Resistance is ignored so that it can't
        // change the amount.
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            damage = -5,
            damageType = DamageType.Heal,
            ignoreResist = true,
            targets = [gunner.GraphNode],
            targetShip = arena.Ship,
        });
        Assert.That(gunner.CurrentHp, Is.EqualTo(15));
    }

    [Test]
    public void A_patient_with_people_all_around_is_healed()
    {
        Begin("0-1-crew_deckhand-0,1-4-crew_surgeon-0");
        var (patient, surgeon) = (arena.Sailor.CrewNode, arena.Mate.CrewNode);
        arena.Graph.TeleportCrewToNode(surgeon, patient.CurrentNode.Neighbours[0]);
        // One foe's node is entered at all the places still free around the patient. The surgeon
        // has to heal from where he already stands.
        foreach (var node in patient.CurrentNode.Neighbours.Where(node => node.Free)) node.AddStandingCrew(arena.Foe.CrewNode);
        arena.Hurt(arena.Sailor, 20);
        Until(() => arena.Sailor.IsFullyRepaired, 15);
    }

    [Test]
    public void A_wide_shield_covers_one_and_leaves_the_other_free_for_work()
    {
        Begin("0-1-utility_oak_wall-1,0-1-crew_deckhand-0,0-2-crew_deckhand-0,1-4-weapon_iron_cannon-1");
        Assert.That(arena.Sailor.CrewNode.CurrentNode, Is.Not.EqualTo(arena.Mate.CrewNode.CurrentNode));
        // If both sailors stayed behind the wall nobody would come to the gun.
        Until(() => arena.Gun.CalcGunnersInfo().totalCrewCount > 0, 15);
    }

    [Test]
    public void A_shield_covers_a_rifleman_who_is_not_in_range_yet()
    {
        Begin("0-1-utility_plank_shield-1,0-1-crew_rifleman-0");
        // Makes sure that he has no target in range yet, the situation the test is about.
        Assert.That(arena.Sailor.CanShoot(), Is.False);
        Until(() => arena.Sailor.SittingBehindShield(), 1);
    }

    /// <summary>Otherwise a ship with fire resistance would gain health by burning.</summary>
    [Test]
    public void A_fire_leaves_a_hole_of_what_the_hull_has_lost()
    {
        Begin("0-1-crew_brawler-0");
        // Halves what the fire does to the hull, so the nominal damage and the real loss differ.
        arena.Ship.ModifyParameter(Parameter.FireResist, new("50%"));
        arena.Rules.CreateFire(arena.Ship, Place, 0,
            new IgniteAbilityData("cooldown:1,damage_cooldown:1,radius:1,lifetime:3,damage:0,ship_damage:8,sailors_limit:1"), false);
        Until(() => arena.Graph.shipHoleNodes.Count == 1);
        // Asks for a positive value as well, or a fire that did nothing would pass with 0 equal to
        // 0.
        Assert.That(arena.Graph.shipHoleNodes[0].Damage, Is.EqualTo(arena.Ship.TotalHp - arena.Ship.CurrentHp).And.Positive);
    }

    [Test]
    public void Those_who_stand_in_one_place_spread_at_once()
    {
        Begin();
        arena.Pass(3);
        // The place is kept in a variable, as Place would give another node once the first sailor
        // stands there.
        var (crew, place) = (arena.Ship.Crew.ConvertAll(sailor => sailor.CrewNode), Place);
        foreach (var node in crew) arena.Graph.TeleportCrewToNode(node, place);
        Until(() => crew.DistinctBy(node => node.CurrentNode).Count() == crew.Count, 1.5);
    }

    [Test]
    public void Those_who_stay_in_one_place_are_seen_beside_each_other()
    {
        Begin();
        var place = Place;
        Crew[] both = [arena.Sailor, arena.Mate];
        foreach (var sailor in both)
        {
            arena.Graph.TeleportCrewToNode(sailor.CrewNode, place);
            // The stun keeps them from spreading during the second in which they are watched.
            sailor.Stun(3);
        }
        arena.Pass(1);
        // Compares the visible models, since both sailors still have the same node.
        var seen = Array.ConvertAll(both, sailor => sailor.Model!.NormalModel.WorldPosition);
        Assert.That(Vector3.Distance(seen[0], seen[1]), Is.GreaterThan(0.4));
    }

    [Test]
    public void A_shot_that_a_stun_prevents_does_not_come_with_the_next()
    {
        Begin("0-1-crew_rifleman-0");
        Until(() => arena.Sailor.CurrentState is RangeAttackState);
        // One step into the attack, before the shot has left him.
        arena.Pass(0.02);
        arena.Sailor.Stun(0.5f);
        var shots = 0;
        BattleEventManager.Subscribe(BattleEvents.ProjectileLaunched,
            launch => shots += ((ProjectileLaunchData)launch!).projectile.attack.owner == arena.Sailor.GraphNode ? 1 : 0);
        Until(() => shots > 0);
        // If the prevented shot had been kept, it would leave in the same step as the next and the
        // count would be 2.
        Assert.That(shots, Is.EqualTo(1));
    }

    [Test]
    public void Who_is_stunned_in_the_middle_of_a_leap_comes_down_on_the_deck()
    {
        Begin("0-1-crew_brawler-0,0-2-crew_brawler-0");
        Until(() => arena.Sailor.CurrentState is JumpState);
        arena.Pass(0.1);
        arena.Sailor.Stun(1);
        // Looked at without a further step, so the stun itself must set him down.
        Assert.That(OutOfPlace(arena.Sailor), Is.LessThan(0.1));
    }

    [Test]
    public void Who_is_stunned_between_the_ships_does_not_hang_in_the_air()
    {
        Begin();
        arena.Board();
        Crew? boarder = null;
        // Finds somebody who is still moving although his node already belongs to the other ship,
        // and keeps him for the stun below.
        Until(() => (boarder = arena.Graph.crewNodes
            .Find(node => node.crew.CurrentState is MovingState && node.CurrentNode.OnPlayerShip != node.isPlayer)?.crew) != null);
        boarder!.Stun(1);
        Assert.That(OutOfPlace(boarder), Is.LessThan(0.1));
    }

    [Test]
    public void Who_goes_to_a_gun_leaves_the_better_place_to_whom_it_was_given()
    {
        Begin(Arena.Deck);
        var (places, middle) = (((WeaponNode)arena.Gun.GraphNode).places, Place);
        // From one common place nobody has a shorter way, so the sailors differ only in which
        // place at the gun they were given.
        foreach (var sailor in arena.Ship.Crew) arena.Graph.TeleportCrewToNode(sailor.CrewNode, middle);
        arena.Rules.UpdateSpecialNodesTarget();
        var (waiting, going) = (places[0].crewNode, places[1].crewNode!);
        // The sailor with the second place sets out while the first still waits. Sharing out the
        // places again must not move him up to the first.
        going.crew.ForcedTaskChange(places[1].OfferTo(going).GenerateTask(going.crew));
        arena.Rules.UpdateSpecialNodesTarget();
        Assert.That(places.Select(place => place.crewNode), Is.EqualTo(new[] { waiting, going }));
    }

    [Test]
    public void Who_has_leapt_across_moves_on_at_the_usual_speed()
    {
        Begin("0-1-crew_brawler-0,0-2-crew_brawler-0");
        var animator = arena.Sailor.model!.modelAnimator;
        // Waits for a speed other than 1, or the test would pass without the leap ever having
        // changed it.
        Until(() => arena.Sailor.CurrentState is JumpState && animator.Speed != 1);
        Until(() => arena.Sailor.CurrentState is not JumpState);
        Assert.That(animator.Speed, Is.EqualTo(1));
    }

    [Test]
    public void Who_is_stunned_in_the_middle_of_a_blow_moves_on_at_the_usual_speed()
    {
        Begin("0-1-crew_brawler-0,0-2-crew_brawler-0");
        var animator = arena.Sailor.model!.modelAnimator;
        Until(() => arena.Sailor.CurrentState is MeleeAttackState && animator.Speed != 1);
        // The stun breaks off the blow, so the usual end of the attack does not come. The speed
        // must be back at once, without a further step.
        arena.Sailor.Stun(0.1f);
        Assert.That(animator.Speed, Is.EqualTo(1));
    }

    /// <summary>
    /// How far the visible sailor is from the node on which he counts as standing.
    /// </summary>
    static float OutOfPlace(Crew sailor) => Vector3.Distance(sailor.Model!.Object.WorldPosition, sailor.GraphNode.CurrentNode.Position);
}

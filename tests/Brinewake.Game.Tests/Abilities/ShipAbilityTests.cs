/*
 * Checks the abilities of whole ships and of the weather. The table works as rows of expected text
 * and a scene, played by Check, and most scenes give the ability before the battle starts and then
 * compare a value with the one saved earlier. Two further tests cover ships that share an ability:
 * one counts stopped bullets, the other compares whole battles by a summary string. The helpers
 * bring the ships together or build decks. Some scenes read static state of the movement
 * controller, so they rely on the battle that is running at the time.
 */
using static Brinewake.Game.Tests.Abilities.AbilityTable;

namespace Brinewake.Game.Tests.Abilities;

public class ShipAbilityTests
{
    internal static readonly TestCaseData[] Rows =
    [
        Row<AntiHooksAbility>("0.6", a => Show(a.Give<AntiHooksAbility>(a.Ship, "reflect_hook_chance:0.6").ReflectChance)),
        Row<BoardingHooksAbility>("True", a =>
        {
            a.Give<BoardingHooksAbility>(a.Ship,
                "speed_bonus_per_shot:25%,shots_count:2,activation_distance:2,nearest_side:true,random_point:false,collide_with_items:true,collide_damage:15%,stun_time:1.5,stun_only_collided:true");
            // One shot adds 25%, which would stay under the limit of 1.3, so the row passes only
            // if more than one shot has taken effect.
            var before = a.Ship.SpeedInUnits;
            a.Start();
            a.Pass(0.1);
            return Show(a.Ship.SpeedInUnits > 1.3f * before);
        }),
        Row<BoardingHooksAbility>("True False", _ => Grapple(Sailors("brawler", 7), Sailors("deckhand", 2))),
        Row<BoardingHooksAbility>("True True", _ => Grapple(Sailors("deckhand", 2), Sailors("brawler", 2))),
        Row<EnemyCrewDebuffAbility>("0.9 1", a =>
        {
            a.Give<EnemyCrewDebuffAbility>(a.Ship, "buffs:general_shaken,crew_fx:fx_ghost");
            a.Start();
            // Dividing by the normal damage of 10 turns the results into factors: 0.9 for the
            // enemy, and 1 for the own sailor, whom the debuff must not reach.
            return Show(a.Foe.MeleeDamage / 10f, a.Sailor.MeleeDamage / 10f);
        }),
        Row<OwnCrewBuffsAbility>("1.1 1", a =>
        {
            var before = a.Foe.AvgWeaponReloadPerTact;
            a.Give<OwnCrewBuffsAbility>(a.Ship, "buffs:general_busy,crew_fx:fx_drill");
            a.Start();
            return Show(a.Sailor.AvgWeaponReloadPerTact / before, a.Foe.AvgWeaponReloadPerTact / before);
        }),
        Row<EquipParamModAbility>("1.1 1", a =>
        {
            var before = a.Gun.TotalHp;
            // The last argument limits the bonus to weapons. The gun gains 10%, while the sailor
            // keeps his 100.
            Arena.Make<EquipParamModAbility>(null, "health", "10%", "weapon").Init(a.Ship);
            return Show(a.Gun.TotalHp / before, a.Sailor.TotalHp / 100);
        }),
        Row<FireNullAbility>("10 20", a =>
        {
            Arena.Make<FireNullAbility>(null, "ship_fire_resist:50%,equip_fire_resist:50%").ApplyTo(a.Ship);
            a.Start();
            return Show(a.Gun.CalcDamage(20, DamageType.Fire, null), a.FoeGun.CalcDamage(20, DamageType.Fire, null));
        }),
        Row<ForwardMoveAbility>("1.5 1", a =>
        {
            var before = a.Ship.ForwardMovement;
            a.Give<ForwardMoveAbility>(a.Ship, "forward:1.5,forward_rotation_mult:1.3,ability_apply_progress:0,crew_ability:crew_silver_bullets");
            a.Start();
            a.Pass(0.1);
            return Show(a.Ship.ForwardMovement - before, a.Mate.GetAbilities(CrewAbilityType.PierceBullets).Count);
        }, deck: "0-1-crew_rifleman-0,0-2-crew_rifleman-0"),
        Row<FreezeHitAbility>("Freeze False", a =>
        {
            a.Give<FreezeHitAbility>(a.Ship, "freeze_time:2,freeze_null:false");
            a.Start();
            // Only one enemy is brought aboard the player's ship; his mate stays behind and shows
            // that the freeze does not reach the rest of the crew.
            a.Graph.TeleportCrewToNode(a.Foe.CrewNode, a.Graph.nodes.First(node => node.OnPlayerShip && node.Free && !node.isSink));
            a.Pass(0.1);
            return Show(a.Foe.CurrentStateType, a.FoeMate.CurrentStateType == CrewState.Freeze);
        }),
        Row<HighSides>("True", a =>
        {
            a.Give<HighSides>(a.FoeShip, "block_chance:1,hit_effect:fx_splinters,hit_sound:effect_hit_wood,both_ships_block_chance_mult:0.5");
            a.Start();
            var attack = new CrewRangeAttack
            {
                crewNode = a.Sailor.CrewNode, owner = a.Sailor.GraphNode, targetNode = a.Foe.GraphNode, graph = a.Graph, targetShip = a.FoeShip,
                damageType = DamageType.Bullet,
            };
            var bullet = a.World.Templates.Copy<AbstractProjectile>("effects/bullet", a.World.Root);
            // With a block chance of 1 the outcome is certain. The ability marks the attack itself
            // as a miss during the launch, so no time has to pass before reading it.
            bullet.Launch(default, attack.targetNode, attack, true);
            return Show(attack.IsMiss);
        }),
        Row<InfernoAbility>("True True False", a =>
        {
            // The barrel is fetched first, as the ability destroys it right at the start and its
            // state is still read afterwards. The barrel on the player's own ship must survive.
            var barrel = a.FoeShip.Equipment.OfType<ExplosiveBarrel>().Single();
            a.Give<InfernoAbility>(a.Ship,
                "fire_data:damage_cooldown-1|radius-1|lifetime-8|damage-3%|ship_damage-3|sailors_limit-2,instant_destroy:barrel");
            a.Start();
            return Show(a.Graph.fireNodes.Count > 5, barrel.IsDestroyed, a.Barrel.IsDestroyed);
        }),
        Row<ShipBounceAbility>("False True", a =>
        {
            var bounce = a.Give<ShipBounceAbility>(a.Ship, "2");
            // The flag is static, so it is saved before Apply sets it, and the row counts on it
            // being clear when the scene begins.
            var before = ShipsMovementController.Bounced;
            bounce.Apply();
            return Show(before, ShipsMovementController.Bounced);
        }),
        Row<ShipCollisionExplosionAbility>("45.6 10 1 True", a =>
        {
            var barrel = a.FoeShip.Equipment.OfType<ExplosiveBarrel>().Single();
            a.Give<ShipCollisionExplosionAbility>(a.Ship, "ship_damage:10%,crew_damage:10%,damage_own_ship:false,instant_kill_filter:barrel,instant_kill_distance:1,ship_fire_count:1,"
                + "ship_fire_data:damage_cooldown-1|radius-1|lifetime-6|damage-3%|ship_damage-2|sailors_limit-2,stun_time:1.5,stun_ratio:1,"
                + "both_ships_damage_mult:0.5,both_ships_stun_ratio_mult:0.5,both_ships_stun_time_mult:0.5,both_ships_fire_count_mult:0.5", "",
                    "crew");
            a.Start();
            var hull = a.FoeShip.CurrentHp;
            // Boarding sets off the explosion. The hull loses 10% of 456, which is 45.6, and the
            // sailor 10% of 100, and there is one fire as in ship_fire_count.
            a.Board();
            return Show(hull - a.FoeShip.CurrentHp, a.Foe.TotalHp - a.Foe.CurrentHp, a.Graph.fireNodes.Count,
                a.Foe.CurrentStateType == CrewState.Stun);
        }),
        Row<ShipHardHitAbility>("2 0", a =>
        {
            a.Give<ShipHardHitAbility>(a.Ship, "ratio:1,min_time:20,max_time:20,both_ships_ratio_mult:0.5,both_ships_time_mult:0.5", "", "crew");
            // The stun lasts 20, far longer than the 0.1 that Meet lets pass after contact, so
            // everyone who was hit is still stunned when counted. A ratio of 1 affects both
            // enemies.
            Meet(a);
            return Show(a.FoeShip.Crew.Count(Stunned), a.Ship.Crew.Count(Stunned));
        }),
        Row<ShipRamAbility>("45.6", a =>
        {
            a.Give<ShipRamAbility>(a.Ship, "ship_damage:10%,both_ram_mult:0.5");
            var hull = a.FoeShip.CurrentHp;
            Meet(a);
            return Show(hull - a.FoeShip.CurrentHp);
        }, deck: "0-1-crew_deckhand-0,0-2-crew_deckhand-0"),
        Row<ShipRegenAbility>("0 5 8", a =>
        {
            a.Give<ShipRegenAbility>(a.Ship, "regen:5,cooldown:0.5");
            a.Start();
            // Plain damage makes room for mending. The hole created below limits it to 8: nothing
            // at 0.4, 5 at 0.6 after one cooldown, and 8 at 2.6, although the regeneration alone
            // could have given more by then.
            a.Ship.ApplyDamage(50, DamageType.Cannonball);
            var hull = a.Ship.CurrentHp;
            a.Rules.CreateHole(a.Ship, a.Graph.nodes.First(node => node.OnPlayerShip && !node.isSink && node.Free), 8);
            // A stunned crew cannot mend the ship, so what is measured comes from the ability
            // alone.
            foreach (var sailor in a.Ship.Crew) sailor.Stun(100);
            float Mended(double seconds)
            {
                a.Pass(seconds);
                return a.Ship.CurrentHp - hull;
            }
            return Show(Mended(0.4), Mended(0.2), Mended(2));
        }),
        Row<SideCannonsAbility>("True", _ =>
        {
            // The row builds its own arena because it needs another ship. Neither deck holds a
            // gun, so a loss of hull can only come from what the ship itself brings along.
            using var a = new Arena(playerDeck: "0-1-crew_deckhand-0", enemyDeck: "0-1-crew_deckhand-0", ship: "ship_galleon_thunderhead");
            a.Start();
            var hull = a.FoeShip.CurrentHp;
            a.Pass(12);
            return Show(a.FoeShip.CurrentHp < hull);
        }),
        Row<SummonDamageAbility>("0 22.8 45.6", a =>
        {
            a.Give<SummonDamageAbility>(a.Ship, "cooldown:1,damage:5%,disable_distance:0.05");
            a.Start();
            var hull = a.FoeShip.CurrentHp;
            foreach (var sailor in a.FoeShip.Crew) sailor.Stun(100);
            float Lost(double seconds)
            {
                a.Pass(seconds);
                return hull - a.FoeShip.CurrentHp;
            }
            // The calls add up to 0.9, 1.1 and 2.1. With a cooldown of 1 that makes no, one and
            // two hits of 5% each, 22.8 apiece on a hull of 456.
            return Show(Lost(0.9), Lost(0.2), Lost(1));
        }, deck: "0-1-crew_deckhand-0,0-2-crew_deckhand-0"),
        Row<UndeadCrewAbility>("2 3", a =>
        {
            a.Give<UndeadCrewAbility>(a.Ship, "undead_id:crew_bone_boarder,resurrection_time:1,skull_fx_name:fx_skull,skull_spawn_min_time:1");
            a.Start();
            DamageManager.PerformeAttack(new ItemsFixedDamageAttack
            {
                damage = 1000,
                damageType = DamageType.Melee,
                targets = [a.Sailor.GraphNode],
                owner = a.Foe.GraphNode,
                targetShip = a.Ship,
            });
            // The count is taken after the deadly blow, so the rise from 2 to 3 is the undead
            // sailor alone, who appears once the resurrection time of 1 is over.
            var before = a.Ship.Crew.Count;
            a.Pass(1.2);
            return Show(before, a.Ship.Crew.Count);
        }),

        // ---- weather, which affects both ships
        Row<FogAbility>("-0.1 -0.1", a => Weather<FogAbility>(a, "accuracity:-0.1",
            ship => ship.Crew[0].GetParameter(Parameter.RangeAccuracy)!.Get()), deck: "0-1-crew_rifleman-0,0-2-crew_rifleman-0"),
        Row<FrostAbility>("-0.6 -0.6", a => Weather<FrostAbility>(a, "speed:-20%", ship => ship.Crew[0].GraphMovementSpeed)),
        Row<RainAbility>("31 31", a => Weather<RainAbility>(a, "reload_difficulty:10%",
            ship => ship.Weapons[0].GetParameter(Parameter.Cooldown)!.Get())),
    ];

    [TestCaseSource(nameof(Rows))]
    public void Ability(Func<Arena, string> play, string expected, string? captain, string deck) => Check(play, expected, captain, deck);

    [Test]
    public void A_high_rail_stops_a_fifth_of_the_bullets_even_if_both_ships_have_one()
    {
        // A fifth of 500 is 100 stopped bullets. The accepted range from 75 to 125 leaves room for
        // chance, yet a rate of a tenth, about 50, would fail.
        const int shots = 500;
        using var a = new Arena();
        foreach (var ship in new[] { a.Ship, a.FoeShip }) ship.AddBattleAbility("ship_high_rail", null);
        a.Start();
        Assert.That(Stopped(a.Sailor, a.Foe), Is.InRange(shots * 0.15, shots * 0.25));
        Assert.That(Stopped(a.Foe, a.Sailor), Is.InRange(shots * 0.15, shots * 0.25));

        int Stopped(Crew shooter, Crew target)
        {
            // One bullet serves all the shots, so each flight has to be ended with ForceFinish
            // before the next launch. The attack, in contrast, is created anew, because the miss
            // is recorded in it.
            var bullet = a.World.Templates.Copy<AbstractProjectile>("effects/bullet", a.World.Root);
            return Enumerable.Range(0, shots).Count(_ =>
            {
                var attack = new CrewRangeAttack
                {
                    crewNode = shooter.CrewNode,
                    owner = shooter.GraphNode,
                    targetNode = target.GraphNode,
                    graph = a.Graph,
                    targetShip = a.Rules.ShipOf(target.GraphNode.isPlayer),
                    damageType = DamageType.Bullet,
                };
                bullet.Launch(default, target.GraphNode, attack, true);
                bullet.ForceFinish();
                return attack.IsMiss;
            });
        }
    }

    /// <summary>In the last league, the opponent always has the same ship as the player.</summary>
    [TestCase("ship_iron_ram"), TestCase("ship_full_tilt"), TestCase("ship_cold_bow"), TestCase("ship_powder_bow"), TestCase("ship_sudden_gust")]
    public void An_ability_works_as_well_against_a_ship_that_has_it_too(string ability)
    {
        var usual = EffectOf([ability], []);
        // Without this check an ability that changes nothing measurable would pass the comparison
        // below for no reason.
        Assert.That(usual, Is.Not.EqualTo(EffectOf([], [])));
        Assert.That(EffectOf([ability], [ability]), Is.EqualTo(usual));
    }

    /// <returns>
    /// How far the player's ship surged ahead, the health of the enemy's hull and first sailor, and how many enemies were stunned or frozen.
    /// </returns>
    static string EffectOf(string[] own, string[] theirs)
    {
        // Neither side has a gun, so the hull and the health are not blurred by cannon fire.
        const string Crew = "0-1-crew_deckhand-0,0-2-crew_deckhand-0,0-3-crew_deckhand-0,0-4-crew_deckhand-0";
        using var a = new Arena(playerDeck: Crew, enemyDeck: Crew);
        foreach (var id in own) a.Ship.AddBattleAbility(id, null);
        foreach (var id in theirs) a.FoeShip.AddBattleAbility(id, null);
        var (ahead, hindered) = (0f, new HashSet<Crew>());
        // The handlers are attached before the start, so that effects at the very beginning are
        // seen too. The set counts a sailor once, however often he is stunned or frozen.
        foreach (var sailor in a.FoeShip.Crew)
            sailor.onStateChanged += crew => { if (crew.CurrentStateType is CrewState.Stun or CrewState.Freeze) hindered.Add(crew); };
        a.Start();
        while (!a.Rules.boardingStarted)
        {
            a.Pass(0.02);
            // The surge may be over by the time of boarding, so the largest value on the way is
            // kept instead of the last one.
            ahead = Math.Max(ahead, BattleLogic.Instance.movementController.playerInnerContainer.Position.Z);
        }
        // One more step lets the effects of the collision arrive before the values are read.
        a.Pass(0.02);
        return Show(ahead, a.FoeShip.HpRatio, a.Foe.HpRatio, hindered.Count);
    }

    /// <summary>
    /// Numbers the places from 1: two brawlers become 0-1-crew_brawler-0,0-2-crew_brawler-0.
    /// </summary>
    static string Sailors(string kind, int count) => string.Join(',', Enumerable.Range(1, count).Select(place => $"0-{place}-crew_{kind}-0"));

    /// <summary>Whether the ship becomes faster, and whether a grapple catches one of the brawlers, who board.</summary>
    static string Grapple(string playerDeck, string enemyDeck)
    {
        using var a = new Arena(playerDeck: playerDeck, enemyDeck: enemyDeck, ship: "ship_frigate_osprey");
        a.Start();
        var (before, isCaught) = (a.Ship.SpeedInUnits, false);
        foreach (var sailor in a.Ship.Crew.Concat(a.FoeShip.Crew).Where(sailor => sailor.TemplateId == "crew_brawler"))
            sailor.onStateChanged += crew => isCaught |= Stunned(crew);
        // Stops at the first catch. Otherwise it gives up after 300 steps of 0.1, so a result of
        // False means that nobody was caught within 30 seconds of battle.
        for (var steps = 0; steps < 300 && !isCaught; steps++) a.Pass(0.1);
        return Show(a.Ship.SpeedInUnits > before, isCaught);
    }

    static bool Stunned(Crew sailor) => sailor.CurrentStateType == CrewState.Stun;

    /// <summary>Runs the battle until the ships lie alongside each other.</summary>
    static void Meet(Arena a)
    {
        a.Start();
        // At most 6000 steps of 0.02, or 120 seconds, are played, so ships that never meet cannot
        // hang the test. The last 0.1 gives the abilities time to act on the contact.
        for (var i = 0; i < 6000 && !ShipsMovementController.StartAlign; i++) a.Pass(0.02);
        a.Pass(0.1);
    }

    static string Weather<T>(Arena a, string value1, Func<Ship, float> read) where T : AbstractBoosterBattleAbility
    {
        // The player's value is the base for both differences, so the two ships must start out
        // equal. Frost, for example, slows 3 by 20% to 2.4, which shows as -0.6 twice.
        var before = read(a.Ship);
        Arena.Make<T>(null, value1).Init(a.Rules, true);
        a.Start();
        return Show(read(a.Ship) - before, read(a.FoeShip) - before);
    }
}

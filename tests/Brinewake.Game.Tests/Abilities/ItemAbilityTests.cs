/*
 * Checks the battle abilities of guns, shields, barrels and sailors with a table of small scenes.
 * Each row pairs an expected string with a lambda that equips something in an Arena, provokes the
 * ability and joins its observations with Show; the parameterised test at the end hands the row to
 * Check. Rows that need other equipment pass a deck or a captain. The helpers build attacks, land
 * them directly on a node, or merely announce them through BattleEventManager. Many steps advance
 * a cooldown or the battle clock, so the order in which values are read is part of a scene.
 */
using static Brinewake.Game.Tests.Abilities.AbilityTable;

namespace Brinewake.Game.Tests.Abilities;

public class ItemAbilityTests
{
    /// <summary>
    /// The zone is embedded as one value in longer parameter strings, where commas and colons
    /// already separate the pairs, so its own parts are divided by bars and dashes instead.
    /// </summary>
    const string Around = "search_limit-2|N-0.5|S-0.5|E-0.5|W-0.5";
    /// <summary>
    /// Rows append further pairs to this string with a leading comma, so it must not end with one.
    /// Its damage_cooldown of 1 also sets how long the IgniteMod row has to wait for a burn.
    /// </summary>
    const string Fire = "cooldown:2,damage_cooldown:1,radius:1,lifetime:8,damage:4%,ship_damage:3,sailors_limit:2";
    /// <summary>
    /// The rows that cast the gun to Flamethrower depend on this deck; with another weapon in it
    /// the casts would throw.
    /// </summary>
    const string Siphon = "0-1-crew_deckhand-0,0-2-crew_deckhand-0,1-3-weapon_fire_siphon-1";

    /// <summary>
    /// Ask yields one digit per call. With a cooldown of 2, three asks give 010, so only the second
    /// succeeds; HeavyCannonball with a cooldown of 3 gives 1001, the first and the fourth.
    /// </summary>
    internal static readonly TestCaseData[] Rows =
    [
        // ---- guns: their shots
        Row<FireCannonball>("010 1 True", a =>
        {
            var fire = a.Give<FireCannonball>(a.Gun, Fire);
            var turns = Ask(3, fire.TryApply);
            Land(a, fire, a.Foe.GraphNode);
            return Show(turns, a.Graph.fireNodes.Count, fire.Default);
        }),
        Row<HeavyCannonball>("1001 True True", a =>
        {
            var heavy = a.Give<HeavyCannonball>(a.Gun, "cooldown:3,ship_bonus_damage:50%");
            var turns = Ask(4, heavy.TryApply);
            Land(a, heavy, a.Foe.GraphNode);
            // Single also requires that the shot made exactly one hole, as it throws for none or
            // several. The bonus of 50% must equal half of the gun's own ship damage.
            return Show(turns, a.Graph.shipHoleNodes.Single() is HugeShipHoleNode, heavy.GetShipBonusDamage() == a.Gun.GetShipDamage(0) / 2);
        }),
        Row<FragCannonball>("010 10 0", a =>
        {
            var fragments = a.Give<FragCannonball>(a.Gun, "cooldown:2,aoe:" + Around);
            var turns = Ask(3, fragments.TryApply);
            // Both healths are saved before the shot. The neighbour must lose 10, while the sailor
            // who was hit must lose no more than the gun's normal damage, which is why that damage
            // is subtracted and 0 remains.
            var (foe, mate) = (a.Foe.CurrentHp, a.FoeMate.CurrentHp);
            Land(a, fragments, a.Foe.GraphNode);
            return Show(turns, mate - a.FoeMate.CurrentHp, foe - a.Foe.CurrentHp - a.Gun.GetDamage(a.Foe));
        }),
        Row<FreezeShot>("010 Freeze", a =>
        {
            var freeze = a.Give<FreezeShot>(a.Gun, "cooldown:2,freeze_time:3");
            var turns = Ask(3, freeze.TryApply);
            Land(a, freeze, a.Foe.GraphNode);
            return Show(turns, a.Foe.CurrentStateType);
        }),
        Row<AOE>("10 True False", a =>
        {
            var area = a.Give<AOE>(a.Gun, $"zone:{Around},prevent_targets:utility_plank_shield");
            var mate = a.FoeMate.CurrentHp;
            // No cannonball ability is attached to this shot: the area works merely by being on
            // the gun. The neighbour loses 10, and the shield is refused because prevent_targets
            // lists it.
            Land(a, null, a.Foe.GraphNode);
            return Show(mate - a.FoeMate.CurrentHp, area.TryApply(a.Foe), area.TryApply(a.Cover));
        }),
        Row<AOEModAbility>("0 10", a =>
        {
            // The zone starts with north only, which misses the neighbour, so the first shot costs
            // him 0. The mod then adds east and west at 0.5 and the same shot costs him 10.
            a.Give<AOE>(a.Gun, "zone:search_limit-2|N-0.5");
            float Beside()
            {
                var mate = a.FoeMate.CurrentHp;
                Land(a, null, a.Foe.GraphNode);
                return mate - a.FoeMate.CurrentHp;
            }
            var before = Beside();
            Arena.Make<AOEModAbility>(a.Gun, "search_limit:2,E:0.5,W:0.5").ApplyTo(a.Gun);
            return Show(before, Beside());
        }),
        Row<SummonCannonball>("3", a =>
        {
            var summon = a.Give<SummonCannonball>(a.Gun, "crew_bone_boarder");
            // The shot lands on a free node of the enemy's ship, yet the summoned sailor is
            // counted in the crew of the player's ship.
            Land(a, summon, a.Graph.nodes.First(node => !node.OnPlayerShip && node.Free && !node.isSink));
            a.Pass(0.1);
            return Show(a.Ship.Crew.Count);
        }),
        Row<PierceCannonball>("010 1 0.7 0.5 True", a =>
        {
            var pierce = a.Give<PierceCannonball>(a.Gun, "cooldown:2,pierce_limit:2,damage_mult_after_pierce:0.7|0.5");
            var settings = pierce.GetPierceSettings();
            // The index is the number of obstacles already pierced: 0 leaves the full damage of 1,
            // then the list supplies 0.7 and 0.5.
            float Mult(int index) => settings.CalcDamageMult(a.Foe.GraphNode, index);
            return Show(Ask(3, pierce.TryApply), Mult(0), Mult(1), Mult(2), pierce.CanBePierced(a.Cover));
        }),
        Row<PierceMod>("False True", a =>
        {
            // The pierceable list names another wall, so the shield stops the ball at first. The
            // mod adds the plank shield to an ability that is already on the gun, so it has to
            // come after both Give and the first check.
            var pierce = a.Give<PierceCannonball>(a.Gun, "cooldown:2,pierce_limit:2,damage_mult_after_pierce:0.7,pierceable:utility_oak_wall");
            var before = pierce.CanBePierced(a.Cover);
            Arena.Make<PierceMod>(a.Gun, "items:utility_plank_shield,default_mult:0.8").ApplyTo(a.Gun);
            return Show(before, pierce.CanBePierced(a.Cover));
        }),
        Row<PierceMod>("True False", a =>
        {
            Arena.Make<PierceMod>(a.Gun, "items:utility_plank_shield,default_mult:0.8").ApplyTo(a.Gun);
            // The pierce ability is looked up on the gun after the mod has been applied, since
            // this row gives none itself. It lets the shield be pierced but not the barrel.
            var pierce = a.Gun.GetBattleAbility<MachinegunPierce>()!;
            return Show(pierce.CanBePierced(a.Cover), pierce.CanBePierced(a.Barrel));
        }, deck: Arena.Deck.Replace("iron_cannon", "crank_gun")),
        Row<IgniteMod>("False False True", a =>
        {
            var barrel = a.FoeShip.Equipment.OfType<ExplosiveBarrel>().Single();
            var fire = a.Give<FireCannonball>(a.Gun, Fire + ",non-targets:utility_powder_barrel");
            a.Start();
            bool Burns(GraphNode from)
            {
                var health = barrel.CurrentHp;
                a.Rules.CreateFire(a.FoeShip, from, 0, fire.Data, true);
                // Waiting 1.1 outlasts the damage cooldown of 1, so a fire that may hurt the
                // barrel gets the time for a tick.
                a.Pass(1.1);
                return barrel.CurrentHp < health;
            }
            var place = barrel.GraphNode.CurrentNode;
            // Two fires are tried while the barrel is exempt, one on its own node and one on a
            // node next to it; neither may hurt it. Both must be measured before the mod lifts the
            // exemption, after which the same place burns.
            var (hit, beside) = (Burns(place), Burns(place.Neighbours.Concat(a.Graph.nodes.Where(node => node.IsNear(place))).First(node => node != place)));
            Arena.Make<IgniteMod>(a.Gun, "non-targets:utility_powder_barrel").ApplyTo(a.Gun);
            return Show(hit, beside, Burns(place));
        }),
        Row<FireCannonball>("4", a =>
        {
            var fire = a.Give<FireCannonball>(a.Gun, Fire + ",zone:E-1|W-1|N-1|S-1,non-targets:utility_powder_barrel");
            a.Rules.CreateFire(a.FoeShip, a.FoeShip.Equipment.OfType<ExplosiveBarrel>().Single().GraphNode.CurrentNode, 0, fire.Data, true);
            return Show(a.Graph.fireNodes.Count);
        }),
        Row<Brinewake.Battle.Weapons.Abilities.BounceShot>("010 True", a =>
        {
            var bounce = a.Give<Brinewake.Battle.Weapons.Abilities.BounceShot>(a.Gun, "cooldown:2,bounce_count:1");
            return Show(Ask(3, bounce.TryApply), bounce.GetBounceSettings() != null);
        }),
        Row<Splinters>("010 2", a =>
        {
            var splinters = a.Give<Splinters>(a.Gun, "cooldown:2,damage_mult:0.3,splinters_count:2,max_activation_distance:0.6");
            a.Start();
            var target = a.World.Templates.Copy<AbstractProjectile>("effects/projectile_ball", a.World.Root);
            // The splinters need a projectile in flight as their target, so a ball is launched by
            // hand towards the player's sailor.
            target.Launch(default, a.Sailor.GraphNode.CurrentNode, Shot(a, a.Sailor.GraphNode.CurrentNode), true);
            var turns = Ask(3, () => splinters.CanBeApplied(target));
            var launched = 0;
            // Subscribing only now keeps the launch of the ball itself out of the count, which
            // must match splinters_count.
            BattleEventManager.Subscribe(BattleEvents.ProjectileLaunched, _ => launched++);
            splinters.Apply(target);
            a.Pass(0.1);
            return Show(turns, launched);
        }),

        // ---- guns: how they fire
        Row<Burst>("True 2 0.7 0.49", a =>
        {
            var burst = a.Give<Burst>(a.Gun, "1", "damage_mult:0.7,repeats:2");
            // Each repeat multiplies the damage again: the first has 0.7 and the second 0.7 * 0.7
            // = 0.49.
            return Show(burst.TryApply(), burst.RepeatCount, burst.RepeatDamageMultCalc(1), burst.RepeatDamageMultCalc(2));
        }),
        Row<MultiShot>("010 3", a =>
        {
            var shots = a.Give<MultiShot>(a.Gun, "cooldown:2,shots:3");
            return Show(Ask(3, shots.TryApply), shots.CannonballCount);
        }),
        Row<AntiProjectileSeries>("010 2", a =>
        {
            var series = a.Give<AntiProjectileSeries>(a.Gun, "cooldown:2,additional_shots:2");
            return Show(Ask(3, series.TryApply), series.ShotsIncrease.Get());
        }),
        Row<DoubleSummon>("010", a => Ask(3, a.Give<DoubleSummon>(a.Gun, "cooldown:2").TryApply)),
        Row<DeepFried>("010", a =>
        {
            a.Give<DeepFried>(a.Gun, "cooldown:2");
            return Ask(3, () =>
            {
                ((Flamethrower)a.Gun).ResetAllAttackFlags();
                // Entering the rotation state is what makes the ability decide about the next
                // attack. The flags are reset first, so that a pierce attack granted in one round
                // cannot show up in the following one.
                a.Gun.ChangeState(a.Gun.GetRotationState());
                return ((Flamethrower)a.Gun).UsePierceAttack;
            });
        }, deck: Siphon),
        Row<Crematory>("Flamethrower FlamethrowerWide 3", a =>
        {
            var sweep = a.Give<Crematory>(a.Gun, "cooldown:2,distance:3");
            // Asking for the attack state advances the cooldown, so the two calls in Show differ:
            // the first returns the normal state and the second the wide one. Cutting off
            // AttackState leaves the short names in the expected text.
            string State() => a.Gun.GetAttackState([a.Foe.GraphNode]).GetType().Name.Replace("AttackState", "");
            return Show(State(), State(), sweep.Distance);
        }, deck: Siphon),
        Row<FlamethrowerAbility>("0.5 2.5", a => Show(((Flamethrower)a.Gun).AttackDistance, ((Flamethrower)a.Gun).AttackTime), deck: Siphon),
        Row<MachinegunAbility>("0.3", a => Show(a.Give<MachinegunAbility>(a.Gun, "0.3").NeighbourAttackChance)),
        Row<MachinegunPierce>("ShieldPierceAttackState True False", a =>
        {
            var pierce = a.Give<MachinegunPierce>(a.Gun, "pierceable:utility_plank_shield,default_mult:0.6");
            return Show(a.Gun.GetAttackState([a.Foe.GraphNode]).GetType().Name, pierce.CanBePierced(a.Cover), pierce.CanBePierced(a.Barrel));
        }),
        Row<ScorchingFlame>("1", a =>
        {
            a.Give<ScorchingFlame>(a.Gun, "1", "weapon_singe").TryApply(a.Foe);
            return Show(Buffs(a.Foe));
        }),
        Row<SkeletonNoDamage>("0 100", a =>
        {
            // Hurt returns the health lost, so 0 out of 50 means that the sailor was protected;
            // the untouched 100 confirms it.
            a.Give<SkeletonNoDamage>(a.Gun, "crew_safe_landing").TryApply(a.Sailor);
            return Show(a.Hurt(a.Sailor, 50), a.Sailor.CurrentHp);
        }),
        Row<BadLanding>("True", a =>
        {
            a.Give<BadLanding>(a.Gun, "1", "crew_bone_burst").TryApply(a.Sailor);
            return Show(a.Sailor.IsDestroyed);
        }),

        // ---- guns: effects on their surroundings
        Row<CannoneerShield>("True", a => Show(a.Give<CannoneerShield>(a.Gun, "1").TryApply())),
        Row<CannoneerShieldNew>("15 20 20", a =>
        {
            a.Give<CannoneerShieldNew>(a.Gun, "damage_mod:-25%,damages:cannonball");
            // The shield covers the crew serving the gun, so the battle runs in small steps until
            // two of them count as gunners. A blow of 20 then becomes 20 * 0.75 = 15 for a
            // cannonball, but stays 20 for fire and for an enemy sailor.
            a.Start();
            while (a.Gun.CalcGunnersInfo().totalCrewCount < 2) a.Pass(0.02);
            float Hit(Crew sailor, DamageType type)
            {
                var health = sailor.CurrentHp;
                DamageManager.PerformeAttack(new ItemsFixedDamageAttack
                {
                    damage = 20,
                    damageType = type,
                    targets = [sailor.GraphNode],
                    owner = a.FoeGun.GraphNode,
                    targetShip = a.Ship,
                });
                return health - sailor.CurrentHp;
            }
            return Show(Hit(a.Sailor, DamageType.Cannonball), Hit(a.Sailor, DamageType.Fire), Hit(a.Foe, DamageType.Cannonball));
        }),
        Row<BoardingUsage>("True False True", a =>
        {
            a.Give<BoardingUsage>(a.Gun);
            var before = a.Gun.CanBeUsed();
            a.Board();
            // Boarding disables the enemy's gun, while the one with the ability stays usable. The
            // value from before boarding shows that the gun was usable to begin with.
            return Show(before, a.FoeGun.CanBeUsed(), a.Gun.CanBeUsed());
        }),
        Row<BoardingUsage>("True False", a =>
        {
            a.Board();
            // The enemy now stands among the player's own people and items. The bolt must hit him
            // and pass over everything that belongs to the player.
            a.Graph.TeleportCrewToNode(a.Foe.CrewNode, a.Graph.nodes.First(node => node.OnPlayerShip && node.Free && !node.isSink));
            return Pierced(Bolt(a, a.Gun, a.Foe), a.Foe);
        }),
        Row<Brinewake.Battle.Weapons.Abilities.FreezeImmunity>("False True", a =>
        {
            a.Give<Brinewake.Battle.Weapons.Abilities.FreezeImmunity>(a.Gun);
            a.Gun.Freeze(1);
            a.FoeGun.Freeze(1);
            return Show(a.Gun.CurrentState is Brinewake.Battle.Weapons.States.FreezeState,
                a.FoeGun.CurrentState is Brinewake.Battle.Weapons.States.FreezeState);
        }),
        Row<FullAccuracy>("True", a =>
        {
            a.Give<FullAccuracy>(a.Gun);
            return Show(a.Gun.HasAbility(WeaponAbilityType.FullAccuracy));
        }),
        Row<SlotCollider>("False True", a =>
        {
            // East in the ability's parameter corresponds to the offset (0, 1), which must be
            // absent before and present afterwards.
            bool BlocksBesideIt() => a.Gun.GetCollisionOffsets().Contains(new(0, 1));
            var before = BlocksBesideIt();
            a.Give<SlotCollider>(a.Gun, "E");
            return Show(before, BlocksBesideIt());
        }),
        Row<EffortsFreeze>("True 0", a =>
        {
            float Left(Weapon gun)
            {
                // Both guns go through the same three steps, and only then is the ratio read. The
                // gun with the ability keeps some of its progress, while the other one falls to 0.
                gun.Reload(100);
                gun.ChangeState(new Brinewake.Battle.Weapons.States.ReloadState());
                gun.BattleUpdate(0.02f);
                return gun.ReloadRatio;
            }
            a.Give<EffortsFreeze>(a.Gun);
            return Show(Left(a.Gun) > 0, Left(a.FoeGun));
        }),

        // ---- shields
        Row<DamageNull>("10 0 10 5", a =>
        {
            a.Give<DamageNull>(a.Cover, "cooldown:2,damage_type:cannonball,heal:5");
            a.Cover.SetHealth(100);
            // The health goes from 100 to 90 with the first hit. The second is cancelled and heals
            // 5, so Hurt returns -5 and the sum shows 0. Fire still takes 10, which leaves 85, and
            // 85 - 80 gives the final 5.
            var (first, second) = (a.Hurt(a.Cover, 10), a.Hurt(a.Cover, 10));
            return Show(first, second + 5, a.Hurt(a.Cover, 10, DamageType.Fire), a.Cover.CurrentHp - 80);
        }),
        Row<AttackNull>("False False True", a =>
        {
            a.Give<AttackNull>(a.Cover, "hit_count:2,dodge_count:1");
            // Two attacks go through and the third is blocked, as hit_count and dodge_count say.
            // The cast to object makes the array fit Show as three separate values, because an
            // array of bool cannot be passed as an array of objects.
            return Show(Enumerable.Range(0, 3).Select(_ => (object)Announce(a, a.Cover.GraphNode.CurrentNode).fullyBlocked).ToArray());
        }, deck: Mortars),
        Row<Defender>("1 0.7", a =>
        {
            a.Give<Defender>(a.Cover, "cooldown:2,damage_mult:0.7,block_aoe:true");
            var place = ((DirectArmorNode)a.Cover.GraphNode).taskNode.node!;
            // The sailor has to stand on the node where the shield is served. The first announced
            // attack there keeps the multiplier 1, and the second, due to the cooldown of 2, gets
            // 0.7.
            a.Graph.TeleportCrewToNode(a.Sailor.CrewNode, place);
            return Show(Announce(a, place).damageMultiplier, Announce(a, place).damageMultiplier);
        }, deck: Mortars),
        Row<ReflectProjectile>("False True True", a =>
        {
            var reflect = a.Give<ReflectProjectile>(a.Cover, "cooldown:2,damage_mult:0.8,damage_type:cannonball");
            var ball = a.World.Templates.Copy<AbstractProjectile>("effects/projectile_ball", a.World.Root);
            var attack = Shot(a, a.Cover.GraphNode.CurrentNode, a.FoeGun);
            ball.Launch(default, attack.targetNode!, attack, true);
            // Reflecting rewrites the attack object in place. It was aimed at the player's shield,
            // and after the second try its target ship is the one that fired.
            return Show(reflect.TryApply(ball), reflect.TryApply(ball), attack.targetShip == a.FoeShip);
        }),
        Row<ReflectProjectile>("True False", a =>
        {
            var reflect = a.Give<ReflectProjectile>(a.Cover, "cooldown:1,damage_mult:1,damage_type:bullet");
            var bolt = a.World.Templates.Copy<AbstractProjectile>("effects/projectile_bolt", a.World.Root);
            var attack = Bolt(a, a.FoeGun, a.Cover);
            bolt.Launch(default, attack.targetNode!, attack, true);
            // With a cooldown of 1 the very first try reflects the bolt. Performing the same
            // attack object afterwards must hit the gun that fired it and nothing of the player.
            reflect.TryApply(bolt);
            return Pierced(attack, a.FoeGun);
        }),

        // ---- barrels and spikes
        Row<DeathIgnite>("0 1", a =>
        {
            a.Give<DeathIgnite>(a.Barrel, Fire);
            // A scratch must not light anything; only the blow of 1000, which destroys the barrel,
            // may leave a fire.
            a.Hurt(a.Barrel, 1);
            var before = a.Graph.fireNodes.Count;
            a.Hurt(a.Barrel, 1000);
            return Show(before, a.Graph.fireNodes.Count);
        }),
        Row<RumBarrelAura>("1.2 1", a =>
        {
            a.Give<RumBarrelAura>(a.Barrel, "zone:E-2|W-2|N-2|S-2,buffs:general_sturdy,fx:fx_water");
            var before = a.Mate.TotalHp;
            a.Start();
            // One sailor's health serves as the base for both ratios, so the sailors of the two
            // ships must begin with equal health. The buff adds 20%, hence 1.2 for the own side
            // and 1 for the enemy.
            return Show(a.Mate.TotalHp / before, a.FoeMate.TotalHp / before);
        }),
        Row<RumBarrelAura>("1 1.2 1", a =>
        {
            var keg = a.FoeShip.Equipment.OfType<ExplosiveBarrel>().Single();
            a.Give<RumBarrelAura>(keg, "zone:E-2|W-2|N-2|S-2,buffs:general_sturdy,fx:fx_water");
            var before = a.Mate.TotalHp;
            a.Start();
            // These values are saved while the keg still stands, because destroying it has to take
            // the buff away again and bring 1.2 back to 1.
            var (own, foe) = (a.Mate.TotalHp, a.FoeMate.TotalHp);
            a.Hurt(keg, 1000);
            return Show(own / before, foe / before, a.FoeMate.TotalHp / before);
        }),
        Row<BuffAura>("1.2 1 1", a =>
        {
            a.Give<BuffAura>(a.Sailor, "radius:2,buffs:general_sturdy");
            var before = a.Mate.TotalHp;
            a.Start();
            var near = a.Mate.TotalHp;
            // The farthest free node of the ship takes the sailor out of the radius of 2. No time
            // passes afterwards, so the aura has to drop him as part of the move itself.
            a.Graph.TeleportCrewToNode(a.Mate.CrewNode, a.Graph.nodes.Where(node => node.OnPlayerShip && node.Free && !node.isSink)
                .MaxBy(node => node.ChebyshevDistance(a.Sailor.GraphNode.CurrentNode))!);
            return Show(near / before, a.Mate.TotalHp / before, a.Foe.TotalHp / before);
        }),
        Row<SpikesBaseAbility>("8 0", a =>
        {
            a.Give<SpikesBaseAbility>(a.Barrel,
                "zone:E-2|W-2|N-2|S-2,ignore_dodge:true,damage_allies:false,debuff_allies:false,enemy_damage:8%,allies_damage:0,buffs:utility_tread");
            a.Start();
            var (foe, mate) = (a.Foe.CurrentHp, a.Mate.CurrentHp);
            // The harm comes from stepping onto a node near the barrel, so the sailors are moved
            // only after the start. The enemy loses 8% of 100, and the ally nothing.
            StepBeside(a, a.Foe);
            StepBeside(a, a.Mate);
            return Show(foe - a.Foe.CurrentHp, mate - a.Mate.CurrentHp);
        }),
        Row<SpikesBleed>("1 0", a =>
        {
            var bleed = a.Give<SpikesBleed>(a.Barrel, "apply_on_allies:false,damage:1%,damage_type:bleed,cooldown:1,duration:6");
            bleed.ApplyTo(a.Foe);
            bleed.ApplyTo(a.Mate);
            return Show(Buffs(a.Foe), Buffs(a.Mate));
        }),
        Row<SpikesStun>("Stun False", a =>
        {
            var stun = a.Give<SpikesStun>(a.Barrel, "apply_on_allies:false,stun_time:1.5");
            stun.ApplyTo(a.Foe);
            stun.ApplyTo(a.Mate);
            return Show(a.Foe.CurrentStateType, a.Mate.CurrentStateType == CrewState.Stun);
        }),

        // ---- for all kinds of items
        Row<ParamModAbility>("120 100", a =>
        {
            var mod = Arena.Make<ParamModAbility>(a.Sailor, "health", "20%");
            mod.ApplyTo(a.Sailor);
            var more = a.Sailor.TotalHp;
            mod.RemoveFrom(a.Sailor);
            return Show(more, a.Sailor.TotalHp);
        }),
        Row<ParamsPackModAbility>("+20% 120", a =>
        {
            var pack = Arena.Make<ParamsPackModAbility>(a.Sailor, "abilities:general_sturdy");
            pack.ApplyTo(a.Sailor);
            return Show(pack.GetValuesForLocalization()[0], a.Sailor.TotalHp);
        }),
        Row<AbilityUpgradeAbility>("1 3", a =>
        {
            var aura = a.Give<APStunCry>(a.Captain, "ap:10,fx:fx_shout,radius:1,stun_time:2");
            // The upgrade adds to the parameter: 1 + 2 = 3. Reading it through the ability each
            // time shows whether the change reached the copy that the captain holds.
            float Radius() => aura.GetParameter("radius")!.Get();
            var before = Radius();
            Arena.Make<AbilityUpgradeAbility>(a.Captain, "target_ability_id:APStunCry,upgrades:radius/2").ApplyTo(a.Captain);
            return Show(before, Radius());
        }, "captain_quill"),
        Row<DamageTickBuff>("4 5 5", a =>
        {
            a.Start();
            a.Foe.ApplyBuff(Arena.Make<DamageTickBuff>(a.Foe, "damage:2,damage_type:fire,cooldown:1,duration:2.5"));
            // Ticks at 1 and 2 fit into 2.1 and cost 2 * 2 = 4. The buff, lasting 2.5, is still
            // active then, so applying it again must leave one buff instead of two: 1 + 4 = 5.
            // Waiting 3 more removes it, and 0 + 5 = 5.
            a.Pass(2.1);
            var burnt = a.Foe.TotalHp - a.Foe.CurrentHp;
            a.Foe.ApplyBuff(Arena.Make<DamageTickBuff>(a.Foe, "damage:2,damage_type:fire,cooldown:1,duration:2.5"));
            var held = Buffs(a.Foe);
            a.Pass(3);
            return Show(burnt, held + 4, Buffs(a.Foe) + 5);
        }),
        Row<ParamModBuff>("130 1 100", a =>
        {
            a.Start();
            // Three applications add up to 30% on a base of 100, yet they are held as a single
            // buff.
            for (var i = 0; i < 3; i++) a.Foe.ApplyBuff(Arena.Make<ParamModBuff>(a.Foe, "parameter:health,mod:10%,duration:1"));
            return Show(a.Foe.TotalHp, Buffs(a.Foe), Later(a, 1.1, () => a.Foe.TotalHp));
        }),
        Row<ParamModDebuff>("3 2.94 2.4", a =>
        {
            var debuff = Arena.Make<ParamModDebuff>(a.Foe, "parameter:speed,value:0%,step:-2,max:-20");
            a.Foe.buffs.Clear();
            a.Foe.ApplyBuff(debuff);
            float At(int step)
            {
                // The steps count in percent of the speed 3: one step gives 3 * 0.98 = 2.94. Fifty
                // steps would be -100%, but max stops them at -20%, which is 2.4.
                debuff.ApplyStepBonus(step);
                return a.Foe.GraphMovementSpeed;
            }
            return Show(At(0), At(1), At(50));
        }),
        Row<InvulnerabilityBuff>("0 50", a =>
        {
            a.Start();
            a.Foe.ApplyBuff(Arena.Make<InvulnerabilityBuff>(a.Foe, "duration:1"));
            var first = a.Hurt(a.Foe, 50);
            a.Pass(1.1);
            return Show(first, a.Hurt(a.Foe, 50));
        }),
    ];

    /// <summary>
    /// Being a constant, this may stand below the table that uses it; a static field here would
    /// still be null while the rows are being built.
    /// </summary>
    const string Mortars = "0-1-crew_deckhand-0,0-2-crew_deckhand-0,0-4-utility_plank_shield-1,1-3-weapon_bronze_mortar-1";

    /// <summary>
    /// The parameters must keep the order in which Row stores its arguments, as NUnit passes them
    /// by position.
    /// </summary>
    [TestCaseSource(nameof(Rows))]
    public void Ability(Func<Arena, string> play, string expected, string? captain, string deck) => Check(play, expected, captain, deck);

    // ---- helpers

    static int Buffs(AbstractEquipment item) => item.buffs.Count(buff => buff is not ParamModDebuff);

    /// <summary>
    /// Lets time pass in the middle of an argument list. C# evaluates arguments from left to right,
    /// so values written before this call are read earlier and those behind it later.
    /// </summary>
    static T Later<T>(Arena a, double seconds, Func<T> read)
    {
        a.Pass(seconds);
        return read();
    }

    /// <summary>
    /// Describes a cannonball without firing it. The gun defaults to the player's and must sit in a
    /// slot, since its ship is taken from there; the target ship follows from the node, so either
    /// side may be hit.
    /// </summary>
    static CannonAttack Shot(Arena a, GraphNode target, Weapon? gun = null) => new()
    {
        weaponNode = (WeaponNode)(gun ?? a.Gun).GraphNode,
        owner = (gun ?? a.Gun).GraphNode,
        weaponShip = (gun ?? a.Gun).BaseSlot!.ship,
        targetShip = a.Rules.ShipAt(target),
        targetNode = target,
        graph = a.Graph,
        damageType = DamageType.Cannonball,
    };

    static CannonPierceAttack Bolt(Arena a, Weapon gun, AbstractEquipment target) => new()
    {
        weaponNode = (WeaponNode)gun.GraphNode,
        owner = gun.GraphNode,
        weaponShip = gun.BaseSlot!.ship,
        targetShip = a.Rules.ShipAt(target.GraphNode.CurrentNode),
        targetNode = target.GraphNode.CurrentNode,
        graph = a.Graph,
        damageType = DamageType.Bullet,
    };

    /// <summary>Whether the bolt hits its victim, and whether it hits anything of the player.</summary>
    static string Pierced(CannonPierceAttack bolt, AbstractEquipment victim)
    {
        // Performing the attack really deals the damage. The keys of its result are the items that
        // were struck, including those the bolt went through on its way.
        var hit = DamageManager.PerformeAttack(bolt).damagePerSlot.Keys;
        return Show(hit.Contains(victim), hit.Any(item => item.GraphNode.isPlayer));
    }

    static void Land(Arena a, WeaponBattleAbility? ability, AbstractItemNode target) => Land(a, ability, target.CurrentNode);

    /// <summary>
    /// The ability has to be attached before the attack is performed, and the hull damage that
    /// comes out is what the rules then handle. Null stands for a plain shot, which still triggers
    /// abilities that work from the gun itself.
    /// </summary>
    static void Land(Arena a, WeaponBattleAbility? ability, GraphNode target)
    {
        var attack = Shot(a, target);
        attack.cannonballAbility = ability;
        a.Rules.HandleShipDamage(attack, DamageManager.PerformeAttack(attack).hullDamage);
    }

    /// <summary>Announces that the enemy's gun is about to fire at the target.</summary>
    static CannonAttack Announce(Arena a, GraphNode target)
    {
        var attack = Shot(a, target, a.FoeGun);
        // Nothing is fired here. Shields listening to the event write their verdict into the
        // attack, which is why the same object is returned for the caller to read.
        BattleEventManager.SendEvent(BattleEvents.BeforeWeaponFired, attack);
        return attack;
    }

    /// <summary>
    /// Distance 1 includes diagonal nodes. The node is searched anew for every call, so a second
    /// sailor gets another one if the first still occupies his; First throws if none is free.
    /// </summary>
    static void StepBeside(Arena a, Crew sailor) =>
        a.Graph.TeleportCrewToNode(sailor.CrewNode,
            a.Graph.nodes.First(node => node.Free && !node.isSink && node.ChebyshevDistance(a.Barrel.GraphNode.CurrentNode) <= 1));
}

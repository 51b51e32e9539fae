/*
 * Checks crew abilities singly by playing a short scene for each row and comparing its readings,
 * joined into text, with an expected string. A scene usually gives the ability to a.Sailor,
 * provokes it with damage, an attack or a direct call, and reads health, states or multipliers;
 * a.Mate often serves as the comparison without it. Scenes that depend on time or tasks start the
 * battle first and then let time pass, while others call the ability's methods with no battle
 * running. The helpers at the end build attacks, move sailors and read results, and Ability hands
 * the row to Check.
 */
using static Brinewake.Game.Tests.Abilities.AbilityTable;

namespace Brinewake.Game.Tests.Abilities;

public class CrewAbilityTests
{
    /// <summary>
    /// Puts riflemen on deck for rows that compare ranged damage, accuracy or aiming, and adds a
    /// shield, a barrel and a cannon as targets.
    /// </summary>
    const string Shooters = "0-1-crew_rifleman-0,0-2-crew_rifleman-0,0-4-utility_plank_shield-1,1-1-utility_powder_barrel-1,1-3-weapon_iron_cannon-1";

    /// <summary>
    /// Values in the expected text stand in the order in which they are read. Arguments are
    /// evaluated from left to right and many of them act on the arena, so swapping two can change
    /// the numbers and not just their places.
    /// </summary>
    internal static readonly TestCaseData[] Rows =
    [
        // ---- when their owner is damaged
        Row<Evasion>("10 10 0 10", a =>
        {
            a.Give<Evasion>(a.Sailor, "damage_type:melee,hit_count:2,dodge_count:1");
            // Two blows land for 10 each, the third is dodged, and the fourth lands because the
            // count has begun again.
            return Show(Blow(a), Blow(a), Blow(a), Blow(a));
        }),
        Row<LightningSpeed>("10 0 10", a =>
        {
            a.Give<LightningSpeed>(a.Sailor, "1");
            // The bullet before boarding does its full 10, which shows that the dodge of the first
            // bullet afterwards depends on boarding.
            var before = a.Hurt(a.Sailor, 10, DamageType.Bullet);
            a.Board();
            return Show(before, a.Hurt(a.Sailor, 10, DamageType.Bullet), a.Hurt(a.Sailor, 10, DamageType.Bullet));
        }),
        Row<ShieldBearer>("0 5 10", a =>
        {
            a.Give<ShieldBearer>(a.Sailor, "shield_hp:15,piercable:false");
            // The shield's 15 points swallow the first blow and half of the second, so 0, 5 and
            // then the whole 10 reach the sailor.
            return Show(Blow(a), Blow(a), Blow(a));
        }),
        Row<VampiricDefense>("20 10", a =>
        {
            a.Give<VampiricDefense>(a.Sailor, "heal:10%");
            var health = a.Foe.CurrentHp;
            // The blow needs an attacker, since that is who pays. The sailor gets 10 back from 30,
            // so the 10% is not taken from the blow, which would give 3.
            return Show(a.Hurt(a.Sailor, 30, DamageType.Melee, a.Foe), health - a.Foe.CurrentHp);
        }),
        Row<StunImmunity>("True False", a =>
        {
            // The mate gets the same stun without immunity; if Stun did nothing at all, the first
            // value would expose it.
            a.Mate.Stun(1);
            a.Give<StunImmunity>(a.Sailor);
            a.Sailor.Stun(1);
            return Show(a.Mate.CurrentStateType == CrewState.Stun, a.Sailor.CurrentStateType == CrewState.Stun);
        }),
        Row<Brinewake.Battle.Crews.Abilities.FreezeImmunity>("True False", a =>
        {
            a.Mate.Freeze(1);
            a.Give<Brinewake.Battle.Crews.Abilities.FreezeImmunity>(a.Sailor);
            a.Sailor.Freeze(1);
            return Show(a.Mate.CurrentStateType == CrewState.Freeze, a.Sailor.CurrentStateType == CrewState.Freeze);
        }),
        Row<Resistant>("15 18 20", a =>
        {
            a.Give<Resistant>(a.Sailor, "bullet:25%,melee:10%");
            // A quarter off 20 leaves 15 and a tenth off leaves 18; fire is not listed and keeps
            // its 20.
            return Show(a.Sailor.CalcDamage(20, DamageType.Bullet, null), a.Sailor.CalcDamage(20, DamageType.Melee, null),
                a.Sailor.CalcDamage(20, DamageType.Fire, null));
        }),
        Row<InArmor>("17 20 20", a =>
        {
            var armor = a.Give<InArmor>(a.Sailor, "15%");
            // Read before Deactivate, which must undo the effect: cannonballs fall from 20 to 17
            // and then return to 20, while melee is never reduced.
            var (cannon, melee) = (a.Sailor.CalcDamage(20, DamageType.Cannonball, null), a.Sailor.CalcDamage(20, DamageType.Melee, null));
            armor.Deactivate();
            return Show(cannon, melee, a.Sailor.CalcDamage(20, DamageType.Cannonball, null));
        }),
        Row<Berserk>("10 13 13 10", a =>
        {
            a.Give<Berserk>(a.Sailor, "30%", "2");
            var before = a.Sailor.MeleeDamage;
            Blow(a);
            var angry = a.Sailor.MeleeDamage;
            a.Start();
            Blow(a);
            // The rage lasts 2 from the blow just after Start: at 1.9 the damage is still 13, at
            // 2.1 it is back to 10.
            a.Pass(1.9);
            return Show(before, angry, a.Sailor.MeleeDamage, After(a, 0.2, () => a.Sailor.MeleeDamage));
        }),
        Row<Wary>("-0.15 0", a =>
        {
            a.Give<Wary>(a.Sailor, "-0.15", "1");
            a.Start();
            // Accuracy is shown as a difference from this value, so the row does not depend on the
            // sailor's own figure.
            var before = a.Sailor.StandingAccuracyMultiplier;
            Blow(a);
            return Show(a.Sailor.StandingAccuracyMultiplier - before, After(a, 1.1, () => a.Sailor.StandingAccuracyMultiplier - before));
        }),
        Row<Resurection>("FakeDeath False 100 0 True", a =>
        {
            a.Give<Resurection>(a.Sailor, "count:1,death_time:2");
            // The ability has to be in place before the reset, so that ResetForBattle runs on a
            // sailor who already has it.
            Reset(a);
            a.Start();
            a.Hurt(a.Sailor, 1000, DamageType.Melee);
            // Turned into text at once, because the sailor gets up later and these readings would
            // be gone.
            var state = Show(a.Sailor.CurrentStateType, a.Sailor.IsDestroyed);
            a.Pass(2.1);
            var health = a.Sailor.CurrentHp;
            // With count:1 the rising is used up, so the same blow now kills for good.
            a.Hurt(a.Sailor, 1000, DamageType.Melee);
            return Show(state, health, a.Sailor.CurrentHp, a.Sailor.IsDestroyed);
        }),
        Row<ResurrectionPenaltyNull>("False True", a =>
        {
            float Speed(Crew sailor)
            {
                // Kills the sailor, waits beyond the death time of 0.1, and reads the speed after
                // rising, when the penalty would apply.
                a.Hurt(sailor, 1000, DamageType.Melee);
                a.Pass(0.3);
                return sailor.GraphMovementSpeed;
            }
            // Both rise with the same penalty and only one is protected from it, so the mate's
            // speed under 3 proves that the penalty works.
            foreach (var sailor in new[] { a.Sailor, a.Mate }) a.Give<Resurection>(sailor, "count:1,death_time:0.1,penalties:crew_half_asleep");
            a.Give<ResurrectionPenaltyNull>(a.Sailor);
            Reset(a);
            a.Start();
            return Show(Speed(a.Sailor) < 3, Speed(a.Mate) < 3);
        }),
        Row<CannoneerGhost>("0 True 100", a =>
        {
            a.Give<CannoneerGhost>(a.Sailor, "lifetime:1");
            a.Start();
            // The ghost is tried on a sailor who is already working a weapon, so the hit must wait
            // until that task has started.
            Until(a, () => a.Sailor.currentTask is WeaponSpecialTask { Started: true });
            var lost = a.Hurt(a.Sailor, 1000, DamageType.Cannonball);
            var alive = !a.Sailor.IsDestroyed;
            // Just past the lifetime of 1. The deadly hit took nothing at first, yet now the full
            // 100 health is gone.
            a.Pass(1.1);
            return Show(lost, alive, a.Sailor.TotalHp - a.Sailor.CurrentHp);
        }),
        Row<Cautious>("0001", a =>
        {
            var cautious = a.Give<Cautious>(a.Sailor, "cooldown:2");
            // Asked twice while idle, which gives nothing; at the gun it again takes two asks to
            // succeed, hence 0001.
            var idle = Ask(2, cautious.TryApply);
            a.Start();
            Until(a, () => a.Sailor.currentTask is WeaponSpecialTask { Started: true });
            return idle + Ask(2, cautious.TryApply);
        }),

        // ---- when their owner dies
        Row<BoneExplosion>("18 0", a =>
        {
            a.Give<BoneExplosion>(a.Sailor, "zone:search_limit-1|E-1|W-1|N-1|S-1|NE-1|NW-1|SE-1|SW-1,damage:18");
            // Only the foe is brought within the zone of neighbouring nodes; the mate stays where
            // he is and loses nothing.
            MoveNextTo(a, a.Foe, a.Sailor);
            var (foe, mate) = (a.Foe.CurrentHp, a.Mate.CurrentHp);
            a.Hurt(a.Sailor, 1000);
            return Show(foe - a.Foe.CurrentHp, mate - a.Mate.CurrentHp);
        }),
        Row<DeathAllyHeal>("12", a =>
        {
            a.Give<DeathAllyHeal>(a.Sailor, "target_filters:crew,heal:12%");
            // Leaves the mate at 50 so that healing can be seen. The gain is 12, a share of full
            // health; 12% of what was left would be 6.
            a.Hurt(a.Mate, 50);
            a.Hurt(a.Sailor, 1000);
            return Show(a.Mate.CurrentHp - 50);
        }),
        Row<DeathAllyBuff>("1 0", a =>
        {
            a.Give<DeathAllyBuff>(a.Sailor, "target_filters:crew_deckhand,buffs_id:general_mended");
            a.Hurt(a.Sailor, 1000);
            return Show(Buffs(a.Mate), Buffs(a.Foe));
        }),
        Row<DeathAOEDebuff>("1 0 0", a =>
        {
            a.Give<DeathAOEDebuff>(a.Sailor, "debuff_id:crew_coughing");
            // Only this foe is moved beside the dying sailor; the other foe and the mate show that
            // nobody else is touched.
            MoveNextTo(a, a.Foe, a.Sailor);
            a.Hurt(a.Sailor, 1000);
            return Show(Buffs(a.Foe), Buffs(a.FoeMate), Buffs(a.Mate));
        }),
        Row<KillerDebuff>("0 1", a =>
        {
            a.Give<KillerDebuff>(a.Sailor, "buff_id:crew_scratched");
            // A blow that does not kill must leave no mark on the attacker; the second one kills
            // and does.
            a.Hurt(a.Sailor, 10, DamageType.Melee, a.Foe);
            var scratched = Buffs(a.Foe);
            a.Hurt(a.Sailor, 1000, DamageType.Melee, a.Foe);
            return Show(scratched, Buffs(a.Foe));
        }),
        Row<SecondDetonation>("2", a =>
        {
            var launched = 0;
            // Has to be subscribed before the sailor dies, because the launches come from that
            // death.
            BattleEventManager.Subscribe(BattleEvents.ProjectileLaunched, _ => launched++);
            a.Give<SecondDetonation>(a.Sailor, "1", "proj_count:2,damage_mult:0.5");
            a.Hurt(a.Sailor, 1000);
            return Show(launched);
        }, deck: "0-1-crew_grenadier-0,0-2-crew_deckhand-0"),
        Row<AllyDeathShipSpeedUp>("True True", a =>
        {
            a.Give<AllyDeathShipSpeedUp>(a.Sailor, "speed_buff:50%,duration:1,item_filter:crew,fx:fx_wind");
            a.Start();
            var before = a.Ship.SpeedInUnits;
            a.Hurt(a.Mate, 1000);
            // The row announces the death itself, as the ability is expected to answer this event.
            BattleEventManager.SendEvent(BattleEvents.ShipSectionDestroyed, a.Mate);
            // A 50% buff should give about 1.5 times the speed; 1.3 leaves room for small changes,
            // and a tenth is allowed on the way back.
            var faster = a.Ship.SpeedInUnits > before * 1.3;
            a.Pass(1.1);
            return Show(faster, MathF.Abs(a.Ship.SpeedInUnits - before) < 0.1f * before);
        }),
        Row<KamikazeAbility>("True 45 60 30 0", a =>
        {
            a.Give<KamikazeAbility>(a.Sailor, "radius:2,damage_type:explosion,fx:fx_crab_blast,explode_on_death:true,explode_before_boarding:true",
                "ship:30,weapon:45,crew:45,armor_direct:60");
            var (mate, hull) = (a.Mate.CurrentHp, a.Ship.CurrentHp);
            var gun = a.Gun.CurrentHp;
            // The cover has to be within the blast, so the sailor moves first. Health is read
            // before the death, and the losses then match the table: 45 for the weapon, 60 for the
            // shield and 30 for the hull.
            MoveNextTo(a, a.Sailor, a.Cover);
            var cover = a.Cover.CurrentHp;
            a.Hurt(a.Sailor, 1000);
            return Show(a.Sailor.IsDestroyed, gun - a.Gun.CurrentHp, cover - a.Cover.CurrentHp, hull - a.Ship.CurrentHp, mate - a.Mate.CurrentHp);
        }),
        Row<KamikazeAbility>("True", a =>
        {
            var blast = a.Give<KamikazeAbility>(a.Sailor, Bomb, "crew:45,ship:0");
            // The blast must destroy its owner even when he cannot be hurt by others.
            a.Sailor.Invulnerable = true;
            blast.Apply();
            return Show(a.Sailor.IsDestroyed);
        }),
        Row<KamikazeAbility>("0 FakeDeath", a =>
        {
            a.Give<Resurection>(a.Sailor, "count:1,death_time:2");
            var blast = a.Give<KamikazeAbility>(a.Sailor, Bomb, "crew:1000,ship:0");
            Reset(a);
            blast.Apply();
            // Gives the sailor health to lose while he lies in fake death; the hit for 100 must
            // still take nothing and leave his state alone.
            a.Sailor.SetHealth(50);
            return Show(a.Hurt(a.Sailor, 100), a.Sailor.CurrentStateType);
        }),
        Row<KamikazeAbility>("0 45", a =>
        {
            // Each call uses up one crab, since it dies, and returns the foe's whole loss so far.
            // The first crab dies in its own place and does 0, so the 45 belongs to the second,
            // next to the foe.
            float Blast(Crew crab, GraphNode place)
            {
                // Changes one setting of Bomb by its text. If that text were spelled otherwise,
                // Replace would quietly leave the setting on.
                a.Give<KamikazeAbility>(crab, Bomb.Replace("before_boarding:true", "before_boarding:false"), "crew:45,ship:0");
                a.Graph.TeleportCrewToNode(crab.CrewNode, place);
                a.Hurt(crab, 1000);
                return a.Foe.TotalHp - a.Foe.CurrentHp;
            }
            var own = a.Sailor.GraphNode.CurrentNode;
            return Show(Blast(a.Sailor, own), Blast(a.Mate, a.Foe.GraphNode.CurrentNode.Neighbours.First(node => node.Free && !node.isSink)));
        }),
        Row<ExplosionDamageMod>("54 45", a =>
            Blast(a, () => a.Give<ExplosionDamageMod>(a.Sailor, "apply_for_enemies:true,apply_for_allies:false,additional_damage:20%"))),
        Row<PyroFriendFire>("45 45", a => Blast(a, () => a.Give<PyroFriendFire>(a.Sailor, "50%"))),
        Row<Pyromaniac>("1 1.5", a =>
        {
            var blast = a.Give<KamikazeAbility>(a.Sailor, Bomb, "crew:45,ship:0");
            // Read before the second ability is given. The configured radius of 2 is reported as
            // 1, and the added 1 raises it by half as much, to 1.5.
            var radius = blast.GetDamageRadius();
            a.Give<Pyromaniac>(a.Sailor, "1");
            return Show(radius, blast.GetDamageRadius());
        }),
        Row<BBQ>("1", a =>
        {
            var fire = a.Give<BBQ>(a.Sailor, "1", "crew_singed_dot");
            fire.TryApply(a.Foe);
            return Show(Buffs(a.Foe));
        }),

        // ---- melee attacks
        Row<AttackSeries>("Melee SeriesMelee Melee 0.7 0.49", a =>
        {
            var series = a.Give<AttackSeries>(a.Sailor, "cooldown:2,damage_mult:0.7,attacks_count:3,time_speed_up:1.8");
            // The second of three asks brings the series. Its multiplier is a power of 0.7: 0.7
            // for the first step and 0.49 for the second.
            return Show(Melee(a, 3), series.CalcDamageMult(1), series.CalcDamageMult(2));
        }),
        Row<WideAttack>("Melee WideMelee Melee", a => Melee(a, 3, () => a.Give<WideAttack>(a.Sailor, "cooldown:2,damage_mult:0.6|0.4"))),
        Row<StunAttack>("Melee StunMelee Melee", a => Melee(a, 3, () => a.Give<StunAttack>(a.Sailor, "cooldown:2,stun_time:1"))),
        Row<RoundAttack>("Melee RoundMelee Melee", a => Melee(a, 3, () => a.Give<RoundAttack>(a.Sailor, "cooldown:2,damage_mult:0.8"))),
        Row<DebuffAttack>("Melee DebuffMelee Melee",
            a => Melee(a, 3, () => a.Give<DebuffAttack>(a.Sailor, "cooldown:2,debuffs_id:crew_embarrassed"))),
        Row<InstantReload>("Instant Melee", a =>
        {
            MoveNextTo(a, a.Foe, a.Sailor);
            // A second foe stands near as well, so there is still someone to strike once the first
            // has fallen.
            MoveNextTo(a, a.FoeMate, a.Sailor);
            var reload = a.Give<InstantReload>(a.Sailor, "1", "time_speed_up:1.5,accuracy:1");
            // One point of health makes the next hit a kill, which is what earns the instant
            // attack.
            a.Foe.SetHealth(1);
            a.Board();
            DamageManager.PerformeAttack(Hit(a, a.Foe));
            var next = Melee(a, 1);
            // Once it is switched off, the next attack must be an ordinary one again.
            reload.Deactivate();
            return Show(next, Melee(a, 1));
        }),
        Row<Crit>("001001 0 2", a =>
        {
            var crit = a.Give<Crit>(a.Sailor, "apply_each:3,damage_mult:2,supported_damage:melee");
            // Every third melee ask succeeds; a bullet is not among the supported kinds and gives
            // 0.
            return Show(Ask(6, () => crit.TryApply(DamageType.Melee)), Ask(1, () => crit.TryApply(DamageType.Bullet)), crit.DamageMultiplier);
        }),
        Row<Headshot>("True False", a =>
        {
            a.Give<Headshot>(a.Sailor, "1", "melee");
            // Set for ranged attacks but tried with a melee hit, so this victim must survive.
            a.Give<Headshot>(a.Mate, "1", "range");
            DamageManager.PerformeAttack(Hit(a, a.Foe));
            DamageManager.PerformeAttack(Hit(a, a.FoeMate, a.Mate));
            return Show(a.Foe.IsDestroyed, a.FoeMate.IsDestroyed);
        }),
        Row<CannibalAbility>("35", a =>
        {
            a.Give<CannibalAbility>(a.Sailor, "hp_restore:35%");
            a.Hurt(a.Sailor, 50);
            // The restoring needs a kill, so the foe is left with a single point. The sailor
            // stands at 50 and gains 35% of his full 100.
            a.Foe.SetHealth(1);
            DamageManager.PerformeAttack(Hit(a, a.Foe));
            return Show(a.Sailor.CurrentHp - 50);
        }),
        Row<FreezeAttack>("Freeze", a =>
        {
            a.Give<FreezeAttack>(a.Sailor, "freeze_time:1");
            a.Start();
            DamageManager.PerformeAttack(Hit(a, a.Foe));
            return Show(a.Foe.CurrentStateType);
        }),

        // ---- ranged attacks
        Row<AOEDamage>("010", a => Ask(3, a.Give<AOEDamage>(a.Sailor, "cooldown:2,aoe_zone:search_limit-1|N-0.5").TryApply)),
        Row<Brinewake.Battle.Crews.Abilities.BounceShot>("001001 2", a =>
        {
            var bounce = a.Give<Brinewake.Battle.Crews.Abilities.BounceShot>(a.Sailor, "apply_each:3,bounce_count:2");
            return Show(Ask(6, bounce.TryApply), bounce.Count);
        }),
        Row<BomberPierce>("0101 1 0.7 0.4 0", a =>
        {
            var pierce = a.Give<BomberPierce>(a.Sailor, "cooldown:2,damage_reduction:30%,max_reduction:20%");
            var settings = pierce.GetPierceSettings();
            // Each step takes 30% off: 0.7 after one, 0.4 after two, and 0 rather than a negative
            // number after nine. Step 0 gives 0.8, and the row adds 0.2 to show it as 1.
            return Show(Ask(4, pierce.TryApply), settings.CalcDamageMult(a.Foe.GraphNode, 0) + 0.2f, settings.CalcDamageMult(a.Foe.GraphNode, 1),
                settings.CalcDamageMult(a.Foe.GraphNode, 2), settings.CalcDamageMult(a.Foe.GraphNode, 9));
        }),
        Row<Ignite>("010", a => Ask(3, a.Give<Ignite>(a.Sailor,
            "cooldown:2,damage_cooldown:1,radius:1,lifetime:6,damage:4%,ship_damage:1,sailors_limit:1").TryApply)),
        Row<InstantShot>("True 0 True", a =>
        {
            a.Give<InstantShot>(a.Sailor, "cooldown:2");
            // Asking for the aim time counts as a shot here, so three calls in a row give
            // different answers: the second is instant, the third normal.
            return Show(a.Sailor.GetAimTime() > 0, a.Sailor.GetAimTime(), a.Sailor.GetAimTime() > 0);
        }, deck: Shooters),
        Row<SeriesShot>("Range SeriesShot Range",
            a => Shoot(a, 3, () => a.Give<SeriesShot>(a.Sailor, "cooldown:2,side_damage_mult:0.6,search_distance:1,radius:1,anim_speed:1.4")),
            deck: Shooters),
        Row<SniperPierce>("ShieldPierceRange",
            a => Shoot(a, 1, () => a.Give<SniperPierce>(a.Sailor, "pierceable:utility_plank_shield,default_mult:0.7")), deck: Shooters),
        Row<SniperAbility>("True False", a =>
        {
            var sniper = a.Give<SniperAbility>(a.Sailor, "crew,armor_direct");
            return Show(sniper.ShouldBeIgnoredAsObstacle(a.Cover), sniper.ShouldBeIgnoredAsObstacle(a.Gun));
        }),
        Row<PierceBullets>("True False 0.5", a =>
        {
            var pierce = a.Give<PierceBullets>(a.Sailor, "chance:100%,damageReductionMult:2", "utility_plank_shield");
            // Even with a chance of 100% only the listed shield is pierced, not the barrel. A
            // reduction of 2 means damage divided by 2.
            return Show(pierce.TryApply(a.Cover.GraphNode), pierce.TryApply(a.Barrel.GraphNode), pierce.DamageMultiplier);
        }),
        Row<ExplosiveBullets>("2", a =>
        {
            // The mate is a rifleman too, so his damage is the base for the ratio.
            var plain = a.Mate.GetRangeAttackDamage(a.Foe);
            a.Give<ExplosiveBullets>(a.Sailor, "1", "2");
            return Show(a.Sailor.GetRangeAttackDamage(a.Foe) / plain);
        }, deck: Shooters),
        Row<StunRangeAttack>("Stun", a =>
        {
            a.Give<StunRangeAttack>(a.Sailor, "cooldown:1,stun_time:1");
            a.Start();
            // The hit is announced directly with an empty result, so no bullet has to fly and no
            // aim can miss.
            BattleEventManager.SendEvent(BattleEvents.ProjectileHit, new ProjectileHitData(Shot(a, a.Foe), new AttackResult(), default));
            return Show(a.Foe.CurrentStateType);
        }, deck: Shooters),
        Row<ReflectBullets>("True False", a =>
        {
            a.Give<ReflectBullets>(a.Sailor, "cooldown:1,damage_after_mult:0.5");
            // Two projectiles fly at the sailor, alike but for their damage type; only the bullet
            // may be sent back.
            var (bullet, ball) = (Fly(a, Shot(a, a.Sailor, a.Foe)), Fly(a, Shot(a, a.Sailor, a.Foe, DamageType.Cannonball)));
            return Show(ReflectBullets.IsSuitableProjectile(bullet), ReflectBullets.IsSuitableProjectile(ball));
        }),
        Row<FullOfHoles>("True 0.6", a =>
        {
            var holes = a.Give<FullOfHoles>(a.Sailor, "1", "0.6");
            return Show(holes.TryApply(), holes.TopAttackDamageMult);
        }),
        Row<ShootFirst>("True False", a =>
        {
            a.Give<ShootFirst>(a.Sailor);
            a.Board();
            // Finds the task this sailor ranks highest. Among equals MaxBy keeps the first, so a
            // tie would go to the earlier value of the enum.
            bool First(Crew sailor) => Utils.GetEnumValues<CrewTaskType>().MaxBy(sailor.GetTaskPriority) == CrewTaskType.RangeAttack;
            return Show(First(a.Sailor), First(a.Mate));
        }, deck: Shooters),
        Row<Cowboy>("1.5", a =>
        {
            a.Give<Cowboy>(a.Sailor, "50%");
            // Rounded to one decimal so that float noise in the quotient does not reach the text.
            return Show(MathF.Round(a.Sailor.GetParameter(Parameter.RangeDamageCrew)!.Get() / a.Mate.GetParameter(Parameter.RangeDamageCrew)!.Get(),
                1));
        }, deck: Shooters),

        // ---- work
        Row<RapidFire>("True 2 0.7", a =>
        {
            var rapid = a.Give<RapidFire>(a.Sailor, "1", "damage_mult:0.7,repeats:2");
            return Show(rapid.TryApply(), rapid.RepeatCount, rapid.RepeatDamageMultCalc(1));
        }),
        Row<Professional>("1 1.8 1", a =>
        {
            var skill = a.Give<Professional>(a.Sailor, "cooldown:2,reload_mult:1.8");
            a.Start();
            // The skill is read while the sailor is at work on the gun, and the shots below are
            // announced in that gun's name.
            Until(a, () => a.Sailor.currentTask is WeaponSpecialTask { Started: true });
            float Fire()
            {
                BattleEventManager.SendEvent(BattleEvents.WeaponFired, new CannonAttack
                {
                    owner = a.Gun.GraphNode,
                    weaponNode = (WeaponNode)a.Gun.GraphNode,
                    targetNode = a.Foe.GraphNode.CurrentNode,
                    targetShip = a.FoeShip,
                });
                return skill.GetReloadMultiplier();
            }
            // Normal before any shot, 1.8 after the first and normal again after the second.
            return Show(skill.GetReloadMultiplier(), Fire(), Fire());
        }),
        Row<Mechanic>("8", a =>
        {
            a.Give<Mechanic>(a.Sailor, "4");
            return Show(a.Sailor.WeaponRepair);
        }),
        Row<SpeedupRepair>("10010", a =>
        {
            var speedup = a.Give<SpeedupRepair>(a.Sailor, "cooldown:3,mult:3,types:ship");
            // Unlike the abilities that wait for the last ask, this one succeeds at the first and
            // again at the fourth. The fifth digit is a weapon, which is not in its types.
            return Ask(4, () => speedup.TryApply(RepairType.Ship)) + Ask(1, () => speedup.TryApply(RepairType.Weapon));
        }),
        Row<SpeedupHeal>("1001", a => Ask(4, a.Give<SpeedupHeal>(a.Sailor, "cooldown:3,mult:3").TryApply)),
        Row<RepairLimits>("False True True", a =>
        {
            var limits = a.Give<RepairLimits>(a.Sailor, "weapon:60%", "90%");
            var whole = limits.HPBelowLimit(a.Gun);
            // Half health is under the weapon limit of 60%, while the whole gun was not. The cover
            // is no weapon and gives True without having been hurt.
            a.Gun.SetHealth(a.Gun.TotalHp / 2);
            return Show(whole, limits.HPBelowLimit(a.Gun), limits.HPBelowLimit(a.Cover));
        }),
        Row<RepairBuff>("1", a =>
        {
            a.Give<RepairBuff>(a.Sailor, "buff_id:crew_helmet").Apply();
            return Show(Buffs(a.Sailor));
        }),
        Row<HealBuff>("1", a =>
        {
            a.Give<HealBuff>(a.Sailor, "buff_id:crew_helmet").Apply();
            return Show(Buffs(a.Sailor));
        }),
        Row<HealAura>("0 3 3", a =>
        {
            a.Give<HealAura>(a.Sailor, "zone:E-2|W-2|N-2|S-2,heal:3%,cooldown:1", "", "crew");
            a.Start();
            a.Mate.SetHealth(50);
            // The waits add up to 0.9, 1.1 and 1.6. Healing comes once in each period of 1, so
            // only the second reading brings the 3.
            return Show(After(a, 0.9, () => a.Mate.CurrentHp - 50), After(a, 0.2, () => a.Mate.CurrentHp - 50),
                After(a, 0.5, () => a.Mate.CurrentHp - 50));
        }),
        Row<ShieldRebuildAbility>("0.5 True", a =>
        {
            var rebuild = a.Give<ShieldRebuildAbility>(a.Sailor, "hp_on_rebuild:50%,distance:9,rebuild_duration:4");
            // Taken while the shield stands, because the same node is needed for its removal and
            // its return.
            var node = (DirectArmorNode)a.Cover.GraphNode;
            a.Hurt(a.Cover, 1000);
            // The graph is told of the loss by hand, so that finding the node in it again proves
            // the rebuild and not a leftover.
            a.Graph.OnItemDestroyed(node);
            rebuild.RebuildShield(node);
            return Show(a.Cover.HpRatio, a.Graph.armorNodes.Contains(node));
        }),
        Row<ShieldRebuildAbility>("WeaponSpecialTask", a =>
        {
            a.Start();
            // The broken shield is on the foe's ship, so the tinker must not leave for it but stay
            // at the gun.
            var shield = a.FoeShip.Equipment.OfType<Shield>().First();
            a.Hurt(shield, 1000);
            a.Graph.OnItemDestroyed(shield.GraphNode);
            a.Pass(4);
            return Show(a.Sailor.currentTask?.GetType().Name);
        }, deck: "0-1-crew_tinker-0,0-3-utility_plank_shield-1,1-3-weapon_iron_cannon-1"),
        Row<Boost>("1.5 1 1.5", a =>
        {
            var before = a.Sailor.WeaponReloadPerTact;
            a.Give<Boost>(a.Sailor, "cooldown:2,duration:1", "1.5");
            a.Start();
            float Loading() => a.Sailor.WeaponReloadPerTact / before;
            // Read at 0, 1.1 and 3.1. The boost lasts 1 and then rests for 2, so the next one
            // begins at 3; a rest counted from its start would show 1 at the last reading.
            return Show(Loading(), After(a, 1.1, Loading), After(a, 2, Loading));
        }),
        Row<AssassinsJump>("False True", a =>
            Show(a.Give<AssassinsJump>(a.Sailor, "0.45").TryApply(), a.Give<AssassinsJump>(a.Mate, "1").TryApply())),
        Row<BoardingCrewShootBuff>("0.55 0.775 24.15 21", a =>
        {
            a.Give<BoardingCrewShootBuff>(a.Sailor, "buffs_id:crew_shanty,fx:fx_shanty");
            var before = a.Mate.RangeAttackAccuracy;
            a.Board();
            float Damage(Crew shooter) => shooter.GetParameterValue(Parameter.RangeDamageCrew, false);
            // Accuracy goes from 0.55 to 0.775, half of the way to 1, and damage is 15% above the
            // foe's 21, which serves as the base.
            return Show(before, a.Mate.RangeAttackAccuracy, Damage(a.Mate), Damage(a.Foe));
        }, deck: Shooters),
        Row<VampiricAttack>("1.5 0", a =>
        {
            var vampire = a.Give<VampiricAttack>(a.Sailor, "heal:15%");
            a.Sailor.SetHealth(50);
            vampire.Apply(a.Foe, new DamageInfo(10, DamageType.Melee, a.Sailor));
            var healed = a.Sailor.CurrentHp - 50;
            // Healing arrives as negative damage and must not feed the sailor. The earlier gain,
            // 15% of 10, is taken out of this reading.
            vampire.Apply(a.Mate, new DamageInfo(-10, DamageType.Heal, a.Sailor));
            return Show(healed, a.Sailor.CurrentHp - 50 - healed);
        }),
        Row<Loaded>("10", a =>
        {
            a.Give<Loaded>(a.Sailor);
            return Show(Blow(a));
        }),
    ];

    /// <summary>
    /// Shared by the rows about blasts, which pass the damage for each kind of target separately.
    /// </summary>
    const string Bomb = "radius:2,damage_type:explosion,fx:fx_crab_blast,explode_on_death:true,explode_before_boarding:true";

    [TestCaseSource(nameof(Rows))]
    public void Ability(Func<Arena, string> play, string expected, string? captain, string deck) => Check(play, expected, captain, deck);

    // ---- helpers

    static float Blow(Arena a) => a.Hurt(a.Sailor, 10, DamageType.Melee);
    /// <summary>
    /// Leaves out entries of type ParamModDebuff; other debuffs count just like buffs.
    /// </summary>
    static int Buffs(AbstractEquipment item) => item.buffs.Count(buff => buff is not ParamModDebuff);
    /// <summary>
    /// Resets the player's crew only, and on the nodes where they stand, so it undoes no move.
    /// </summary>
    static void Reset(Arena a) { foreach (var sailor in a.Ship.Crew) sailor.ResetForBattle(a.Rules, sailor.GraphNode); }

    /// <summary>
    /// The clock is not set back between calls, so the waits of several calls in one row add up.
    /// </summary>
    static T After<T>(Arena a, double seconds, Func<T> read)
    {
        a.Pass(seconds);
        return read();
    }

    /// <summary>
    /// Small steps stop soon after the condition is met. It gives up after 500 of them, or 10 units
    /// of time, and then fails the row, so the lines that follow may rely on the condition.
    /// </summary>
    static void Until(Arena a, Func<bool> reached)
    {
        for (var i = 0; i < 500 && !reached(); i++) a.Pass(0.02);
        Assert.That(reached());
    }

    static void MoveNextTo(Arena a, Crew sailor, AbstractEquipment other)
    {
        // Direct neighbours come first, then nodes that are merely near. Taken places and sinks
        // are passed over, and First throws if nothing is left.
        var place = other.GraphNode.CurrentNode.Neighbours.Concat(a.Graph.nodes.Where(node => node.IsNear(other.GraphNode.CurrentNode)))
            .First(node => node.Free && !node.isSink);
        a.Graph.TeleportCrewToNode(sailor.CrewNode, place);
    }

    static string Blast(Arena a, Action more)
    {
        a.Give<KamikazeAbility>(a.Sailor, Bomb, "crew:45,ship:0");
        // The tested ability must be added before the sailor dies. Foe and mate are both put
        // beside him, and the loss is measured from full health, so neither may be hurt earlier.
        more();
        MoveNextTo(a, a.Foe, a.Sailor);
        MoveNextTo(a, a.Mate, a.Sailor);
        a.Hurt(a.Sailor, 1000);
        return Show(a.Foe.TotalHp - a.Foe.CurrentHp, a.Mate.TotalHp - a.Mate.CurrentHp);
    }

    static string Melee(Arena a, int times, Action? before = null)
    {
        before?.Invoke();
        // Only asks which attack comes next and performs none. The asking itself moves the
        // cooldowns on, so the names show the order of attacks, shortened from the type names.
        return string.Join(' ', Enumerable.Range(0, times).Select(_ => a.Sailor.GetMeleeAttackState().GetType().Name.Replace("AttackState", "")));
    }

    /// <summary>
    /// The ranged counterpart of Melee, asked with the foe as the single target.
    /// </summary>
    static string Shoot(Arena a, int times, Action before)
    {
        before();
        return string.Join(' ', Enumerable.Range(0,
            times).Select(_ => a.Sailor.GetRangeAttackState([a.Foe.GraphNode]).GetType().Name.Replace("AttackState", "")));
    }

    /// <summary>
    /// The target ship is fixed as the foe's, so the target should be one of its sailors. Without
    /// an attacker the hit comes from a.Sailor.
    /// </summary>
    static CrewMeleeAttack Hit(Arena a, Crew target, Crew? attacker = null) => new()
    {
        crewNode = (attacker ?? a.Sailor).CrewNode,
        owner = (attacker ?? a.Sailor).GraphNode,
        targetNode = target.CrewNode,
        targetShip = a.FoeShip,
        damageType = DamageType.Melee,
    };

    static CrewRangeAttack Shot(Arena a, Crew target, Crew? attacker = null, DamageType type = DamageType.Bullet) => new()
    {
        crewNode = (attacker ?? a.Sailor).CrewNode,
        owner = (attacker ?? a.Sailor).GraphNode,
        targetNode = target.GraphNode,
        graph = a.Graph,
        targetShip = a.FoeShip,
        damageType = type,
    };

    /// <summary>
    /// Launches at the attack's target, which must be set, and returns without letting time pass,
    /// so the projectile can be examined before it arrives.
    /// </summary>
    static AbstractProjectile Fly(Arena a, AbstractAttack attack)
    {
        var projectile = a.World.Templates.Copy<AbstractProjectile>("effects/bullet", a.World.Root);
        projectile.Launch(default, attack.TargetNode!, attack, true);
        return projectile;
    }
}

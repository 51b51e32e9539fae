/*
 * Tests captains' abilities, one row per ability type, by playing a scene in an Arena and
 * comparing the text it returns. Abilities paid with points mostly go through Ready, which gives
 * the ability and the points, and are then set off by Apply or, for thrown ones, by Land. Those
 * driven by time are sampled before, during and after their effect with After or OverTime, and
 * those driven by events by causing the event. AllAbilitiesTests reads the names of Rows to find
 * types without a row.
 */
using static Brinewake.Game.Tests.Abilities.AbilityTable;

namespace Brinewake.Game.Tests.Abilities;

public class CaptainAbilityTests
{
    /// <summary>
    /// Shooters adds riflemen to the deck, for the row about piercing bullets.
    /// </summary>
    const string Captain = "captain_quill", Shooters = "0-1-crew_rifleman-0,0-2-crew_rifleman-0,1-3-weapon_iron_cannon-1,0-4-utility_plank_shield-1";

    internal static readonly TestCaseData[] Rows =
    [
        // ---- paid with action points
        Row<APStunCry>("5 Stun Stun False", a =>
        {
            // The radius of 20 reaches both foes. The last value shows that the captain's own mate
            // is spared.
            Ready<APStunCry>(a, "ap:10,fx:fx_shout,radius:20,stun_time:2").Apply();
            return Show(a.Captain.AbilityPoints, a.Foe.CurrentStateType, a.FoeMate.CurrentStateType, a.Mate.CurrentStateType == CrewState.Stun);
        }, Captain),
        Row<APPowerStomp>("5 Stun 12", a =>
        {
            // The foe has 100 health, so 12% costs him 12.
            Ready<APPowerStomp>(a, "ap:10,fx:fx_stomp,radius:20,stun_time:2,damage:12%").Apply();
            return Show(a.Captain.AbilityPoints, a.Foe.CurrentStateType, a.Foe.TotalHp - a.Foe.CurrentHp);
        }, Captain),
        Row<APRoughPush>("5 Stun Stun True", a =>
        {
            var push = Ready<APRoughPush>(a, "ap:10,fx:fx_push,depth:3,stun_time:2,damage_reduction:20%,apply_on_ally:false");
            var from = a.Captain.GraphNode.CurrentNode;
            // The nodes one and two steps from the captain along the same line, both within the
            // depth of 3. The push is aimed at the first foe and must also reach the one behind
            // him.
            var row = new[] { 1, 2 }.Select(step => a.Graph.GetNode(from.coords - new Vector2(0, step * BattleGraph.Step))!).ToArray();
            a.Graph.TeleportCrewToNode(a.Foe.CrewNode, row[0]);
            a.Graph.TeleportCrewToNode(a.FoeMate.CrewNode, row[1]);
            push.Apply(a.Foe.CrewNode);
            return Show(a.Captain.AbilityPoints, a.Foe.CurrentStateType, a.FoeMate.CurrentStateType, a.FoeMate.CurrentHp < a.FoeMate.TotalHp);
        }, Captain),
        Row<APAOEBuff>("5 1 0", a =>
        {
            a.Give<APAOEBuff>(a.Captain,
                "ap:10,fx:fx_cheer,buffs_id:general_mended,apply_on_ally:true,apply_on_enemy:false,apply_on_owner:true,radius:-1,targets_filter:crew");
            // Ready is not used here, since the captain is reset and the battle started between
            // the ability and the points.
            a.Captain.ResetForBattle(a.Rules, a.Captain.GraphNode);
            a.Start();
            // Nothing calls Apply: the points themselves set off the buff, and 15 - 10 leaves 5.
            a.Captain.IncreaseAbilityPoints(15);
            return Show(a.Captain.AbilityPoints, Buffs(a.Mate), Buffs(a.Foe));
        }, Captain),
        Row<APAOEFreeze>("Freeze Freeze False", a =>
        {
            // The throw lands on the foe. His mate is frozen through the radius of 3, while the
            // captain's own mate is not.
            Land(a, Ready<APAOEFreeze>(a, "ap:10,fx:fx_ice,radius:3,freeze_time:3,apply_on_ally:false"));
            return Show(a.Foe.CurrentStateType, a.FoeMate.CurrentStateType, a.Mate.CurrentStateType == CrewState.Freeze);
        }, Captain),
        Row<APPoisonThrow>("1 1 0", a =>
        {
            // One buff for each foe and none for the captain's mate, though the call doesn't say
            // whom to spare.
            Land(a, Ready<APPoisonThrow>(a, "ap:10,fx:fx_sulphur,buff_id:crew_coughing,radius:3"));
            return Show(Buffs(a.Foe), Buffs(a.FoeMate), Buffs(a.Mate));
        }, Captain),
        Row<APCannonballPowerThrow>("KnockBack True True", a =>
        {
            var place = a.Foe.GraphNode.CurrentNode;
            // Aimed at the mate, so the foe is hurt and knocked back only through the radius of 2.
            Land(a, Ready<APCannonballPowerThrow>(a,
                "ap:10,fx:fx_cannonball,knock_back_distance:2,stun_time:2,radius:2,damage_mult:1.5,apply_to_ally:false"), a.FoeMate);
            return Show(a.Foe.CurrentStateType, a.Foe.CurrentHp < a.Foe.TotalHp, a.FoeMate.CurrentHp < a.FoeMate.TotalHp);
        }, Captain),
        Row<APKnockBackStunShot>("KnockBack 5 Stun", a =>
        {
            a.Start();
            Land(a, Ready<APKnockBackStunShot>(a, "ap:10,fx:fx_pistol,knock_back_distance:2,stun_time:5"));
            // Read at once, while the foe is still flying back. Show passes this text on unchanged
            // below.
            var pushed = Show(a.Foe.CurrentStateType, a.Captain.AbilityPoints);
            // Long enough for the knock-back to end, but shorter than the stun of 5, which must
            // then show.
            a.Pass(2);
            return Show(pushed, a.Foe.CurrentStateType);
        }, Captain),
        Row<APSpearThrow>("0.9 0.8 0 True", a =>
        {
            var spear = Ready<APSpearThrow>(a, "ap:10,fx:fx_boathook,damage_reduction:20%,max_reduction:10%,damage_ally:false");
            // The multipliers are read from the settings without a throw: 0.9 for 0, 0.8 for 1 and
            // nothing left for 7.
            var settings = spear.GetPierceSettings();
            return Show(settings.CalcDamageMult(a.Foe.GraphNode, 0), settings.CalcDamageMult(a.Foe.GraphNode, 1),
                settings.CalcDamageMult(a.Foe.GraphNode, 7), spear.CanBePierced(a.Cover));
        }, Captain),
        Row<APBurst>("1.2", a => Show(Ready<APBurst>(a, "ap:10,fx:fx_sparks,damage_mult:1.2").DamageMult), Captain),

        // ---- triggered by time
        Row<CannonsReload>("1 0.75 1", a =>
        {
            // The cooldown of 2 and duration of 1 fit the moments at which OverTime reads. A
            // quarter less reload time gives 0.75.
            a.Give<CannonsReload>(a.Sailor, "reload:-25%,cooldown:2,duration:1,fx:fx_orders");
            return OverTime(a, () => a.Gun.GetParameter(Parameter.Cooldown)!.Get());
        }),
        Row<SmokeScreen>("1 0.65 1", a =>
        {
            // The ability receives accuracy:-0.252, which is no percentage and is taken off as it
            // stands. The ratio of 0.65 fits a gun that starts with 0.72, as 0.468 / 0.72 = 0.65.
            a.Give<SmokeScreen>(a.Sailor, "accuracy:-25,cooldown:2,duration:1,fx:fx_fog".Replace("-25", "-0.252"));
            return OverTime(a, () => a.FoeGun.GetParameter(Parameter.Accuracy)!.Get());
        }),
        // Half of the ship's usual speed is added, of which the arena has left her 30 %.
        Row<ShipSpeed>("1 2.667 1", a =>
        {
            // In shares of the usual speed, (0.3 + 0.5) / 0.3 = 2.667.
            a.Give<ShipSpeed>(a.Sailor, "speed:50%,cooldown:2,duration:1,fx:fx_wind");
            return OverTime(a, () => a.Ship.MaxSpeed);
        }),
        Row<Overload>("1 0.5 1", a =>
        {
            // Only the lowest speed of the foe's ship is read, so 0.5 comes from min_speed_mult
            // and weight_mult is not checked.
            a.Give<Overload>(a.Sailor, "weight_mult:0.8,min_speed_mult:0.5,cooldown:2,duration:1,both_ships:false,fx:fx_chains");
            return OverTime(a, () => a.FoeShip.MinSpeed);
        }),
        Row<ItemsPenetration>("0 1 0", a =>
        {
            a.Give<ItemsPenetration>(a.Sailor, "ability:crew_silver_bullets,cooldown:2,duration:1,fx:fx_sparks");
            a.Start();
            // The mate has no such ability of his own, so the count shows when one is lent to him
            // and taken back.
            int Lent() => a.Mate.GetAbilities(CrewAbilityType.PierceBullets).Count;
            return Show(After(a, 1, Lent), After(a, 1.5, Lent), After(a, 1, Lent));
        }, deck: Shooters),
        Row<FearAndHorror>("False True False", a =>
        {
            // With a fear of 1 and no horror, the result does not depend on luck.
            a.Give<FearAndHorror>(a.Sailor, "fear:1,horror:0,cooldown:2,duration:1,fear_only:true,use_in_boarding:true,fx:fx_ghost");
            a.Start();
            bool Afraid() => a.Foe.currentTask is FearAndHorrorTask;
            return Show(After(a, 1, Afraid), After(a, 1.5, Afraid), After(a, 1, Afraid));
        }),
        Row<SwapUnits>("True False True", a =>
        {
            a.Give<SwapUnits>(a.Sailor, "cooldown:2,use_on_boarding:false", "", "crew");
            a.Start();
            bool Home() => a.Ship.Crew.TrueForAll(sailor => sailor.GraphNode.CurrentNode.OnPlayerShip);
            // Reads at 1 and at 2.2, just before and after the cooldown of 2. The last value is
            // read at that same moment and shows that foes have come over in exchange.
            return Show(After(a, 1, Home), After(a, 1.2, Home), a.FoeShip.Crew.Exists(sailor => sailor.GraphNode.CurrentNode.OnPlayerShip));
        }),
        Row<ReflectProjectiles>("False True False", a =>
        {
            var shield = a.Give<ReflectProjectiles>(a.Sailor,
                "affects_cannonballs:true,affects_bullets:false,cooldown:2,duration:1,chance:1,dispersion_radius:0");
            a.Start();
            // The waits add up, so the shield is read at 1, 2.5 and 3.9, while it is up from about
            // 2 to 3.
            return Show(After(a, 1, () => shield.Active), After(a, 1.5, () => shield.Active), After(a, 1.4, () => shield.Active));
        }),

        // ---- triggered by events
        Row<IceShields>("30 15 30", a =>
        {
            var ice = a.Give<IceShields>(a.Sailor, "duration:1,attacks_for_activation:2,vfx:fx_ice,resist_cannonball:50%");
            a.Start();
            // Asks what a cannonball of 30 would do to the shield, which the ice halves to 15.
            float Lost() => a.Cover.CalcDamage(30, DamageType.Cannonball, null);
            // Healing is dealt as an attack too. Three of them would exceed the two needed for the
            // ice, yet the damage must still be 30 afterwards.
            for (var i = 0; i < 3; i++)
                DamageManager.PerformeAttack(new ItemsFixedDamageAttack
                {
                    damage = -1,
                    damageType = DamageType.Heal,
                    targets = [a.Cover.GraphNode],
                    owner = a.Cover.GraphNode,
                    targetShip = a.Ship,
                    ignoreResist = true,
                });
            var before = Lost();
            // Two real hits from the foe reach attacks_for_activation.
            for (var i = 0; i < 2; i++)
                DamageManager.PerformeAttack(new ItemsFixedDamageAttack
                {
                    damage = 1,
                    damageType = DamageType.Cannonball,
                    targets = [a.Cover.GraphNode],
                    owner = a.Foe.GraphNode,
                    targetShip = a.Ship,
                });
            return Show(before, Lost(), After(a, 1.1, Lost));
        }),
        Row<Iceberg>("False True False", a =>
        {
            var ice = a.Give<Iceberg>(a.Sailor, "duration:1,hp_limit_to_apply:0.5,is_apply_once:true,ship_resist_cannonball:50%");
            a.Start();
            // Leaves 60% of the ship's health, above the limit of 0.5. The next blow leaves 40%
            // and brings the iceberg.
            a.Ship.ApplyDamage(a.Ship.TotalHp * 0.4f, DamageType.Cannonball);
            var before = ice.IsActive;
            a.Ship.ApplyDamage(a.Ship.TotalHp * 0.2f, DamageType.Cannonball);
            return Show(before, ice.IsActive, After(a, 1.1, () => ice.IsActive));
        }),
        Row<BoardingInvulnerability>("10 0 10", a =>
        {
            a.Give<BoardingInvulnerability>(a.Sailor, "duration:1,fx:fx_cheer");
            a.Start();
            float Hurt() => a.Hurt(a.Mate, 10, DamageType.Fire);
            var before = Hurt();
            // Boarding starts the protection, so the same blow of 10 does 10 before, 0 now and 10
            // again once the duration of 1 is over.
            a.Board();
            return Show(before, Hurt(), After(a, 1.1, Hurt));
        }),
        Row<LastChance>("False True 1.6 1 False", a =>
        {
            a.Give<LastChance>(a.Sailor, "damage_mult:1.6,fx:fx_cheer");
            a.Start();
            var before = a.Mate.InstantAimForNextShot;
            a.Board();
            // Damage in the mate's name that is not a shot. It must not use up his bonus, which is
            // read afterwards.
            DamageManager.PerformeAttack(new ItemsFixedDamageAttack
            {
                damage = 1,
                damageType = DamageType.Fire,
                targets = [a.Mate.GraphNode],
                owner = a.Mate.GraphNode,
                targetShip = a.Ship,
            });
            float Mult()
            {
                // Each call sends a new shot through the event without firing it. The first takes
                // the bonus of 1.6 and the second is back at 1.
                var attack = Shot(a, a.Mate);
                BattleEventManager.SendEvent(BattleEvents.BeforeAttackPerformed, attack);
                return attack.damageMultiplier;
            }
            // The order matters: InstantAimForNextShot has to be read before Mult spends the
            // bonus. The sailor who brings the ability gets none himself.
            return Show(before, a.Mate.InstantAimForNextShot, Mult(), Mult(), a.Sailor.InstantAimForNextShot);
        }, deck: "0-1-crew_deckhand-0,0-2-crew_rifleman-0"),
    ];

    [TestCaseSource(nameof(Rows))]
    public void Ability(Func<Arena, string> play, string expected, string? captain, string deck) => Check(play, expected, captain, deck);

    // ---- helpers

    static int Buffs(AbstractEquipment item) => item.buffs.Count(buff => buff is not ParamModDebuff);

    /// <summary>The captain gets 15 points; the ability costs 10.</summary>
    static T Ready<T>(Arena a, string value1) where T : CaptainAPAbility
    {
        // Only prepares: the caller still has to apply the ability, land it or read its settings.
        var ability = a.Give<T>(a.Captain, value1);
        a.Captain.IncreaseAbilityPoints(15);
        return ability;
    }

    /// <summary>
    /// Aims at the foe unless another target is given. It only describes the shot and fires
    /// nothing.
    /// </summary>
    static CrewRangeAttack Shot(Arena a, Crew shooter, Crew? target = null) => new()
    {
        crewNode = shooter.CrewNode,
        owner = shooter.GraphNode,
        targetNode = (target ?? a.Foe).GraphNode,
        graph = a.Graph,
        targetShip = a.FoeShip,
        damageType = DamageType.Bullet,
    };

    static void Land(Arena a, APProjectileAbility ability, Crew? target = null)
    {
        var attack = Shot(a, a.Captain, target);
        var projectile = a.World.Templates.Copy<AbstractProjectile>("effects/bullet", a.World.Root);
        // The projectile is launched because the ability needs one, but its flight is not awaited:
        // the next line reports the hit at once, so no time has to pass.
        projectile.Launch(default, attack.targetNode!, attack, true);
        ability.AfterAttackApplied(projectile, attack);
    }

    static T After<T>(Arena a, double seconds, Func<T> read)
    {
        // Time passes before the value is read, so waits in one Show add up from left to right.
        a.Pass(seconds);
        return read();
    }

    /// <summary>The values relative to the start: before, during and after the effect.</summary>
    static string OverTime(Arena a, Func<float> read)
    {
        a.Start();
        // The starting value must not be zero, since all three readings are divided by it.
        var whole = read();
        // Reads at 1, 2.5 and 3.5 after the start. With a cooldown of 2 and a duration of 1 the
        // effect lasts from about 2 to 3, so only the middle reading falls into it.
        return Show(After(a, 1, read) / whole, After(a, 1.5, read) / whole, After(a, 1, read) / whole);
    }
}

/*
 * Plays short scenes in an Arena and compares what they return, as text, with an expected string.
 * Each entry of Ends holds a scene, which arranges crew, items and abilities, lets time pass or
 * deals damage, and reports the outcome through Show. Of_abilities hands the entry to Check, which
 * builds a fresh arena for it, so scenes share no state. Values are usually read before and after
 * the decisive step, so that the first one proves the effect was there at all.
 */
using static Brinewake.Game.Tests.Abilities.AbilityTable;

namespace Brinewake.Game.Tests.Abilities;

/// <summary>What happens when an ability expires, or when its owner or target is gone.</summary>
public class AbilityEndTests
{
    /// <summary>
    /// Has a shield and a mortar for the scene about the broken shield. Check passes the same deck
    /// to the arena twice.
    /// </summary>
    const string Mortars = "0-1-crew_deckhand-0,0-2-crew_deckhand-0,0-4-utility_plank_shield-1,1-3-weapon_bronze_mortar-1";

    static readonly TestCaseData[] Ends =
    [
        End("a buff taken back after its time changes nothing more", "110 100 100", a =>
        {
            a.Start();
            var buff = Arena.Make<ParamModBuff>(a.Foe, "parameter:health,mod:10%,duration:1");
            a.Foe.ApplyBuff(buff);
            var held = a.Foe.TotalHp;
            // Longer than the duration of 1, so the buff has run out by itself and health is back
            // from 110 to 100.
            a.Pass(1.1);
            var over = a.Foe.TotalHp;
            // Ends the buff a second time. If that took the 10% off again, the third number would
            // fall below 100.
            buff.ForceFinish();
            return Show(held, over, a.Foe.TotalHp);
        }),
        End("who leaves two kinds of spikes walks as before", "0.7 1", a =>
        {
            const string Spikes =
                "zone:E-1|W-1|N-1|S-1,ignore_dodge:true,damage_allies:false,debuff_allies:false,enemy_damage:0,allies_damage:0,buffs:";
            // Both spikes cover the same zone but give different buffs, so leaving has to take
            // back both.
            a.Give<SpikesBaseAbility>(a.Barrel, Spikes + "utility_tread");
            a.Give<SpikesBaseAbility>(a.Barrel, Spikes + "utility_aura_speed");
            a.Start();
            // Read before the foe touches the spikes, because Stand returns speed as a share of
            // it.
            var (whole, home) = (a.Foe.GetParameterValue(Parameter.Speed, false), a.Foe.GraphNode.CurrentNode);
            float Stand(GraphNode node)
            {
                a.Graph.TeleportCrewToNode(a.Foe.CrewNode, node);
                return a.Foe.GetParameterValue(Parameter.Speed, false) / whole;
            }
            // Arguments are evaluated from left to right: first he stands beside the barrel,
            // slowed to 0.7, then he is back home at 1.
            return Show(Stand(a.Graph.nodes.First(node => node.Free && !node.isSink
                && node.ChebyshevDistance(a.Barrel.GraphNode.CurrentNode) <= BattleGraph.Step)), Stand(home));
        }),
        End("a wreck does not freeze", "DestroyedState", a =>
        {
            // Far more than the gun can bear, so it is a wreck before Freeze is called.
            a.Hurt(a.FoeGun, 1_000_000);
            a.FoeGun.Freeze(1);
            return Show(a.FoeGun.CurrentState!.GetType().Name);
        }),
        End("a broken shield draws no shots", "True False", a =>
        {
            a.Give<AttackNull>(a.Cover, "dodge_count:1,hit_count:0");
            // Looked up while the shield is whole and used for both shots, so they aim at the same
            // node.
            var place = ((DirectArmorNode)a.Cover.GraphNode).taskNode.node!;
            bool Blocked()
            {
                // A new attack for each call, so the second answer can't inherit fullyBlocked from
                // the first.
                var attack = new CannonAttack
                {
                    weaponNode = (WeaponNode)a.FoeGun.GraphNode,
                    owner = a.FoeGun.GraphNode,
                    targetNode = place,
                    graph = a.Graph,
                };
                // No gun fires here. The event alone gives the shield its chance to block the
                // attack.
                BattleEventManager.SendEvent(BattleEvents.BeforeWeaponFired, attack);
                return attack.fullyBlocked;
            }
            var whole = Blocked();
            a.Hurt(a.Cover, 1_000_000);
            return Show(whole, Blocked());
        }, Mortars),
        End("whoever bursts on landing bursts once", "45", a =>
        {
            // One step from the sailor, so that the burst on his landing reaches the foe. The
            // expected loss of 45 is that of a single burst.
            var beside = a.Sailor.GraphNode.CurrentNode.coords + new Vector2(0, BattleGraph.Step);
            a.Graph.TeleportCrewToNode(a.Foe.CrewNode, a.Graph.GetNode(beside)!);
            a.Give<BadLanding>(a.Gun, "1", "crew_bone_burst").TryApply(a.Sailor);
            return Show(a.Foe.TotalHp - a.Foe.CurrentHp);
        }),
        End("a captain's throw that misses takes its effect along", "True False", a =>
        {
            var throwing = a.Give<APPoisonThrow>(a.Captain, "ap:10,fx:fx_sulphur,buff_id:crew_coughing,radius:3");
            a.Start();
            throwing.EnableEffect();
            // Taken right after EnableEffect, while the sulphur is the last child of the captain's
            // model. Anything added in between would be picked instead.
            var sulphur = a.Captain.Model!.Object.Children[^1];
            bool Shown() => sulphur.Active;
            var before = Shown();
            // The attack names a ship but no targetNode, so the throw hits nobody.
            a.Captain.model!.CrewEffects!.StartAttackEffect(AttackEffects.AttackType.Shoot, new CrewRangeAttack
            {
                crewNode = a.Captain.CrewNode,
                owner = a.Captain.GraphNode,
                graph = a.Graph,
                targetShip = a.FoeShip,
                projectileAbility = throwing,
            });
            a.Pass(4);
            return Show(before, Shown());
        }, captain: "captain_quill"),
        End("a burst that the captain's shield sends back hits the gun it came from", "True 0", a =>
        {
            a.Give<ReflectProjectiles>(a.Sailor,
                "affects_cannonballs:false,affects_bullets:true,cooldown:0.1,duration:50,chance:1,dispersion_radius:0");
            a.Start();
            // Lets the cooldown of 0.1 run out, so the shield is up before the bullet flies. Its
            // duration of 50 outlasts the scene.
            a.Pass(0.2);
            var burst = new MachinegunAttack
            {
                weaponNode = (WeaponNode)a.FoeGun.GraphNode,
                owner = a.FoeGun.GraphNode,
                weaponShip = a.FoeShip,
                targetShip = a.Ship,
                graph = a.Graph,
                damageType = DamageType.Bullet,
                target = a.Barrel.GraphNode,
            };
            var bullet = a.World.Templates.Copy<AbstractProjectile>("effects/bullet", a.World.Root);
            bullet.Launch(a.FoeGun.Model!.Object.WorldPosition, burst.target!, burst, true);
            // Turns a hit into damage. The expected result is that the gun loses health and the
            // barrel, at which the burst was aimed, loses none.
            bullet.onHit += (_, attack) => DamageManager.PerformeAttack(attack);
            var health = a.FoeGun.CurrentHp;
            a.Pass(2);
            return Show(a.FoeGun.CurrentHp < health, a.Barrel.TotalHp - a.Barrel.CurrentHp);
        }),
        End("a blow does not heal whom his victim's explosion has killed", "0", a =>
        {
            a.Give<VampiricAttack>(a.Sailor, "heal:15%");
            a.Give<BoneExplosion>(a.Foe, "zone:search_limit-1|N-1|S-1|E-1|W-1,damage:1000");
            a.Graph.TeleportCrewToNode(a.Foe.CrewNode, a.Graph.GetNode(a.Sailor.GraphNode.CurrentNode.coords + new Vector2(0, BattleGraph.Step))!);
            // The sailor is named as the attacker, so the 15% healing would be his. The foe's
            // explosion deals him 1000 first, and any healing after that would show as health
            // above 0.
            a.Hurt(a.Foe, 1000, DamageType.Melee, a.Sailor);
            return Show(a.Sailor.CurrentHp);
        }),
        End("who rises behind a broken shield is free for other work", "False True", a =>
        {
            a.Give<Resurection>(a.Sailor, "count:1,death_time:0.1");
            a.Sailor.ResetForBattle(a.Rules, a.Sailor.GraphNode);
            a.Start();
            // Ties the sailor to the shield, which is why he is not free at first.
            a.Sailor.CrewNode.SetLinkedItemNode(a.Cover.GraphNode);
            bool IsFree() => a.Sailor.CrewNode.LinkedItemNode == null;
            var before = IsFree();
            a.Hurt(a.Sailor, 1000, DamageType.Melee);
            // The shield breaks while the sailor is dead. He rises after 0.1, within the 0.3 that
            // pass next, and must not be tied to it any more.
            a.Hurt(a.Cover, 1000);
            a.Pass(0.3);
            return Show(before, IsFree());
        }),
        End("whoever is carried onto deadly spikes blocks nobody's way", "True True", a =>
        {
            a.Give<SpikesBaseAbility>(a.Barrel, "zone:E-1|W-1|N-1|S-1,ignore_dodge:true,damage_allies:false,debuff_allies:false,enemy_damage:1000,"
                + "allies_damage:0,buffs:utility_tread");
            a.Start();
            // A free node within one step of the barrel, where the spikes deal 1000 to whoever
            // arrives.
            var place = a.Graph.nodes.First(node => node.Free && !node.isSink
                && node.ChebyshevDistance(a.Barrel.GraphNode.CurrentNode) <= BattleGraph.Step);
            a.Graph.TeleportCrewToNode(a.Foe.CrewNode, place);
            // The foe has died on the node, and the node must count as free again.
            return Show(a.Foe.IsDestroyed, place.Free);
        }),
        End("who runs to the rail in horror goes elsewhere when somebody stands there", "False True", a =>
        {
            a.Start();
            var horror = new FearAndHorrorTask(new FearAndHorrorTaskTemplate(), a.Foe, true);
            a.Foe.ForcedTaskChange(horror);
            horror.StopFear();
            while (horror.TargetNode.ChebyshevDistance(a.Foe.GraphNode.CurrentNode) <= BattleGraph.Step) a.Pass(0.02);
            a.Graph.TeleportCrewToNode(a.FoeMate.CrewNode, horror.TargetNode);
            // Keeps the mate on the node for longer than the 5 that pass below.
            a.FoeMate.Stun(100);
            var gone = a.Foe.IsDestroyed;
            a.Pass(5);
            return Show(gone, a.Foe.IsDestroyed);
        }),
        End("who jumps overboard in horror from a collapsing deck blocks nobody's way", "True 0", a =>
        {
            a.Start();
            a.Foe.ForcedTaskChange(new FearAndHorrorTask(new FearAndHorrorTaskTemplate(), a.Foe, true));
            // The hole opens beside the foe while he is in horror.
            a.Rules.CreateHugeHole(new CannonAttack
            {
                owner = a.Gun.GraphNode,
                weaponNode = (WeaponNode)a.Gun.GraphNode,
                targetShip = a.FoeShip,
                targetNode = a.Foe.CrewNode.CurrentNode.Neighbours[0],
            }, 50);
            // Compares the crew counted on the nodes with those alive. A dead man still counted on
            // a node would give 1 instead of 0.
            return Show(a.Foe.IsDestroyed, a.Graph.nodes.Sum(node => node.EnemyStandingCrewCount) - a.FoeShip.AliveCrewCount());
        }),
    ];

    /// <summary>
    /// The order of the arguments must match the parameters of Of_abilities. The name only replaces
    /// them in the test's display.
    /// </summary>
    static TestCaseData End(string name, string expected, Func<Arena, string> play, string deck = Arena.Deck, string? captain = null) =>
        new TestCaseData(play, expected, captain, deck).SetArgDisplayNames(name);

    [TestCaseSource(nameof(Ends))]
    public void Of_abilities(Func<Arena, string> play, string expected, string? captain, string deck) => Check(play, expected, captain, deck);
}

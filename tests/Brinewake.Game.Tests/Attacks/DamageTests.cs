/*
 * Checks how damage is reduced, limited and reported, from a single CalcDamage up to shots in a
 * running battle. Each test begins with the two ships that BattleTest has set fighting and changes
 * health or resistance directly. Tests about events subscribe with Heard before they cause
 * anything, because it records only what is sent afterwards.
 */
namespace Brinewake.Game.Tests.Attacks;

public class DamageTests : BattleTest
{
    /// <summary>
    /// With 20 fire damage the share of 0.2 leaves 16, and the fixed 2 + 3 leave 11; the other
    /// order would give 12. Ignoring half halves both kinds: 20 * 0.9 - 2.5 = 15.5. A blow of 5
    /// becomes 4 - 5 and stops at 0.
    /// </summary>
    [TestCase(20, 0, 11), TestCase(5, 0, 0), TestCase(20, 0.5f, 15.5f), TestCase(20, 1, 20)]
    public void A_share_is_resisted_first_and_then_a_fixed_amount(float damage, float ignored, float left)
    {
        var gun = Mine.Weapons[0];
        gun.resist = new(new Dictionary<DamageType, float> { [DamageType.All] = 2, [DamageType.Fire] = 3 },
            new Dictionary<DamageType, float> { [DamageType.Fire] = 0.2f });
        Assert.That(gun.CalcDamage(damage, DamageType.Fire, new(new Dictionary<DamageType, float> { [DamageType.All] = ignored })),
            Is.EqualTo(left).Within(1e-4));
    }

    /// <summary>
    /// Negative damage heals. From half health a blow of 3 counts as 0.5, and healing by 3 counts
    /// as -0.5, since health stays between 0 and the total.
    /// </summary>
    [TestCase(0.5f, 0.25f, 0.25f, 0.25f), TestCase(0.5f, 3, 0.5f, 0), TestCase(0.5f, -0.25f, -0.25f, 0.75f), TestCase(0.5f, -3, -0.5f, 1)]
    public void Only_the_health_that_is_there_is_lost_or_won(float before, float damage, float counted, float after)
    {
        var gun = Mine.Weapons[0];
        gun.SetHealth(before * gun.TotalHp);
        var applied = gun.ApplyDamage(new(damage * gun.TotalHp, DamageType.Fire, null, false, false, false));
        Assert.That((applied / gun.TotalHp, gun.HpRatio, gun.IsDestroyed), Is.EqualTo((counted, after, after == 0)));
    }

    [Test]
    public void An_armoured_hull_can_be_repaired_as_well_as_any()
    {
        Mine.ModifyParameter(Parameter.Resist, new("50%"));
        // The blow is evaluated first, so health is missing when the healing comes. Resistance
        // halves the 20 but must not turn the -10 into -5.
        Assert.That((Mine.ApplyDamage(20, DamageType.Cannonball), Mine.ApplyDamage(-10, DamageType.Heal)), Is.EqualTo((10, -10)));
    }

    /// <summary>A Deckhand of the second level has 107 health and takes 10.7.</summary>
    [Test]
    public void Ten_blows_of_a_tenth_are_enough()
    {
        var sailor = Mine.Crew[0];
        sailor.SetHealth(107);
        Mine.SetHealth(107);
        // As 10.7 has no exact float, ten subtractions from 107 may leave a tiny remainder, which
        // must still count as destroyed.
        for (var blow = 0; blow < 10; blow++)
        {
            sailor.ApplyDamage(new(10.7f, DamageType.Melee));
            Mine.ApplyDamage(10.7f, DamageType.Cannonball);
        }
        Assert.That((sailor.IsDestroyed, Mine.IsDestroyed), Is.EqualTo((true, true)));
    }

    [TestCase(1, 5), TestCase(0.6f, 3), TestCase(2, 30)]
    public void Flames_hurt_as_often_as_they_should(float cooldown, float duration)
    {
        // These decks carry no cannon, which keeps gunfire out of the sum. The flames deal 2 per
        // cooldown: 3 seconds at 0.6 make five ticks and 10 damage.
        Begin("0-1-crew_deckhand-0", "0-1-crew_deckhand-0");
        var sailor = Theirs.Crew[0];
        sailor.ApplyBuff(Arena.Make<DamageTickBuff>(sailor, $"damage:2,damage_type:fire,cooldown:{cooldown},duration:{duration}"));
        Advance(() => sailor.buffs.Count == 0);
        Assert.That(sailor.TotalHp - sailor.CurrentHp, Is.EqualTo(2 * duration / cooldown));
    }

    [Test]
    public void A_tougher_gun_keeps_its_share_of_health_and_can_lose_the_change_again()
    {
        var (gun, double_) = (Mine.Weapons[0], new DataParameter("100%"));
        var whole = gun.TotalHp;
        gun.SetHealth(whole / 2);
        // Adding 100% doubles the total, and current health follows from whole / 2 to whole, so
        // the gun stays half damaged both ways.
        gun.ModifyParameter(Parameter.Health, double_);
        Assert.That((gun.TotalHp, gun.CurrentHp), Is.EqualTo((2 * whole, whole)));
        gun.RemoveParameterModification(Parameter.Health, double_);
        Assert.That((gun.TotalHp, gun.CurrentHp), Is.EqualTo((whole, whole / 2)));
    }

    [Test]
    public void Barrels_that_set_each_other_off_are_reported_lost_once()
    {
        const string barrels = "0-1-utility_powder_barrel-1,1-1-utility_powder_barrel-1,0-2-utility_powder_barrel-1,2-1-crew_deckhand-0";
        Begin(barrels, Gunners);
        // With one point of health each, any explosion that reaches a neighbour destroys it, and
        // the blasts can come back to barrels already lost.
        foreach (var item in Mine.Equipment) item.SetHealth(1);
        Mine.SetHealth(1);
        var (lost, sunk) = (Heard<AbstractEquipment>(BattleEvents.ShipSectionDestroyed), Heard<Ship>(BattleEvents.ShipDestroyed));
        Hit(Mine.Equipment[0], 10);
        // The comparison counts duplicates, so a barrel reported twice fails here; the next line
        // asks the same of all lost equipment.
        Assert.That(lost.OfType<ExplosiveBarrel>(), Is.EquivalentTo(Mine.Equipment.OfType<ExplosiveBarrel>()));
        Assert.That((lost.Distinct().Count(), sunk.Count), Is.EqualTo((lost.Count, 1)));
    }

    [Test]
    public void A_shot_hurts_only_where_and_when_it_lands()
    {
        var (fired, landed) = (Heard<object>(BattleEvents.WeaponFired), Heard<ProjectileHitData>(BattleEvents.ProjectileHit));
        Advance(() => fired.Count > 0);
        var before = (Mine.CurrentHp, Theirs.CurrentHp);
        while (landed.Count == 0)
        {
            Assert.That((Mine.CurrentHp, Theirs.CurrentHp), Is.EqualTo(before));
            Step();
        }
        // The first landing may be a miss, so the test waits for a real hit by either side before
        // it expects lost health.
        Advance(() => landed.Exists(hit => !hit.attack.IsMiss));
        Assert.That(Mine.HpRatio + Theirs.HpRatio, Is.LessThan(2));
    }

    /// <summary>A ball that goes through several can meet a boarder on the gunners' own deck first.</summary>
    [Test]
    public void Who_is_struck_on_the_way_costs_neither_ship_her_hull()
    {
        var (gun, boarder) = ((WeaponNode)Mine.Weapons[0].GraphNode, Theirs.Crew[0].CrewNode);
        // The boarder is moved to a free node of the player's ship, so the shot below names the
        // enemy as targetShip but ends on the gunner's own deck.
        Rules.graph.TeleportCrewToNode(boarder, Rules.graph.nodes.First(node => node is { OnPlayerShip: true, isSink: false, Free: true }));
        var shot = new CannonAttack
        {
            weaponNode = gun,
            owner = gun,
            weaponShip = Mine,
            targetShip = Theirs,
            targetNode = boarder.CurrentNode,
            graph = Rules.graph,
            damageType = DamageType.Cannonball,
        };
        // PerformeAttack runs while the arguments are evaluated, so the hit is already settled
        // when the event goes out.
        BattleEventManager.SendEvent(BattleEvents.ProjectileHit, new ProjectileHitData(shot, DamageManager.PerformeAttack(shot), default));
        Assert.That((boarder.crew.HpRatio < 1, Mine.HpRatio, Theirs.HpRatio, Rules.graph.shipHoleNodes.Count), Is.EqualTo((true, 1f, 1f, 0)));
    }
}

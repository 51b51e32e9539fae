namespace Brinewake.Game.Tests.Shields;

/// <summary>What protects a hull: shields in the line of fire, and a low weight.</summary>
public class ShelterTests
{
    [Test]
    public void A_shield_that_is_hit_takes_its_share_off_the_hull()
    {
        using var arena = new Arena();
        var (sailor, cover) = (HullDamage(arena, arena.FoeShip.Crew[0]), HullDamage(arena, arena.FoeShip.Equipment.OfType<Shield>().First()));
        Assert.That(cover / sailor, Is.EqualTo(1 - arena.Cover.template.hullCover).Within(0.01));
        Assert.That(cover, Is.LessThan(sailor));
    }

    static float HullDamage(Arena arena, AbstractEquipment target)
    {
        var gun = (WeaponNode)arena.Gun.GraphNode;
        return DamageManager.PerformeAttack(new CannonAttack
        {
            weaponNode = gun,
            owner = gun,
            weaponShip = arena.Ship,
            targetShip = arena.FoeShip,
            targetNode = target.GraphNode.CurrentNode,
            graph = arena.Graph,
            damageType = DamageType.Cannonball,
        }).hullDamage;
    }

    /// <summary>The bonus reaches its maximum when a fifth of the ship's capacity is unused.</summary>
    [TestCase(0, 0.2f), TestCase(120, 0.2f), TestCase(158, 0.1f), TestCase(175, 0), TestCase(300, 0)]
    public void Guns_miss_a_light_ship_up_to_a_limit(int load, float dodge)
    {
        using var arena = new Arena();
        var ship = arena.Ship;
        ship.equipmentWeight = load;
        Assert.That(ship.Dodge, Is.EqualTo(dodge).Within(0.01));
    }
}

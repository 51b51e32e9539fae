/*
 * Checks a canopy's field: it stops mortar shots at neighbouring cells until it is worn down, and
 * later comes back. Tests set up both decks with Begin, then fire single attacks through Shoot,
 * which returns the hull damage.
 */
namespace Brinewake.Game.Tests.Shields;

public class CanopyTests : BattleTest
{
    /// <summary>
    /// The canopy at 2 has the first sailor beside it at 1; the second, at 4, is out of its reach.
    /// </summary>
    const string Neighbours = "0-1-crew_deckhand-0,0-2-utility_canopy-1,0-4-crew_deckhand-0";

    [TestCase("weapon_bronze_mortar", 0, true), TestCase("weapon_bronze_mortar", 1, false), TestCase("weapon_iron_cannon", 0, false)]
    public void It_catches_what_falls_on_its_neighbours(string gun, int sailor, bool isCaught)
    {
        Begin($"0-1-crew_deckhand-0,0-1-{gun}-1", Neighbours);
        var hull = Shoot(Theirs.Crew[sailor]);
        Assert.That((hull == 0, Theirs.Crew[sailor].HpRatio == 1), Is.EqualTo((isCaught, isCaught)));
    }

    [Test]
    public void Its_field_vanishes_when_it_has_caught_enough_and_returns_after_some_time()
    {
        Begin("0-1-crew_deckhand-0,0-1-weapon_bronze_mortar-1", Neighbours);
        var canopy = Theirs.Equipment.OfType<ShieldAbove>().First();
        var field = canopy.battleModel!.forceFieldRenderer;
        while (canopy.IsForceFieldActive) Shoot(canopy);
        // The shot after the field has gone reaches the hull, and the field is no longer drawn.
        Assert.That((Shoot(canopy) == 0, field.Colour.A > 0), Is.EqualTo((false, false)));
        Advance(() => canopy.IsForceFieldActive);
        Assert.That((Shoot(canopy) == 0, field.Colour.A > 0), Is.EqualTo((true, true)));
    }

    static float Shoot(AbstractEquipment target) => DamageManager.PerformeAttack(new CannonAttack
    {
        weaponNode = (WeaponNode)Mine.Weapons[0].GraphNode,
        owner = Mine.Weapons[0].GraphNode,
        weaponShip = Mine,
        targetShip = Theirs,
        targetNode = target.GraphNode.CurrentNode,
        graph = Rules.graph,
        damageType = DamageType.Cannonball,
    }).hullDamage;
}

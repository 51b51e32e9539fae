/*
 * Lets guns fight in a small arena of two ships, and checks that each one hits, what it aims at,
 * and what becomes of a harpoon's rope. The gun under test is the only weapon of the first ship,
 * so arena.Gun is that gun. Battles run in short passes with an upper limit, and end early once
 * the awaited thing has happened.
 */
namespace Brinewake.Game.Tests.Weapons;

public class GunTests
{
    static readonly string[] guns = Names();

    /// <summary>
    /// NUnit needs the names before it can run a test, so a world is made just to load the
    /// templates. The ids are copied into an array before that world is disposed.
    /// </summary>
    static string[] Names()
    {
        using var world = new World(1) { Templates = { Content = GameContent.Shared } };
        GameStart.Prepare(world);
        GameDataLoader.Instance.CheckDataIsLoaded();
        return [.. WeaponTemplateList.Iterator.Select(gun => gun.id)];
    }

    /// <summary>Covers everything from the gunner's way to the gun over loading, turning and aiming to the hit.</summary>
    [TestCaseSource(nameof(guns))]
    public void Every_gun_is_served_and_hits(string gun)
    {
        const string crew = "0-1-crew_gunner-0,0-2-crew_gunner-0,1-5-crew_gunner-0,0-3-crew_gunner-0";
        using var arena = new Arena(null, crew + $",0-4-{gun}-1", crew + ",0-4-weapon_iron_cannon-1", "ship_lineship_aurora");
        Assert.That(arena.Ship.Weapons, Has.Count.EqualTo(1));
        // A gun with few volleys may miss with all of them.
        arena.Gun.ModifyParameter(Parameter.Accuracy, new DataParameter("1"));
        var hits = 0;
        // Subscribed before the start so that no shot is missed. The enemy's cannon attacks too,
        // so only hits owned by the tested gun count.
        BattleEventManager.Subscribe(BattleEvents.BeforeAttackPerformed,
            data => hits += data is AbstractAttack { IsMiss: false } attack && attack.owner?.Item == arena.Gun ? 1 : 0);
        arena.Start();
        // Boarding ends the wait, and the test then fails unless the gun has hit before.
        for (var i = 0; i < 100 && hits == 0 && !arena.Rules.boardingStarted; i++) arena.Pass(1);
        Assert.That(hits, Is.Positive);
    }

    /// <summary>Bullets hurt sailors most, and hardly harm guns.</summary>
    [TestCase("weapon_swivel_gun", ExpectedResult = true)]
    [TestCase("weapon_iron_cannon", ExpectedResult = false)]
    public bool Guns_choose_what_they_hurt_most(string gun)
    {
        // Four cannons and four gunners stand against the gun, so neither kind is favoured by its
        // number.
        const string cannons = "0-1-weapon_iron_cannon-1,0-2-weapon_iron_cannon-1,0-3-weapon_iron_cannon-1,0-4-weapon_iron_cannon-1";
        using var arena = new Arena(null, $"0-1-crew_gunner-0,0-1-{gun}-1",
            cannons + ",0-1-crew_gunner-0,0-2-crew_gunner-0,0-3-crew_gunner-0,0-4-crew_gunner-0");
        arena.Start();
        // The choice may vary from call to call, so the majority of 100 decides.
        return Enumerable.Range(0, 100).Count(_ => arena.Gun.SelectAimTargetItems()![0] is CrewNode) > 50;
    }

    [Test]
    public void A_harpoon_that_hit_hangs_on_its_rope()
    {
        const string crew = "0-1-crew_gunner-0,0-2-crew_gunner-0,1-5-crew_gunner-0";
        using var arena = new Arena(null, crew + ",0-4-weapon_harpoon-1", crew, "ship_lineship_aurora");
        arena.Start();
        var model = (BoardingHookBattleModel)arena.Gun.Model!;
        for (var i = 0; i < 60 && model.ropeLine.Points.Count == 0; i++) arena.Pass(1);
        // Two points are the two ends of a taut line; an empty list means that no rope is drawn.
        Assert.That(model.ropeLine.Points, Has.Count.EqualTo(2));
        // Breaks the harpoon on its own ship, with far more damage than needed, because the rope
        // must vanish with its gun.
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            damage = 10_000,
            damageType = DamageType.ItemBreak,
            targets = [arena.Gun.GraphNode],
            targetShip = arena.Ship,
        });
        arena.Pass(0.1);
        Assert.That(model.ropeLine.Points, Is.Empty);
    }
}

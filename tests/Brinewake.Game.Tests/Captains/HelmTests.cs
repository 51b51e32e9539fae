namespace Brinewake.Game.Tests.Captains;

public class HelmTests
{
    [Test]
    public void The_captain_stands_on_deck_once_and_takes_the_wheel_when_his_ship_sinks()
    {
        using var arena = new Arena("captain_quill");
        arena.Start();
        Assert.That(arena.Ship.shipObject!.Captain!.TemplateId, Is.EqualTo("default"));
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = 100_000, damageType = DamageType.Cannonball, targetShip = arena.Ship });
        arena.Pass(1);
        Assert.That(arena.Ship.shipObject.Captain!.TemplateId, Is.EqualTo("quill"));
        Assert.That(arena.World.Root.FindAll<SailorSwimming>().Count(), Is.EqualTo(arena.Ship.Crew.Count - 1));
    }
}

namespace Brinewake.Game.Tests.Captains;

public class HelmTests : BattleTest
{
    const string Boarders = "0-1-crew_deckhand-0,0-2-crew_deckhand-0,1-2-crew_deckhand-0";
    const string CloseIn = "battle_captain_near_distance_command", KeepDistance = "battle_captain_far_distance_command";

    static string? Order => BattleUI.Instance.playerCaptainSpeechBubble.text.Key;

    [Test]
    public void The_captain_orders_what_his_ship_does()
    {
        Begin(Boarders, Gunners);
        Assert.That(Order, Is.EqualTo(CloseIn));
        Begin(Gunners, Boarders);
        Assert.That(Order, Is.EqualTo(KeepDistance));
        Hit(Mine.Weapons[0], 1e6f);
        Step();
        Assert.That(Order, Is.EqualTo(CloseIn), "without a gun, only boarding is left");
    }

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

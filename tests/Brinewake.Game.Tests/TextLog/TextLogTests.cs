/*
 * Checks the lines that BattleLogNew writes for damage in a running battle. The tests start a log
 * in a temporary folder, cause damage by hits or by a hand-made event, and compare the log's text.
 */
namespace Brinewake.Game.Tests.TextLog;

public class TextLogTests : BattleTest
{
    [Test]
    public void Hits_in_a_row_become_one_line()
    {
        Step(10);
        using var folder = new TemporaryFolder();
        var log = new BattleLogNew(World, folder.Path);
        log.StartLog();
        var item = Theirs.Equipment.First(item => item is Weapon);
        var before = item.CurrentHp;
        for (var i = 0; i < 3; i++)
        {
            Hit(item, 4);
            Step();
        }
        // Three hits of 4 are added up to 12. They fall at 0, 0.02 and 0.04 seconds, which gives
        // the time span, and "[3]" counts them.
        Assert.That(log.Text(),
            Does.Match($@"0-0\.04 \[3\] \[Противник {item.TemplateId}\(\d+\)\].*\[HP:{before - 12}/{item.TotalHp}\] получил \[12 урона\]"));
    }

    [Test]
    public void A_gun_that_harms_its_own_deck_is_not_the_opponents()
    {
        Step(10);
        using var folder = new TemporaryFolder();
        var log = new BattleLogNew(World, folder.Path);
        log.StartLog();
        var gun = Theirs.Equipment.First(item => item is Weapon);
        // Target and owner belong to the same ship, so the opponent must be named as the source
        // and the player must not appear.
        var harm = new AttackResult { target = Theirs, owner = gun.GraphNode };
        harm.AddSlotDamage(gun, 4);
        BattleEventManager.SendEvent(BattleEvents.ShipReceivedDamageByType, harm);
        Assert.That(log.Text(), Does.Contain("от [Противник").And.Not.Contain("Игрок"));
    }
}

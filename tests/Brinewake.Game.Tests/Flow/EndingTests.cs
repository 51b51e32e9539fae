/*
 * Checks how a battle is decided, who is named the winner and that it happens only once. Most
 * tests first listen for BattleEnded with Heard, then force an end by damage or surrender, let a
 * few steps pass and compare the list of results with BattleLogic.EndType. The value sent with
 * BattleEnded is true for a victory of the player. Comparing the whole list also catches a second
 * end.
 */
namespace Brinewake.Game.Tests.Flow;

public class EndingTests : BattleTest
{
    [TestCase(false), TestCase(true)]
    public void Who_has_lost_all_sailors_is_beaten(bool victory)
    {
        var ended = Heard<bool>(BattleEvents.BattleEnded);
        // ToArray takes a copy, so the loop does not depend on a crew list that may change as
        // sailors fall.
        foreach (var sailor in (victory ? Theirs : Mine).Crew.ToArray()) Hit(sailor, 10_000);
        Step(2);
        Assert.That((ended, BattleLogic.Instance.EndType), Is.EqualTo((new[] { victory }, EndGameType.SailorsDestroyed)));
    }

    [Test]
    public void The_first_end_counts()
    {
        var ended = Heard<bool>(BattleEvents.BattleEnded);
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = 1e6f, damageType = DamageType.Fire, targetShip = Theirs });
        // The enemy ship is already destroyed, so neither the surrender nor the loss of the crew
        // may add a false to the list or change EndType.
        BattleEventManager.SendEvent(BattleEvents.PlayerSurrender);
        foreach (var sailor in Mine.Crew.ToArray()) Hit(sailor, 10_000);
        Step(3);
        Assert.That((ended, BattleLogic.Instance.EndType), Is.EqualTo((new[] { true }, EndGameType.ShipDestroyed)));
    }

    [Test]
    public void A_ship_can_sink_while_a_unit_is_being_summoned()
    {
        var ended = Heard<bool>(BattleEvents.BattleEnded);
        var bones = (Crew)ItemFactory.CreateItem(Utils.CreateEquipment(CrewTemplateList.Get("crew_bone_boarder")), null);
        bones.SetSlot(Mine.Slots[0]);
        // The summoned unit has only just been equipped when the ship sinks, and no step passes in
        // between.
        Mine.HandleItemEquip(bones);
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = 1e6f, damageType = DamageType.Fire, targetShip = Theirs });
        Step(3);
        Assert.That(ended, Is.EqualTo(new[] { true }));
    }

    [Test]
    public void Nobody_can_repair_a_sunk_ship()
    {
        DamageManager.PerformeAttack(new ShipFixedDamageAttack { damage = 1e6f, damageType = DamageType.Fire, targetShip = Theirs });
        // A heal of -1 would otherwise give health back.
        Theirs.ApplyDamage(-1, DamageType.Heal);
        Assert.That(Theirs.IsDestroyed);
    }

    [Test]
    public void Who_gives_up_before_the_first_shot_has_lost()
    {
        End();
        using var arena = new Arena();
        var (started, ended) = (Heard<object?>(BattleEvents.BattleStarted), Heard<bool>(BattleEvents.BattleEnded));
        BattleEventManager.SendEvent(BattleEvents.PlayerSurrender);
        arena.Pass(10);
        // The battle ends in defeat without ever having started, and the log must still know both
        // ships.
        Assert.That((started.Count, ended), Is.EqualTo((0, new[] { false })));
        Assert.That(BattleLog.Instance.GetStatistics().shipLogs, Has.Count.EqualTo(2));
    }

    /// <summary>
    /// The lower of the two values wins, and the player's comes first.
    /// </summary>
    [TestCase(0.2f, 0.8f, true), TestCase(0.8f, 0.2f, false)]
    public void Without_any_sailor_left_the_more_battered_ship_wins(float mine, float theirs, bool victory) =>
        Assert.That(SimpleBattleLogic.PlayerWinsWithoutCrews(mine, theirs), Is.EqualTo(victory));

    [Test]
    public void The_next_battle_of_a_row_begins_afresh_in_the_same_scene()
    {
        // Damage, boarding and a defeat leave traces in three places, and Reinit must clear each
        // of them.
        Rules.playerShip.SetHealth(5);
        BattleEventManager.SendEvent(BattleEvents.BoardingStarted);
        BattleEventManager.SendEvent(BattleEvents.PlayerSurrender);
        Step(3);
        UserProfile.enabledBooster = BoosterTemplateList.Iterator[0].id;
        BattleLogic.Instance.Reinit();
        // Listening starts after Reinit, so the count at the end covers the second battle alone.
        var started = Heard<object?>(BattleEvents.BattleStarted);
        Advance(() => started.Count > 0);
        var ended = Heard<bool>(BattleEvents.BattleEnded);
        Assert.That((Rules.boardingStarted, Mine.HpRatio, BattleLogic.Instance.IsBattleEnded), Is.EqualTo((false, 1f, false)));
        Assert.That(UserProfile.enabledBooster, Is.Empty, "the booster of a skirmish serves in no other battle");
        Advance(() => ended.Count > 0, 300);
        // Counted only after the battle has ended, so a second start at any time during it would
        // show.
        Assert.That(started, Has.Count.EqualTo(1));
    }
}

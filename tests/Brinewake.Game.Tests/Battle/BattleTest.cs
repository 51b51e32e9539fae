/*
 * Runs a real battle in a simulated world for the tests derived from it. Begin replaces any
 * running battle, and Advance and Step then move time forward in fixed steps. Mine, Theirs and
 * Rules read BattleLogic.Instance, so references taken before another Begin belong to the old
 * battle.
 */
using Brinewake.Battle.Simulation;
using Brinewake.Game.Tests.Data;

namespace Brinewake.Game.Tests.Battle;

/// <summary>Two Little Gulls that have just begun to fight, each with the deck that a test writes for her.</summary>
public abstract class BattleTest
{
    protected const string Gunners = "0-1-crew_deckhand-0,0-1-weapon_iron_cannon-1";

    BattleRunner? battle;

    protected World World => battle!.World;
    protected static Ship Mine => BattleLogic.Instance.MyShip;
    protected static Ship Theirs => BattleLogic.Instance.EnemyShip;
    protected static SimpleBattleLogic Rules => BattleLogic.Instance.Rules!;

    [SetUp]
    public void Begin() => Begin(Gunners, Gunners);

    protected void Begin(string mine, string theirs)
    {
        End();
        battle = new BattleRunner(() => Meet(mine, theirs), seed: 1);
        var started = false;
        // The battle's own event is subscribed to only once the global one has come; Advance then
        // steps until it is heard.
        GlobalEventManager.Subscribe(GlobalEvents.BattleStarted, () => BattleEventManager.Subscribe(BattleEvents.BattleStarted, _ => started = true));
        Advance(() => started);
    }

    static void Meet(string mine, string theirs)
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        // The two decks are read after the game's own data, on which their ship and items depend.
        Tables.Read<EquipmentTemplateList>(Row("mine", mine), Row("theirs", theirs));
        BuildProfiles.Meet("mine", "theirs");
    }

    static string Row(string id, string deck) => $$"""{"id":"{{id}}","ship":"ship_sloop_gull","upgrades":"","equipment_map":"{{deck}}"}""";

    [TearDown]
    public void End()
    {
        // Begin calls this before any battle exists, and a test may begin twice.
        if (battle == null) return;
        // Errors are collected before the world is disposed of and asserted last, so a failure
        // leaves no battle behind.
        var errors = World.Log.Errors.Select(error => error.ToString()).ToArray();
        battle.Dispose();
        battle = null;
        Assert.That(errors, Is.Empty);
    }

    protected void Step(int steps = 1)
    {
        for (var i = 0; i < steps; i++) World.Frame(World.StepSeconds);
    }

    protected void Advance(Func<bool> until, int seconds = 60)
    {
        for (var i = 0; i < seconds / World.StepSeconds; i++)
        {
            // Asking before each step means that a condition already met costs no time.
            if (until()) return;
            Step();
        }
        Assert.Fail($"Not reached within {seconds} seconds");
    }

    protected static List<T> Heard<T>(BattleEvents subject)
    {
        var heard = new List<T>();
        BattleEventManager.Subscribe(subject, data => heard.Add((T)data!));
        return heard;
    }

    protected static void Hit(AbstractEquipment item, float damage) => DamageManager.PerformeAttack(new ItemsFixedDamageAttack
    {
        damage = damage,
        ignoreResist = true,
        damageType = DamageType.ItemBreak,
        targets = [item.GraphNode],
        targetShip = item.BaseSlot!.ship,
    });
}

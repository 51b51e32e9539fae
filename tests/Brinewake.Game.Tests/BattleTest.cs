/*
 * Base for tests that need a running battle. NUnit calls Begin before each test with the Gunners
 * deck on both ships; a test may call the other Begin for different decks, which ends the first
 * arena. Step and Advance move time, and Mine, Theirs and Rules read the current battle from
 * BattleLogic.
 */
namespace Brinewake.Game.Tests;

/// <summary>Two ships at the start of a battle, with the decks given by the test.</summary>
public abstract class BattleTest
{
    /// <summary>
    /// Entries are column, row, item and layer: a deckhand and a cannon share cell 0-1 in layers 0
    /// and 1.
    /// </summary>
    protected const string Gunners = "0-1-crew_deckhand-0,0-1-weapon_iron_cannon-1";

    Arena? arena;

    protected World World => arena!.World;

    protected static Ship Mine => BattleLogic.Instance.MyShip;
    protected static Ship Theirs => BattleLogic.Instance.EnemyShip;
    protected static SimpleBattleLogic Rules => BattleLogic.Instance.Rules!;

    [SetUp]
    public void Begin() => Begin(Gunners, Gunners);

    protected void Begin(string mine, string theirs)
    {
        // The battle is reached through one global instance, so the former arena goes before a new
        // one starts.
        End();
        arena = new(null, mine, theirs);
        arena.Start();
    }

    [TearDown]
    public void End()
    {
        arena?.Dispose();
        arena = null;
    }

    protected void Step(int steps = 1) => arena!.Pass(steps * World.StepSeconds);

    protected void Advance(Func<bool> until, int seconds = 60)
    {
        // Translates seconds into steps and tests before stepping, so a condition that already
        // holds moves no time.
        for (var left = seconds / World.StepSeconds; !until(); left--)
        {
            Assert.That(left, Is.Positive, $"Not reached within {seconds} seconds");
            Step();
        }
    }

    /// <summary>
    /// The list is returned empty and grows as events arrive, so call this before the action. Data
    /// of another type fails at the cast.
    /// </summary>
    protected static List<T> Heard<T>(BattleEvents subject)
    {
        var heard = new List<T>();
        BattleEventManager.Subscribe(subject, data => heard.Add((T)data!));
        return heard;
    }

    /// <summary>
    /// Damages one item past its resistance. The item must be placed, since its slot names the
    /// ship.
    /// </summary>
    public static void Hit(AbstractEquipment item, float damage) => DamageManager.PerformeAttack(new ItemsFixedDamageAttack
    {
        damage = damage,
        ignoreResist = true,
        damageType = DamageType.ItemBreak,
        targets = [item.GraphNode],
        targetShip = item.BaseSlot!.ship,
    });
}

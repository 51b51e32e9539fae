/*
 * Measures 60 single battle steps after a battle has run for a second and demands that more than
 * 50 allocate no managed memory, which leaves up to 9 for steps with a decision.
 */
namespace Brinewake.Game.Tests.Crews;

public class IdleStepTests
{
    /// <summary>In most steps of a battle nobody makes a new decision.</summary>
    [TestCase(Arena.Deck)]
    [TestCase("0-1-crew_rifleman-0,0-2-crew_surgeon-0,0-4-utility_plank_shield-1,1-1-utility_water_keg-1,1-3-weapon_twin_cannon-1,2-2-crew_carpenter-0")]
    public void A_step_that_changes_nothing_allocates_nothing(string deck)
    {
        using var arena = new Arena(null, deck, deck);
        arena.Start();
        arena.Pass(1);
        var quiet = 0;
        for (var i = 0; i < 60; i++)
        {
            // This counter covers the current thread alone, so work on other threads does not
            // disturb it.
            var before = GC.GetAllocatedBytesForCurrentThread();
            arena.Rules.HandleBattle(World.StepSeconds);
            if (GC.GetAllocatedBytesForCurrentThread() - before == 0) quiet++;
        }
        Assert.That(quiet, Is.GreaterThan(50));
    }
}

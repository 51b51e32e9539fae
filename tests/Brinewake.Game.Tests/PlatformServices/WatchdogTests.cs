/*
 * Makes the game hang on purpose and then looks every 10 milliseconds, for up to 5 seconds, for
 * the single report.
 */
namespace Brinewake.Game.Tests.PlatformServices;

public class WatchdogTests : GameTest
{
    [Test]
    public void A_game_that_hangs_is_written_down_while_it_does()
    {
        var written = new List<string>();
        var watchdog = new Watchdog(World, written.Add);
        watchdog.SetDurationAndCheckInterval(1, 1);
        new AnrSupervisor(watchdog).CheatGenerateAnr();
        Assert.That(() => written, Has.Count.EqualTo(1).After(5000, 10));
        watchdog.Stop();
    }
}

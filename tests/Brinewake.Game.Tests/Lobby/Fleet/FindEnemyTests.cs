/*
 * Checks the rising price of asking for another opponent and its reset when the screen is entered
 * again. Search opens the screen and waits until the opponent's ship is shown.
 */
namespace Brinewake.Game.Tests.Lobby.Fleet;

public class FindEnemyTests : FleetScreensTest
{
    const int AllWritten = 99;

    protected override int FirstWins => AllWritten;

    /// <summary>
    /// The record must match FirstWins, so that both sides count the predefined opponents as
    /// beaten.
    /// </summary>
    [SetUp] public void BeatAllWrittenOpponents() => Record.skirmishPredefinedEnemiesCompleted = AllWritten;

    [Test]
    public void Each_further_opponent_costs_more_until_the_player_comes_anew()
    {
        Search();
        Assert.That(Profile.hardCash, Is.EqualTo(500), "the first one is free");
        var step = GameParameters.skirmishEnemyResetHardPrice;
        for (var times = 1; times <= 2; times++)
        {
            var before = Profile.hardCash;
            Click("refreshButton");
            Until(() => World.Root.Find<FindEnemyScreen>()!.ShipOnScreen);
            // The first refresh costs one step and the second two, each measured from the cash
            // just before the click.
            Assert.That(before - Profile.hardCash, Is.EqualTo(times * step));
        }
        Settle();
        Assert.That(Record.hardCash, Is.EqualTo(Profile.hardCash));
        // Opponents that were replaced must be out of use, leaving one ship.
        Assert.That(World.Root.FindAll<ShipObject>().Count(ship => ship.Object.InUse), Is.EqualTo(1));

        Lobby.SelectScreen(LobbyScreen.Home);
        Until(() => Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home });
        var again = Profile.hardCash;
        Search();
        Click("refreshButton");
        Assert.That(again - Profile.hardCash, Is.EqualTo(step));
    }

    void Search()
    {
        var screen = Open<FindEnemyScreen>(() => Lobby.OpenFindEnemy(), LobbyScreen.FindEnemy);
        Until(() => screen.ShipOnScreen);
    }
}

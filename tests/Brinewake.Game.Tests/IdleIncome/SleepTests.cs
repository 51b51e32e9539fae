namespace Brinewake.Game.Tests.IdleIncome;

/// <summary>The computer goes to sleep while the game is running.</summary>
public class SleepTests
{
    sealed class Sleeper(TimeProvider awake) : TimeProvider
    {
        public TimeSpan Slept;
        public override DateTimeOffset GetUtcNow() => awake.GetUtcNow() + Slept;
    }

    [Test]
    public void Who_sleeps_in_a_battle_still_brings_home_what_he_has_won()
    {
        using var game = new PlayedGame();
        game.Start(seed: 1);
        game.ComeHome();
        var (coins, clock) = (UserProfile.Instance.softCash, new Sleeper(Utils.DeviceClock));
        Utils.DeviceClock = clock;
        game.Press("battleButton");
        game.Press("fightButton");
        game.Press("fightButtonContainer");
        game.Until(() => game.Scene.StartsWith("BattleScene"), "the battle");
        clock.Slept = TimeSpan.FromHours(3);
        game.Until(() => game.CanPress("progressHintText"), "the end of the battle");
        game.LeaveBattle();
        Assert.That(UserProfile.Instance.softCash, Is.GreaterThan(coins).And.EqualTo(game.Stored.profile.softCash));
    }
}

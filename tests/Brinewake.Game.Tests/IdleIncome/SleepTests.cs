/*
 * Plays whole games through PlayedGame and lets hours go by at an awkward moment, once after a
 * crash and once in the middle of a battle. What was earned before must survive both, either as
 * income on return or as coins from the battle.
 */
namespace Brinewake.Game.Tests.IdleIncome;

/// <summary>The computer goes to sleep, or breaks down, while the game is running.</summary>
public class SleepTests
{
    /// <summary>
    /// Puts the wall clock forward by Slept. Only GetUtcNow is overridden, so timestamps and timers
    /// keep the standard behaviour of TimeProvider and do not notice the jump.
    /// </summary>
    sealed class Sleeper(TimeProvider awake) : TimeProvider
    {
        public TimeSpan Slept;
        public override DateTimeOffset GetUtcNow() => awake.GetUtcNow() + Slept;
    }

    [Test]
    public void A_night_after_a_power_cut_counts_like_any_other()
    {
        using var game = new PlayedGame();
        game.Start(seed: 1);
        game.ComeHome();
        Device.Current.IsForDevelopers = true;
        ServerConnection.UseCheat(Cheats.SkirmishSkip, _ => { });
        // The crash must not come before the answer to the cheat, so the connection has to be idle
        // first.
        game.Until(() => !ServerConnection.IsBusy, "the career");
        game.Stop(crashes: true);
        game.Pass(TimeSpan.FromHours(8));
        game.Start(seed: 2);
        // The condition also acts: it presses the exit button whenever it can, as another window
        // may stand before the income. The lobby is asked for only once it exists.
        game.Until(() =>
        {
            // The reward of the first league.
            if (game.CanPress("exitButton")) game.Press("exitButton");
            return LobbyUI.DoesInstanceExist() && LobbyUI.Instance.DialogController.CurrentDialogName == Dialog.AFKIncome;
        }, "the income");
    }

    [Test]
    public void Who_sleeps_in_a_battle_still_brings_home_what_he_has_won()
    {
        using var game = new PlayedGame();
        game.Start(seed: 1);
        game.ComeHome();
        var (coins, clock) = (UserProfile.Instance.softCash, new Sleeper(Utils.DeviceClock));
        // The new clock wraps the one in use, so time goes on as before until Slept is set.
        Utils.DeviceClock = clock;
        game.StartBattle();
        game.Until(() => game.Scene.StartsWith("BattleScene"), "the battle");
        clock.Slept = TimeSpan.FromHours(3);
        game.Until(() => game.CanPress("progressHintText"), "the end of the battle");
        game.LeaveBattle();
        // The win must be both shown and stored, so the two sums are compared with each other as
        // well.
        Assert.That(UserProfile.Instance.softCash, Is.GreaterThan(coins).And.EqualTo(game.Stored.profile.softCash));
    }
}

/*
 * Checks the two places where a battle waits for the player: the result screen and the question
 * whether a raid goes on. Both report through a callback, which must stay silent until a button
 * method is called, however many steps pass.
 */
using Brinewake.Game.Tests.Battle;

namespace Brinewake.Game.Tests.Presentation;

public class ResultTests : BattleTest
{
    /// <summary>
    /// EndGameType.Null stands among the cases because the screen must also open without a real
    /// kind of ending.
    /// </summary>
    [TestCase(true, EndGameType.Boarding), TestCase(false, EndGameType.ShipDestroyed), TestCase(true, EndGameType.Null)]
    public void The_result_shows_the_reward_and_waits_for_the_player(bool victory, EndGameType end)
    {
        var left = false;
        var screen = BattleUI.Instance.resultScreen;
        var view = victory ? RewardsWindow.AdditionalViewType.BattleWin : RewardsWindow.AdditionalViewType.BattleLost;
        screen.Show(new(new Reward { softCash = 450, hardCash = 5 }, view, end, null), victory, () => left = true);
        Step(100);
        Assert.That(screen.tiles.Children.ToArray().Select(tile => tile.Get<RewardTile>()!.level.Value), Is.EqualTo(new[] { "+450", "+5" }));
        // The defeat mark belongs to the loser: with a victory it is on the enemy's panel only.
        Assert.That((screen.panel.battleWinHeader.InUse, screen.panel.playerInfo.defeatMark!.Active, screen.panel.enemyInfo.defeatMark!.Active), Is.EqualTo((victory, !victory, victory)));
        Assert.That(left, Is.False);
        screen.OnContinue();
        // A second press must do no harm after the first has already left.
        screen.OnContinue();
        Assert.That(left);
    }

    [TestCase(true), TestCase(false)]
    public void The_player_decides_whether_a_raid_goes_on(bool wanted)
    {
        // Null means no answer yet, which a plain bool could not tell from a refusal.
        bool? answer = null;
        BattleUI.Instance.AskToContinueRaid(goesOn => answer = goesOn);
        Step(60);
        Assert.That(answer, Is.Null);
        if (wanted) BattleUI.Instance.question.OnContextButtonPressed();
        else BattleUI.Instance.question.OnCrossButtonPressed();
        Assert.That(answer, Is.EqualTo(wanted));
    }
}

/*
 * Asks the player during a battle whether the raid goes on and answers by the confirming button,
 * the cross or the back key.
 */
namespace Brinewake.Game.Tests.Raids;

public class RaidQuestionTests : BattleTest
{
    [TestCase(true), TestCase(false), TestCase(false, true)]
    public void The_player_decides_whether_a_raid_goes_on(bool wanted, bool byKey = false)
    {
        bool? answer = null;
        BattleUI.Instance.AskToContinueRaid(goesOn => answer = goesOn);
        // The question must wait for the player and not answer itself as time passes.
        Step(60);
        Assert.That(answer, Is.Null);
        // The back key has to count as a no, just like the cross.
        if (wanted) BattleUI.Instance.question.OnContextButtonPressed();
        else if (byKey) GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
        else BattleUI.Instance.question.OnCrossButtonPressed();
        Assert.Multiple(() =>
        {
            Assert.That(answer, Is.EqualTo(wanted));
            Assert.That(BattleUI.Instance.question.IsOpened, Is.False, "it would lie over the next battle");
        });
    }
}

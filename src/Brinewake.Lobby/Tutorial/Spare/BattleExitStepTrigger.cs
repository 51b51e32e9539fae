/*
 * Forces the exit from a battle that is in use when its step ends, and lets clicks close the step.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class BattleExitStepTrigger : BaseTutorialStepTrigger
{
    public override bool BlockingStepClosingByClick => false;

    protected override void HandleStepEnd()
    {
        if (BattleLogic.DoesInstanceExist() && BattleLogic.Instance.Object.InUse) BattleLogic.Instance.ForceExitBattle();
    }
}

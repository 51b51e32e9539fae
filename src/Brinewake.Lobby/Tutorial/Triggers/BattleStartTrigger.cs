namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>The battle that has been held begins when the player has read the message.</summary>
public sealed class BattleStartTrigger : BaseTutorialStepTrigger
{
    public override bool BlockingStepClosingByClick => false;

    protected override void HandleStepEnd()
    {
        if (BattleLogic.DoesInstanceExist() && BattleLogic.Instance.Object.InUse) BattleLogic.Instance.ForceStartBattle();
    }
}

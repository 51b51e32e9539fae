namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Starts the delayed battle when the player has closed the message.</summary>
public sealed class BattleStartTrigger : BaseTutorialStepTrigger
{
    public override bool BlockingStepClosingByClick => false;

    protected override void HandleStepEnd()
    {
        if (BattleLogic.DoesInstanceExist() && BattleLogic.Instance.Object.InUse) BattleLogic.Instance.ForceStartBattle();
    }
}

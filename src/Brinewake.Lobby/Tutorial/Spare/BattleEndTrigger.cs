namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Continues with one of two steps, depending on the result of the battle.</summary>
public sealed class BattleEndTrigger : BaseTutorialStepTrigger
{
    public int winStep = -1, loseStep = -1;

    public override void OnStart() => Hear(BattleEvents.BattleEnded, OnBattleEnded);

    void OnBattleEnded(object? isVictory)
    {
        if (TutorialController.Instance.CurrentStep is not { } step)
        {
            World.Log.Error("Сработал тригер туториала, но нет активного шага.");
            return;
        }
        step.nextStepIndex = isVictory is true ? winStep : loseStep;
        Fire();
    }
}

/*
 * Delays the battle's exit already in Init, so a battle must exist by then, and fires at the
 * start.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class DelayBattleExitStepTrigger : BaseTutorialStepTrigger
{
    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        BattleLogic.Instance.IsExitDelayed = true;
    }

    public override void OnStart() => Fire();
}

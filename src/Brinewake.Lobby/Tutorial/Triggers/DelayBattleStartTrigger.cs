namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Holds the battle when it is about to begin.</summary>
public sealed class DelayBattleStartTrigger : BaseTutorialStepTrigger
{
    public override void OnStart() => Hear(BattleEvents.BeforeBattleStart, OnBeforeBattle);

    void OnBeforeBattle(object? _)
    {
        BattleLogic.Instance.IsStartDelayed = true;
        Fire();
    }
}

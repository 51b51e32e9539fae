/*
 * Listens from OnStart on, and holds the battle from inside its BeforeBattleStart event.
 */
namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Stops the battle just before it begins.</summary>
public sealed class DelayBattleStartTrigger : BaseTutorialStepTrigger
{
    public override void OnStart() => Hear(BattleEvents.BeforeBattleStart, OnBeforeBattle);

    void OnBeforeBattle(object? _)
    {
        // Set before Fire, so whatever follows the step's end finds the battle already delayed.
        BattleLogic.Instance.IsStartDelayed = true;
        Fire();
    }
}

/*
 * Ends the step when the battle's end data arrives, whatever it contains.
 */
namespace Brinewake.Lobby.Tutorial.Triggers;

public sealed class BattleResultTrigger : BaseTutorialStepTrigger
{
    public override void OnStart() => Hear(BattleEvents.BattleEndDataReceived, _ => Fire());
}

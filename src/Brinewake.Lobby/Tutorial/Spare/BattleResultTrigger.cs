/*
 * Fires when the battle's end data arrives, whatever the result.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class BattleResultTrigger : BaseTutorialStepTrigger
{
    public override void OnStart() => Hear(BattleEvents.BattleEndDataReceived, _ => Fire());
}

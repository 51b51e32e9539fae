/*
 * Passes while a battle exists and has not ended.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class BattleNotEndedRunCondition : Component, IRunCondition
{
    public bool Check() => BattleLogic.DoesInstanceExist() && !BattleLogic.Instance.IsBattleEnded;
}

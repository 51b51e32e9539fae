/*
 * Holds while a battle exists and has not ended; without a battle it is false.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

public sealed class BattleNotEndedRunCondition : Component, IRunCondition
{
    public bool Check() => BattleLogic.DoesInstanceExist() && !BattleLogic.Instance.IsBattleEnded;
}

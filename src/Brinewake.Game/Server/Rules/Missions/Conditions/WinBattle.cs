/*
 * Holds when a battle event reports a win, whatever the battle type.
 */
namespace Brinewake.Server.Rules.Missions.Conditions;

public class WinBattle : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Battle;
    public override bool IsMet(BattleEvent happened) => happened.isWin;
}

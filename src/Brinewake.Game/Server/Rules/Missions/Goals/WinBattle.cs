/*
 * Holds for battle events that report a win, whatever their type.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public class WinBattle : BattleGoal
{
    public override bool IsMet(BattleEvent happened) => happened.isWin;
}

/*
 * Holds for each battle event that does not report a win.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class LoseBattle : BattleGoal
{
    public override bool IsMet(BattleEvent happened) => !happened.isWin;
}

/*
 * Counts battles of any kind that were not won.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class LoseBattle : BattleGoal
{
    public override bool IsMet(BattleEvent happened) => !happened.isWin;
}

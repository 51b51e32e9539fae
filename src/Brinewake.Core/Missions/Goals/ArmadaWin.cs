/*
 * Counts battle events that carry a positive armada sequence result.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class ArmadaWin : BattleGoal
{
    public override bool IsMet(BattleEvent happened) => happened.armadaSequenceResult;
}

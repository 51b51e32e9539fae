/*
 * Counts all battles, won or lost, whatever their type.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class ParticipateInBattle : BattleGoal
{
    public override bool IsMet(BattleEvent happened) => true;
}

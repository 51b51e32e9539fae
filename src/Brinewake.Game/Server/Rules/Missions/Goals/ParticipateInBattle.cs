/*
 * Holds for each battle event, whatever its result or type.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class ParticipateInBattle : BattleGoal
{
    public override bool IsMet(BattleEvent happened) => true;
}

/*
 * Binds its subclasses to battle events; each decides which battles count.
 */
namespace Brinewake.Core.Missions.Goals;

public abstract class BattleGoal : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Battle;
}

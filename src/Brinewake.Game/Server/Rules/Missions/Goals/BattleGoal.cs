/*
 * Subscribes derived goals to battle events and leaves IsMet to them.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public abstract class BattleGoal : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Battle;
}

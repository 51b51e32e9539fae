/*
 * Tells the tasks how many battle pass points were earned.
 */
namespace Brinewake.Core.Server.Events;

public sealed class BattlePassEvent : ServerEvent
{
    public int Count;
    public override ServerEventType Type => ServerEventType.BattlePass;
}

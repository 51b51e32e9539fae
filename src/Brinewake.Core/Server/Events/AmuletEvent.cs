/*
 * Tells the tasks which amulet was used, by its id.
 */
namespace Brinewake.Core.Server.Events;

public sealed class AmuletEvent : ServerEvent
{
    public string AmuletId = "";
    public override ServerEventType Type => ServerEventType.Amulet;
}

/*
 * Counts amulet events, whichever amulet was used.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class UseAmulet : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Amulet;
    public override bool IsMet(AmuletEvent happened) => true;
}

/*
 * Counts booster events, whichever booster was used.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class UseBooster : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Booster;
    public override bool IsMet(BoosterEvent happened) => true;
}

namespace Brinewake.Core.Missions.Conditions;

/// <summary>Counts only battles with one type of ship. Ships that the player does not own have no type.</summary>
public abstract class AbstractShipCondition() : ArgumentCondition<string>(text => text)
{
    protected bool IsWanted(ServerProfileData? owner, ShipLog? log) =>
        log != null && ShipTemplateList.TryGetValue(owner?.GetShip(log.id)?.templateId, out var ship) && ship.type == Wanted;
}

namespace Brinewake.Core.Missions.Conditions;

/// <summary>Only battles with one type of ship. A ship that has gone since, or was never the player's, is of no type.</summary>
public abstract class AbstractShipCondition() : ArgumentCondition<string>(text => text)
{
    protected bool IsWanted(ServerProfileData? owner, ShipLog? log) =>
        log != null && ShipTemplateList.TryGetValue(owner?.GetShip(log.id)?.templateId, out var ship) && ship.type == Wanted;
}

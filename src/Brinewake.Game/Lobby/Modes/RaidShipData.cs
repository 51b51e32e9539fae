namespace Brinewake.Lobby.Modes;

/// <summary>A ship in a raid: the player's, a hired one or an enemy.</summary>
public sealed class RaidShipData
{
    public string shipTemplateId = "";
    public float healthRatio = 1;
    /// <summary>The ship's id, or that of the build it was made from.</summary>
    public string uniqueId = "";
    public string captainTemplateId = "";
    public List<RaidShipEquipmentData> equipment = [];
    public List<ShipDamageInfo> damage = [];
    public List<RaidShipGearData> gear = [];
    public string ShipId = "";

    public ServerRaidShipData ToServerData() => new()
    {
        shipTemplateId = shipTemplateId,
        healthRatio = healthRatio,
        uniqueId = uniqueId,
        captainTemplateId = captainTemplateId,
        equipment = equipment.ConvertAll(item => item.ToServerData()),
        damage = damage.ConvertAll(hole => hole.ToServerData()),
        gear = gear.ConvertAll(piece => piece.ToServerData()),
    };
}

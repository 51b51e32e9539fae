using Newtonsoft.Json;

namespace Brinewake.Core.Gear;

/// <summary>Puts gear on a ship. A piece worn by another ship is taken from it.</summary>
public sealed class ShipGearSetRequest(string shipId, IReadOnlyDictionary<string, string> gear) : ProfileRequest("ShipGearSetRequest")
{
    [JsonProperty("ship_id")] public string shipId = shipId;
    /// <summary>Gear ids by the type's text name; an empty id clears the slot.</summary>
    [JsonProperty] public Dictionary<string, string> gear = new(gear);

    [JsonConstructor] ShipGearSetRequest() : this("", new Dictionary<string, string>()) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (profile.GetShip(shipId) is not { } ship) return Refuse("User don't has ship with id: " + shipId);
        var level = profile.GetShipUpgradeData(ship.templateId!);
        foreach (var (type, gearId) in gear)
            if (gearId != "" && Utils.ParseEnum<GearType>(type) is var slot && level?.GetGearSlotState((int)slot) != true)
                return Refuse($"Attempting to set gear in locked slot: {(int)slot}");
        foreach (var (type, gearId) in gear)
        {
            if (gearId != "" && Array.Find(profile.ships, other => other.gear.GetValueOrDefault(type) == gearId) is { } former)
                former.EquipGear(type, "");
            ship.EquipGear(type, gearId);
        }
        return new BaseResponse();
    }
}

/*
 * Stores a ship as JSON and turns it into ShipData. Gear is keyed by text name here and by
 * GearType there, so ToClientData parses each key.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

public sealed class ServerShipData
{
    [JsonProperty("@euid")] public string? id;
    [JsonProperty("@template_id")] public string? templateId;
    [JsonProperty("repair_time")] public long repairTime;
    [JsonProperty("captain")] public string? captain;
    /// <summary>Ids of the fitted gear, by the text name of its type; empty for an empty slot.</summary>
    [JsonProperty("gear")] public Dictionary<string, string> gear = Utils.GetEnumNames<GearType>().ToDictionary(type => type, _ => "");

    public void EquipGear(string type, string gearId)
    {
        // The dictionary starts with the name of each gear type, so an unknown type is logged and
        // not stored.
        if (gear.ContainsKey(type)) gear[type] = gearId;
        else World.Current.Log.Error($"Ship with id: {id} doesn't have gear slot with type: {type}");
    }

    /// <summary>
    /// The constructor called here only sets the two ids and does not itself look up the template
    /// or build the deck.
    /// </summary>
    public ShipData ToClientData() => new(templateId ?? "", id ?? "")
    {
        repairTime = repairTime,
        captain = captain ?? "",
        gear = gear.ToDictionary(slot => Utils.ParseEnum<GearType>(slot.Key), slot => slot.Value),
    };
}

/*
 * Stores a raid ship as JSON in the player's raid data and in the raid requests. After reading,
 * OnRead settles the ship's id, so that GetPlayerShip can find it. The condition rules mirror
 * those of RaidShipData and the two must agree, or client and server would differ on which ships
 * are lost.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Raids;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerRaidShipData
{
    [JsonProperty("ship_template_id")] public string? shipTemplateId;
    /// <summary>
    /// Is 0 when the key is missing, which counts as destroyed.
    /// </summary>
    [JsonProperty("health_ratio")] public float healthRatio;
    [JsonProperty("unique_id")] public string? uniqueId;
    [JsonProperty("captain_template_id")] public string? captainTemplateId;
    [JsonProperty("equipment")] public List<ServerRaidShipEquipmentData> equipment = [];
    [JsonProperty("damage")] public List<ServerShipDamageInfo> damage = [];
    [JsonProperty("gear")] public List<ServerRaidShipGearData> gear = [];
    /// <summary>
    /// Collects keys that match no member, for OnRead to search.
    /// </summary>
    [JsonExtensionData] IDictionary<string, JToken> otherKeys = new Dictionary<string, JToken>();

    /// <summary>Older documents stored the id of a hired ship under another key.</summary>
    [OnDeserialized]
    void OnRead(StreamingContext context)
    {
        // The old key wins over unique_id if both are present.
        if (otherKeys.TryGetValue("mercenary_id", out var mercenary)) uniqueId = (string?)mercenary;
        // Covers a missing id as well as a null under the old key.
        if (string.IsNullOrEmpty(uniqueId)) uniqueId = Guid.NewGuid().ToString();
    }

    public void MarkAsDestroyed()
    {
        healthRatio = 0;
        foreach (var item in equipment) item.healthRatio = 0;
    }

    public bool IsDestroyed() => healthRatio == 0 || !equipment.Exists(item => item.IsCrew && item.healthRatio > 0);

    /// <summary>Restores everything. If two sailors share a cell, only the first is kept.</summary>
    public void Repair()
    {
        healthRatio = 1;
        var places = new HashSet<(int, int)>();
        // Add returns false for a cell already taken, so later sailors there are removed; items
        // that are not crew never reach the set.
        equipment.RemoveAll(item => item.IsCrew && !places.Add((item.slotX, item.slotY)));
        foreach (var item in equipment) item.healthRatio = 1;
        damage.Clear();
    }

    /// <summary>
    /// Turns missing texts into empty ones, as the client's fields are not nullable.
    /// </summary>
    public RaidShipData ToClientData() => new()
    {
        shipTemplateId = shipTemplateId ?? "",
        healthRatio = healthRatio,
        uniqueId = uniqueId ?? "",
        captainTemplateId = captainTemplateId ?? "",
        equipment = equipment.ConvertAll(item => item.ToClientData()),
        damage = damage.ConvertAll(hole => hole.ToClientData()),
        gear = gear.ConvertAll(piece => piece.ToClientData()),
    };
}

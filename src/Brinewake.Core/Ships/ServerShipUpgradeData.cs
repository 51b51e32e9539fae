/*
 * Stores a ship's upgrade level and unlocked gear slots as JSON. The slots share one integer,
 * which GearSlots reads, changes and counts by index.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

public sealed class ServerShipUpgradeData
{
    [JsonProperty("ship_id")] public string? id;
    [JsonProperty("level")] public int level;
    [JsonProperty("unlocked_slots")] public int gearSlots;

    public ServerShipUpgradeData() { }
    /// <summary>
    /// A new entry starts at level 1; the empty constructor leaves the level at 0.
    /// </summary>
    public ServerShipUpgradeData(string shipId) => (id, level) = (shipId, 1);

    public void SetGearSlotValue(int index, bool value) => gearSlots = GearSlots.Set(gearSlots, index, value);
    public bool GetGearSlotState(int index) => GearSlots.Has(gearSlots, index);
    public int GetUnlockedGearSlotsCount() => GearSlots.Count(gearSlots);

    public ShipUpgradeData ToClientData() => new(id ?? "", level, gearSlots);
}

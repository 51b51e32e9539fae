/*
 * Stores a deck cell as JSON: its row, column and required upgrade.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

public sealed class ServerSlotData
{
    [JsonProperty("row")] public int row;
    [JsonProperty("column")] public int column;
    [JsonProperty("required_upgrade")] public int requiredUpgrade;
}

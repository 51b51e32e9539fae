/*
 * Returns the profile's ship upgrade records after a level is bought.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

public sealed class UpgradeShipParametersResponse : BaseResponse
{
    [JsonProperty("ship_upgrades")] public ServerShipUpgradeData[]? shipUpgrades;
}

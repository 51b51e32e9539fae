/*
 * Carries ship upgrades as ship_upgrades in JSON; the array may be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Ships;

public sealed class UpgradeShipParametersResponse : BaseResponse
{
    [JsonProperty("ship_upgrades")] public ServerShipUpgradeData[]? shipUpgrades;
}

/*
 * Hands the ship's template id and the upgrade number to the profile, which carries out the
 * purchase, and answers with a plain response.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

/// <summary>Buys a hull upgrade, which unlocks more of the deck.</summary>
public sealed class UpgradeShipRequest(string templateId, int upgrade) : ProfileRequest("UpgradeShipRequest")
{
    [JsonProperty("template_id")] public string templateId = templateId;
    /// <summary>
    /// Counted from 1, as ShipTemplate.GetUpgradeCost requires.
    /// </summary>
    [JsonProperty] public int upgrade = upgrade;

    [JsonConstructor] UpgradeShipRequest() : this("", 0) { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        container.profile.BuyShipUpgrade(templateId, upgrade);
        return new BaseResponse();
    }
}

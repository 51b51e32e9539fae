/*
 * Takes soft currency and fragments from the player and moves a ship template up by one level.
 * Execute makes its checks before it charges anything, so a refusal leaves both balances and the
 * level as they were.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

/// <summary>Raises the level of all ships of one template.</summary>
public sealed class UpgradeShipParametersRequest(string templateId) : ProfileRequest("UpgradeShipParametersRequest")
{
    [JsonProperty("@template_id")] public string templateId = templateId;

    [JsonConstructor] UpgradeShipParametersRequest() : this("") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, template) = (container.profile, ShipTemplateList.Get(templateId));
        // A player without a record is at level 1, which is also the maximum for a ship without
        // level rows.
        var level = profile.GetShipUpgradeData(templateId)?.level ?? 1;
        if (template.FullyUpgraded(level)) return Refuse("Maximum ship upgrade level reached with id " + templateId);
        // Going from level 3 to 4 reads the prices in row 4. This has to follow the maximum check,
        // because a level without a row throws.
        var (soft, fragments) = (template.UpgradeSoftPrice(level + 1), template.UpgradeFragmentPrice(level + 1));
        if (profile.softCash < soft) return Refuse("Not enough soft to upgrade ship with id " + templateId);
        if (!profile.itemFragmentsData.Enough(templateId, fragments)) return Refuse("Not enough fragments to upgrade ship with id " + templateId);
        profile.ChargeSoftCash(soft);
        profile.itemFragmentsData.Spend(templateId, fragments);
        profile.DemandShipUpgradeData(templateId).level++;
        ServerEventsManager.SendItemsEvent(ItemsEvent.ActionType.UpgradeShipLevel, template);
        return new UpgradeShipParametersResponse { shipUpgrades = profile.shipUpgradeData };
    }
}

/*
 * Raises a hired captain by one level. Execute refuses at the maximum level or when something is
 * lacking, and only then charges, stores the level, reports the event and answers with the
 * profile's captains. An unhired captain is an exception rather than a refusal.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Captains;

public sealed class UpgradeCaptainRequest(string templateId) : ProfileRequest("UpgradeCaptainRequest")
{
    [JsonProperty("@template_id")] public string templateId = templateId;

    [JsonConstructor] UpgradeCaptainRequest() : this("") { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, template) = (container.profile, CaptainTemplateList.Get(templateId));
        var captain = profile.GetCaptain(templateId) ?? throw new InvalidOperationException($"Captain {templateId} is not hired");
        // Must come before the prices are read, because there is no row above the highest level.
        if (template.FullyUpgraded(captain.upgradeLevel)) return Refuse("Maximum captain upgrade level reached with id " + templateId);
        // The price is that of the level being reached: going from 3 to 4 reads the row of level
        // 4.
        var next = captain.upgradeLevel + 1;
        var price = new CaptainPrice(template.UpgradeMedalPrice(next), template.UpgradeSoftPrice(next), template.UpgradeFragmentPrice(next));
        if (price.WhatIsMissing(profile, templateId) is { } missing) return Refuse($"Not enough {missing} to upgrade captain with id {templateId}");
        price.Charge(profile, templateId);
        captain.upgradeLevel = next;
        ServerEventsManager.SendItemsEvent(ItemsEvent.ActionType.UpgradeCaptain, template);
        return new UpgradeCaptainResponse { captains = profile.captains };
    }
}

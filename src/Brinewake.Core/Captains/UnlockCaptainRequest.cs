/*
 * Hires a captain at level 1 for medals and soft cash. Execute refuses one who is already hired or
 * too dear before it changes anything, then charges, adds him and answers with the profile's
 * captains.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Captains;

public sealed class UnlockCaptainRequest(string templateId) : ProfileRequest("UnlockCaptainRequest")
{
    [JsonProperty("@template_id")] public string templateId = templateId;

    /// <summary>
    /// Lets the JSON reader create an empty request and then fill its field.
    /// </summary>
    [JsonConstructor] UnlockCaptainRequest() : this("") { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, captain) = (container.profile, CaptainTemplateList.Get(templateId));
        if (profile.IsCaptainUnlocked(templateId)) return Refuse($"Captain with id - {templateId} already unlocked");
        // The fragment price is passed as zero, whatever the row of level 1 holds.
        var price = new CaptainPrice(captain.UnlockMedalPrice(), captain.UnlockSoftPrice(), 0);
        if (price.WhatIsMissing(profile, templateId) is { } missing) return Refuse($"Not enough {missing} to unlock captain with id {templateId}");
        price.Charge(profile, templateId);
        profile.AddCaptain(templateId, 1);
        return new UnlockCaptainResponse { captains = profile.captains };
    }
}

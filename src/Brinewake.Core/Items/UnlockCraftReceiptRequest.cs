/*
 * Sells a recipe for soft currency. The price comes from the item's or ship's own template, and
 * the recipe reaches the profile as a reward, which is also returned to the client.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

/// <summary>Buys the recipe of an item or ship.</summary>
public sealed class UnlockCraftReceiptRequest(string templateId) : ProfileRequest("UnlockCraftReceiptRequest")
{
    [JsonProperty("@template_id")] public string templateId = templateId;

    [JsonConstructor] UnlockCraftReceiptRequest() : this("") { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, template) = (container.profile, Utils.GetTemplateById(templateId));
        // A template of another type throws before anything is charged.
        var price = template switch
        {
            AbstractEquipmentTemplate item => item.costSoft,
            ShipTemplate ship => ship.costPurchaseSoft,
            _ => throw new InvalidOperationException($"Nobody builds {templateId}"),
        };
        if (profile.softCash < price) return Refuse("Not enough soft!");
        profile.ChargeSoftCash(price);
        // The same reward object goes to the profile and into the response, so both describe one
        // recipe.
        var reward = new ServerReward { craftDataTemplates = [ServerSimulator.CreateUnlockTemplateData(templateId)] };
        profile.AddReward(reward);
        return new BaseRewardResponse { reward = reward };
    }
}

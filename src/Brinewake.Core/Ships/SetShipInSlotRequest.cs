/*
 * Checks the slot and the money, charges the player, creates the ship and places it. The answer
 * carries the ship, its equipment, the adaptive offer and a recipe if one was added. The refusals
 * come before the first charge, so a refused request costs nothing.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

/// <summary>Buys a ship, for an empty slot or in place of another ship.</summary>
public sealed class SetShipInSlotRequest(string templateId, int slotIndex) : ProfileRequest("SetNewShipRequest")
{
    /// <summary>
    /// Lies just below the first array index, so one range check in Execute can accept it too.
    /// </summary>
    public const int EmptySlot = -1;

    [JsonProperty] public string templateId = templateId;
    [JsonProperty] public int slotIndex = slotIndex;
    [JsonProperty] public PurchasePriceType priceType;

    [JsonConstructor] SetShipInSlotRequest() : this("", EmptySlot) { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, template) = (container.profile, ShipTemplateList.Get(templateId));
        // With a shipyard of length 3, the values -1 to 2 pass.
        if (slotIndex < EmptySlot || slotIndex >= profile.shipyard.Length) return Refuse("Ship slot not found");
        if (slotIndex == EmptySlot && profile.emptyShipSlots == 0) return Refuse("There is no empty slots for ship");
        // Some types must first be unlocked with gems; further ships of the type cost gold.
        var mustBeUnlocked = profile.ShipCanBeUnlocked(template);
        // Only one price applies: the unlock price in hard cash or the purchase price in soft
        // cash.
        if (mustBeUnlocked ? profile.hardCash < template.costUnlockHard : profile.softCash < template.costPurchaseSoft)
            return Refuse(mustBeUnlocked ? "Not enoung hard" : "Not enoung soft");
        if (mustBeUnlocked) profile.ChargeHardCash(template.costUnlockHard);
        else profile.ChargeSoftCash(template.costPurchaseSoft);

        // A profile without offer data gets it here and keeps it.
        var offer = profile.productsInfo.adaptiveShipOfferData ??= new ServerShipAdaptiveOfferData(profile);
        var answer = new SetShipInSlotResponse { ship = ServerSimulator.CreateShip(template), adaptiveOfferData = offer };
        Place(answer.ship, profile);
        // Read after Place, which is what puts the new ship into the profile.
        answer.shipEquipment = profile.equipmentMap[answer.ship.id!];
        answer.reward = AddRecipe(profile);
        // Uses the flag read before the charge, so the price taken and the unlock agree.
        if (mustBeUnlocked) profile.UnlockShip(templateId);
        // Read after Place, which lowers the count when an empty slot is filled.
        answer.emptySlots = profile.emptyShipSlots;
        if (offer.IsExpired) offer.Update(templateId);
        return answer;
    }

    void Place(ServerShipData ship, ServerProfileData profile)
    {
        if (slotIndex == EmptySlot)
        {
            // Replacing a ship skips this, since no empty slot is used up.
            profile.emptyShipSlots--;
            profile.SetShipInEmptySlot(ship);
            return;
        }
        // The former ship is removed before the new one takes its index; an index without a ship
        // needs no removal.
        if (profile.GetShip(slotIndex) is { } former) profile.RemoveShip(former.id!);
        profile.SetShipInSlot(ship, slotIndex);
    }

    ServerReward? AddRecipe(ServerProfileData profile)
    {
        // A recipe the profile already has is not given again, and the null reward is then left
        // out of the JSON.
        if (profile.GetCraftTemplate(templateId) != null) return null;
        var reward = new ServerReward { craftDataTemplates = [ServerSimulator.CreateUnlockTemplateData(templateId)] };
        profile.AddReward(reward);
        return reward;
    }
}

/*
 * Passes changes to the fleet on to the rules service and copies its answers into the client's
 * profile. Methods that use Tell send and forget, so their callers change the client's side
 * themselves; those that use Ask run their callback after the answer has been applied. The rules
 * service may hold ships that the client has not received yet, so slot numbers and slot orders
 * differ between the two and are translated through StoredPlaces. Gains from unlocking and fusing
 * enter the profile through TakeReward.
 */
namespace Brinewake.Core.Server;

/// <summary>
/// Ships, decks, captains, gear and amulets. The screens have already deducted the price from the client's profile; the rules service deducts it from
/// its own.
/// </summary>
public sealed partial class ServerConnection
{
    /// <summary>They include ships that the client gets later: those just bought, and those of rewards that are still being shown.</summary>
    static string?[] StoredPlaces => Document?.profile.shipyard ?? [];

    /// <summary>
    /// Changes nothing in the client's profile; LeaveTrialShip, for instance, calls SetActiveShip
    /// first.
    /// </summary>
    public static void SetCurrentShip(string shipId) => Tell(new ChangeCurrentShipsRequest(shipId));

    public static void BuyShipyardSlot(Action? callback) => Ask(new BuyShipyardSlotRequest(), (BuyShipyardSlotResponse answer) =>
    {
        // The answer holds the new total, which replaces the old one and is not added to it.
        UserProfile.Instance.emptyShipyardSlots = answer.emptySlots;
        callback?.Invoke();
    });

    /// <param name="slotIndex">-1 for an empty slot; otherwise the ship in that slot is replaced.</param>
    public static void BuyShip(string templateId, int slotIndex, Action? callback) =>
        Ask(new SetShipInSlotRequest(templateId, StoredSlot(slotIndex)), (SetShipInSlotResponse answer) =>
        {
            var profile = UserProfile.Instance;
            // Looked up before anything changes, since the slot will name the new ship afterwards.
            // The variable also keeps the old ship's template for the report below.
            var former = slotIndex == SetShipInSlotRequest.EmptySlot ? null : profile.GetShip(slotIndex);
            if (former != null) profile.RemoveShip(former);
            var ship = Board(answer.ship!, answer.shipEquipment!, profile);
            // With ships a and b, buying into the empty slot gives a, b, new; buying into slot 1
            // gives a, new, so the other ships keep their places.
            if (slotIndex == SetShipInSlotRequest.EmptySlot) profile.shipyard = [.. profile.shipyard, ship.id];
            else profile.shipyard[slotIndex] = ship.id;
            profile.emptyShipyardSlots = answer.emptySlots;
            if (answer.reward != null) UserProfile.AddReward(ServerDataConverter.ConvertReward(answer.reward), false);
            // An answer without an offer clears the former one.
            profile.shipAdaptiveOfferData = answer.adaptiveOfferData?.ToClientData();
            // Taken after the purchase has been applied, so the report shows the player's state
            // with the new ship.
            var report = PlayerReport(templateId);
            if (former != null) report["ship_replaced"] = former.templateId;
            AnalyticsUtils.SendEvent("ship_purchase", report);
            if (UserProfile.ShipCanBeUnlocked(ship.template)) UserProfile.UnlockShip(templateId);
            callback?.Invoke();
        });

    /// <summary>
    /// Translates a place in the client's shipyard into the one in the stored shipyard. If the
    /// client has a, c and the store has a, b, c, then slot 1 holds c and becomes 2. The mark for
    /// an empty slot is passed on unchanged.
    /// </summary>
    static int StoredSlot(int slotIndex) =>
        slotIndex == SetShipInSlotRequest.EmptySlot ? slotIndex : Array.IndexOf(StoredPlaces, UserProfile.Instance.shipyard[slotIndex]);

    /// <summary>Adds the new ship and makes her the active one.</summary>
    static ShipData Board(ServerShipData stored, List<ShipSlotInfo> deck, ProfileData profile)
    {
        // The ship gets her items before she joins the profile, and joins it before she becomes
        // active, so that the active id names a complete ship that the profile contains.
        var ship = ServerDataConverter.ConvertShip(stored);
        ServerDataConverter.PopulateClientShipWithItems(ship, deck, profile);
        profile.ships.Add(ship);
        profile.SetActiveShip(ship.id);
        return ship;
    }

    /// <summary>
    /// Reads the profile at the moment of the call, so call it after the answer has been applied.
    /// The result is a new dictionary, to which the caller may add entries.
    /// </summary>
    static Dictionary<string, object> PlayerReport(string id)
    {
        var profile = UserProfile.Instance;
        return new()
        {
            ["id"] = id,
            ["level"] = profile.level,
            ["skirmish_rating"] = profile.skirmishRating,
            ["soft_balance"] = profile.softCash,
            ["hard_balance"] = profile.hardCash,
            ["cohort_day"] = UserProfile.GetCohortDay(),
            ["active_day"] = profile.daysInGame,
        };
    }

    /// <summary>The ship is repaired before the answer, so that the player cannot pay a second time elsewhere.</summary>
    public static void InstantRepairShip(string shipId, bool free, Action? callback, int price = 0)
    {
        // The ship must be in the client's profile. A repair time of 0 means that there is nothing
        // left to wait for.
        UserProfile.Instance.GetShip(shipId)!.repairTime = 0;
        Ask(new InstantShipRepairRequest(shipId, free, price), (BaseResponse _) => callback?.Invoke());
    }

    /// <summary>Ships that the client does not have yet come last.</summary>
    public static void SwapSlotsRequest(IEnumerable<string?> shipyard, Action? callback) =>
        Ask(new SwapSlotsRequest([.. shipyard, .. StoredPlaces.Except(shipyard)]), (SwapSlotsResponse answer) =>
        {
            var player = UserProfile.Instance;
            // Takes out the ships that the request added. If the client orders b, a and the store
            // also has c, then b, a, c is sent; of that answer, b, a remains. Empty places are
            // kept, since they are part of the order.
            player.shipyard = [.. answer.shipyard.Where(id => string.IsNullOrEmpty(id) || player.GetShip(id) != null)];
            callback?.Invoke();
        });

    /// <summary>
    /// The answer brings nothing into the profile here, so the caller has to show the upgrade
    /// itself.
    /// </summary>
    public static void UpgradeShip(string templateId, int upgrade, Action? callback) =>
        Ask(new UpgradeShipRequest(templateId, upgrade), (BaseResponse _) => callback?.Invoke());

    public static void UpgradeShipParameters(string templateId, Action? callback) =>
        Ask(new UpgradeShipParametersRequest(templateId), (UpgradeShipParametersResponse answer) =>
        {
            // The whole set of upgrades is replaced, not just the one for this template.
            UserProfile.Instance.shipParameterUpgrades = ServerDataConverter.ConvertShipUpgrades(answer.shipUpgrades);
            callback?.Invoke();
        });

    // ---- items

    public static void EquipNewItems(string shipId, List<ShipSlotInfo> slots) => Tell(new NewEquipRequest(shipId, slots));

    public static void UnlockEquipment(string itemId, Action? callback) => Ask(new UnlockCraftReceiptRequest(itemId), (BaseRewardResponse answer) =>
    {
        TakeReward(answer, Reward.Source.Craft);
        AnalyticsUtils.SendEvent("equipment_unlock", new Dictionary<string, object> { ["id"] = itemId });
        callback?.Invoke();
    });

    /// <summary>
    /// Adds the reward to the profile at once, unlike GiveBattleRewardToUser, so callers must not
    /// add it again. The answer must contain a reward.
    /// </summary>
    static Reward TakeReward(BaseRewardResponse answer, Reward.Source source)
    {
        var reward = ServerDataConverter.ConvertReward(answer.reward!);
        reward.source = source;
        UserProfile.AddReward(reward, false);
        return reward;
    }

    /// <summary>
    /// Short form for the first ability.
    /// </summary>
    public static void UpgradeItem(string templateId, int level, Action? callback) => UpgradeItem(templateId, level, true, callback);
    public static void UpgradeItem(string templateId, int level, bool firstAbility, Action? callback) =>
        Ask(new ItemUpgradeRequest(templateId, level, firstAbility), (ItemUpgradeResponse _) => callback?.Invoke());
    public static void RerollItemUpgrade(string templateId, int level, bool firstAbility, Action? callback) =>
        Ask(new ItemAbilityRerollRequest(templateId, level, firstAbility), (BaseResponse _) => callback?.Invoke());

    /// <param name="callback">Whether the attempt succeeded.</param>
    public static void UpgradeItemParameter(string itemId, Parameter upgradeParameter, Action<bool>? callback) =>
        Ask(new UpgradeItemParameterRequest(itemId, Utils.WriteEnum(upgradeParameter)), (UpgradeItemParameterResponse answer) =>
        {
            // The stats are replaced only if the answer names an item.
            if (!string.IsNullOrEmpty(answer.upgradedItem))
                UserProfile.Instance.GetItemUpgradeInfo(answer.upgradedItem).stats =
                    ServerDataConverter.ConvertEquipmentStatsUpgrade(answer.upgradedParameters);
            // A failed attempt is still a normal answer: the absence of parameters is what tells
            // the caller that it did not succeed.
            callback?.Invoke(answer.upgradedParameters != null);
        });

    // ---- captains

    /// <summary>The captain replaced here goes to the other ship. If he is too heavy for her, she gets the default captain.</summary>
    public static void SetCaptain(string shipId, string captainId)
    {
        // Must be read before the request is sent, because afterwards the captain may already
        // belong to the new ship.
        var former = Document?.profile.GetShipByCaptain(captainId)?.id;
        Tell(new SetCaptainRequest(shipId, captainId));
        // The client's profile must already show the exchange. If captain x moves from ship b to
        // ship a, and b now has the default captain there, a second request takes away the captain
        // whom the first one gave to b. The order of the two requests therefore matters.
        if (former != shipId && UserProfile.Instance.GetShip(former)?.captain == GameParameters.defaultCaptain)
            Tell(new SetCaptainRequest(former!, ""));
    }

    public static void UnlockCaptain(string captainId, Action? callback) => Ask(new UnlockCaptainRequest(captainId), (UnlockCaptainResponse answer) =>
    {
        // The whole list is replaced before the report and the callback, so both see the captain
        // as unlocked.
        UserProfile.Instance.captains = ServerDataConverter.ConvertCaptainsArray(answer.captains);
        AnalyticsUtils.SendEvent("captain_unlock", PlayerReport(captainId));
        callback?.Invoke();
    });

    public static void UpgradeCaptain(string captainId, Action? callback) =>
        Ask(new UpgradeCaptainRequest(captainId), (UpgradeCaptainResponse answer) =>
        {
            UserProfile.Instance.captains = ServerDataConverter.ConvertCaptainsArray(answer.captains);
            callback?.Invoke();
        });

    // ---- gear and amulets

    public static void UnlockShipGearSlot(string shipTemplateId, int slotIndex) => Tell(new ShipGearUnlockSlotRequest(shipTemplateId, slotIndex));
    /// <summary>
    /// Sends the gear as given; the client's own ship is not changed here.
    /// </summary>
    public static void SetShipGearInSlot(string shipId, IReadOnlyDictionary<string, string> gear) => Tell(new ShipGearSetRequest(shipId, gear));

    /// <summary>
    /// The fused piece is added to the profile before the callback gets it. The callback receives
    /// the first piece of gear in the reward, or null if there is none.
    /// </summary>
    public static void FuseGearRequests(IEnumerable<string> gear, Action<ShipGearData?>? callback) =>
        Ask(new ShipGearFuseRequest(gear), (BaseRewardResponse answer) =>
            callback?.Invoke(TakeReward(answer, Reward.Source.Fuse).shipGear.FirstOrDefault()));

    /// <summary>
    /// The profile is not touched here, so the callback is the place to show the new amulet.
    /// </summary>
    public static void BuyAmulet(string id, Action? callback) => Ask(new BuyAmuletRequest(id), (BaseResponse _) => callback?.Invoke());
    public static void ApplyAmulet(string shipId, string amuletId, AmuletStorageType storageType, Action? callback) =>
        Ask(new ApplyAmuletRequest(amuletId, shipId, Utils.WriteEnum(storageType)), (BaseResponse _) => callback?.Invoke());
}

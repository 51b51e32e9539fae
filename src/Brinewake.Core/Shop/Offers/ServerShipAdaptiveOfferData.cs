/*
 * Keeps the state of a ship offer that moves between a few types, each linked to a shop product by
 * the id "adaptive_ship_" plus the type. Update picks the next type from the current one and
 * isBought, then Renew draws the gear, sets the end time and adds the ship to shownForShips. A
 * ship in that list gets no further offer, and the constructor fills it in advance with ships that
 * don't qualify. ToClientData makes the copy for the client.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop.Offers;

/// <summary>An offer of a ship with two pieces of gear. The next offer depends on whether the player bought the last one.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerShipAdaptiveOfferData
{
    const string Prefix = "adaptive_ship_";

    /// <summary>
    /// The key is the current type, and the pair holds the next one after a purchase and after no
    /// purchase. From up_1, buying leads to up_2 and leaving leads to standart; down_2 repeats
    /// until something is bought.
    /// </summary>
    [Shared("never changes")]
    static readonly Dictionary<string, (string Bought, string Left)> nextTypes = new()
    {
        ["standart"] = ("up_1", "down_1"),
        ["up_1"] = ("up_2", "standart"),
        ["up_2"] = ("up_1", "up_1"),
        ["down_1"] = ("up_1", "down_2"),
        ["down_2"] = ("standart", "down_2"),
    };

    /// <summary>
    /// A new record counts as an unbought up_1, so its first successful Update moves to standart.
    /// </summary>
    [JsonProperty("type")] public string type = "up_1";
    [JsonProperty("is_bought")] public bool isBought;
    [JsonProperty("end_time")] public long endTime;
    [JsonProperty("ship_id")] public string? shipId;
    [JsonProperty("first_gear_id")] public string? firstGearId;
    [JsonProperty("second_gear_id")] public string? secondGearId;
    [JsonProperty("shown_for_ships")] public string[] shownForShips = [];

    public ServerShipAdaptiveOfferData() { }

    public ServerShipAdaptiveOfferData(ServerProfileData profile)
    {
        shownForShips = [.. ShipTemplateList.Iterator.Where(ship => IsOutOfQuestion(ship, profile)).Select(ship => ship.id)];
        // One less than the current time, so a new record is expired from the start.
        endTime = Utils.GetCurrentTime() - 1;
    }

    public bool IsExpired => endTime < Utils.GetCurrentTime();
    public string OfferId => Prefix + type;

    /// <summary>
    /// A ship is ruled out if the player owns her, if her maximum level is below 2, or if her
    /// upgrade data is already above level 1. Missing upgrade data doesn't rule her out.
    /// </summary>
    static bool IsOutOfQuestion(ShipTemplate ship, ServerProfileData profile) =>
        profile.ships.Any(owned => owned.templateId == ship.id) || ShipUpgradeList.GetMaxLevel(ship.id) < 2
        || profile.GetShipUpgradeData(ship.id)?.level > 1;

    /// <summary>Does nothing if the shop has no product for the next offer.</summary>
    public void Update(string templateId)
    {
        if (shownForShips.Contains(templateId) || ComesTooEarly(templateId)) return;
        if (!nextTypes.TryGetValue(type, out var next)) throw new InvalidOperationException("Неизвестный тип адаптивного офера " + type);
        var following = isBought ? next.Bought : next.Left;
        if (!ShopContentList.Contains(Prefix + following)) return;
        // Must come before Renew, which reads the product and settings through OfferId, and that
        // is built from type.
        type = following;
        Renew(templateId);
    }

    static bool ComesTooEarly(string templateId)
    {
        // Ships are compared by their position in the ship table. An empty minimum id turns this
        // limit off.
        var first = GameParameters.adaptiveOfferMinShipId;
        return !string.IsNullOrEmpty(first) && ShipTemplateList.GetInternalIndex(templateId) < ShipTemplateList.GetInternalIndex(first);
    }

    void Renew(string templateId)
    {
        var rarities = RewardTemplateList.GetByTag(ShopContentList.Get(OfferId).rewardTag)
            .Where(reward => reward.type == RewardItemType.GearRandom).ToList();
        // Exactly two random gear rewards are required, as their order decides which rarity fills
        // the first and the second gear.
        if (rarities.Count != 2) throw new InvalidOperationException("У адаптивного офера должны быть настроены два рандомных обвеса для корабля.");
        (firstGearId, secondGearId) = (RandomGear(rarities[0]), RandomGear(rarities[1]));
        shipId = templateId;
        endTime = Utils.GetCurrentTime() + OffersExtraList.Get(OfferId).stayInShopTime;
        // Clears the purchase of the previous offer, which Update has already used to choose the
        // type.
        isBought = false;
        shownForShips = [.. shownForShips, templateId];
    }

    /// <summary>
    /// A rarity absent from the cache is drawn from an empty list; a null draw gives a null id.
    /// </summary>
    static string? RandomGear(RewardTemplate reward) =>
        Utils.Random(ShipGearList.rarityCache.GetValueOrDefault(Utils.ParseEnum<GearRarity>(reward.value)) ?? [])?.id;

    /// <summary>
    /// Missing ids become empty texts, and the ship list is copied into a new array.
    /// </summary>
    public ShipAdaptiveOfferData ToClientData() => new()
    {
        type = type,
        isBought = isBought,
        endTime = endTime,
        shipTemplateId = shipId ?? "",
        firstGearId = firstGearId ?? "",
        secondGearId = secondGearId ?? "",
        shownForShips = [.. shownForShips],
    };
}

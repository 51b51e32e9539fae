/*
 * Spends a player's coins, hard cash, medals and fragments on one visit, then puts his best
 * captain and deck on the active ship. Go first visits the shop, then tries the kinds of purchase
 * in order of priority until none succeeds. Each attempt checks the price itself and returns
 * whether it bought something; the request goes through Rules, which throws on an error and moves
 * the clock forward. Most prices in coins are compared with Purse, which holds coins back while a
 * ship is within reach.
 */
namespace Brinewake.Benchmarks.Careers;

/// <summary>
/// Buys what a sensible player would: first the next ship, then items for his fighting style, then upgrades, and finally things he has never tried.
/// </summary>
sealed class Shopping(Rules rules)
{
    /// <summary>
    /// HardReserve is the hard cash that must remain after daily gear, hull upgrades and exchanged
    /// abilities; HardSaved is the larger sum that must remain after chests of fittings.
    /// </summary>
    const int FewestBerths = 3, HardReserve = 5, HardSaved = 70;
    const string ChestOfParts = "set_parts", ChestsOfFittings = "gear_boxes";

    /// <summary>
    /// Kept for the whole career and never emptied, so that an ability he once had is not bought
    /// again.
    /// </summary>
    readonly HashSet<string> hadAbilities = [];

    ServerProfileData Me => rules.Me;
    /// <summary>
    /// Counts upgrades of items, ships, captains and hulls together, over all visits.
    /// </summary>
    public int Upgrades { get; private set; }
    /// <summary>Whether he is saving for a ship, however many coins he has.</summary>
    public bool IsSavingForShip => NextShip != null;

    /// <summary>Everything new that his coins can buy now, and the number of items that he can upgrade.</summary>
    public string[] Choices =>
    [
        .. ShipTemplateList.Iterator.Where(ship => ship.IsAvailableForUser(Me.level) && ship.costPurchaseSoft <= Me.softCash
            && !Me.ships.Any(mine => mine.templateId == ship.id)).Select(ship => ship.id),
        .. Taste.Untried(Me).Where(item => item.IsAvailableForUser(Me.level) && item.costSoft <= Me.softCash).Select(item => item.id),
        .. Me.craftDataTemplates.Count(item => CanUpgrade(item.itemId!, Me.softCash)) is > 0 and var count ? [$"{count} upgrades"] : Array.Empty<string>(),
    ];

    /// <summary>
    /// The highest ship that his level allows, skipping those between: with an active ship of level
    /// 5 and others available at 8 and 12, it is the one of level 12. Null if none is above the
    /// active ship.
    /// </summary>
    ShipTemplate? NextShip =>
        ShipTemplateList.Iterator.Where(ship => ship.IsAvailableForUser(Me.level) && ship.levelRequired > rules.Ship.levelRequired)
            .MaxBy(ship => ship.levelRequired);

    /// <summary>As many as he can use: in an armada, ever more ships fight.</summary>
    int Berths => Math.Max(FewestBerths, GameParameters.armadaSlots.Count(level => level <= Me.level));

    /// <summary>The coins that he may spend. When the next ship is within reach, most are saved for her.</summary>
    int Purse => NextShip is { } ship && Me.softCash * 3 > ship.costPurchaseSoft ? Me.softCash / 4 : Me.softCash;

    /// <summary>
    /// Purchases come first, so that the deck laid at the end can already use the new items.
    /// </summary>
    public void Go(Taste taste)
    {
        if (rules.Open.Contains(Functions.Shop)) VisitShop();
        // The chain stops at the first purchase and the loop starts again from the top, so a lower
        // priority gets its turn only when everything before it has failed with the current purse.
        // It ends after a pass in which nothing was bought.
        while (BuyShip() || BuyItem(taste.Missing(Me)) || UpgradeItem(OnDeck) || UpgradeShip(rules.Ship) || BuyCaptain() || UpgradeHull(rules.Ship)
            || BuyItem(Taste.Untried(Me)) || UpgradeFleet() || BuyChest() || TryOtherAbility() || BuyFittings()) { }
        // The default captain serves only if he owns no other, whatever the levels.
        var captain = Me.captains.Where(mine => mine.templateId != GameParameters.defaultCaptain).MaxBy(mine => mine.upgradeLevel)?.templateId
            ?? GameParameters.defaultCaptain;
        var ship = Me.GetShip(Me.activeShip)!;
        if (ship.captain != captain) rules.Ask<BaseResponse>(new SetCaptainRequest(ship.id!, captain));
        // This template only turns the text of the deck into the equipment map that the request
        // needs.
        var build = new EquipmentTemplate { id = "mine", shipTemplateId = rules.Ship.id };
        build.ReadData(new Dictionary<string, string>
        {
            [EquipmentTemplate.EQUIPMENT_MAP] = taste.Deck(Me, rules.Ship, captain),
            [EquipmentTemplate.UPGRADES] = "",
            [EquipmentTemplate.CAPTAIN] = $"{captain},1",
            [EquipmentTemplate.ITEM_UPGRADES] = "",
        });
        rules.Ask<BaseResponse>(new NewEquipRequest(ship.id!, build.equipmentMap));
    }

    /// <summary>
    /// Returns true so that it can end a condition and keep the loop in Go running. Failure is
    /// never false here: it throws.
    /// </summary>
    bool Buy(AbstractRequest request)
    {
        rules.Buy(request);
        return true;
    }

    bool BuyShip()
    {
        // Compared with all his coins rather than Purse, which holds them back for this very ship.
        if (NextShip is not { } ship || ship.costPurchaseSoft > Me.softCash) return false;
        // If there is no empty slot, this is the first vacant place in the shipyard, or -1 if all
        // are taken.
        var place = Me.emptyShipSlots > 0 ? SetShipInSlotRequest.EmptySlot : Array.IndexOf(Me.shipyard, null);
        // The second test keeps EmptySlot out of this branch, whatever its value.
        if (place < 0 && Me.emptyShipSlots == 0)
        {
            // The number owned is also the index of the next berth's price: with 3 owned, the
            // fourth entry. If he has enough berths or too little hard cash, the new ship takes
            // the place of the one with the lowest required level. No place is null here, since
            // the search above found none.
            var owned = Me.GetPurchasedSlotsCount();
            if (owned < Berths && GameParameters.shipyardSlotPriceArray!.ElementAtOrDefault(owned) <= Me.hardCash)
                rules.Buy(new BuyShipyardSlotRequest());
            else place = Array.IndexOf(Me.shipyard, Me.shipyard.MinBy(id => ShipTemplateList.Get(Me.GetShip(id)!.templateId!).levelRequired));
        }
        return Buy(new SetShipInSlotRequest(ship.id, place));
    }

    /// <summary>Takes free products, and buys fragments from the daily ones.</summary>
    void VisitShop()
    {
        string[] today = [.. ShopContentList.Iterator.Where(product => product.category == ShopCategory.Everyday).Select(product => product.id)];
        // Comes before the loop, which reads the day's offers from the profile.
        rules.Ask<BaseResponse>(new GetEverydayProductsRequest(today, false));
        foreach (var product in ShopContentList.Iterator)
        {
            // A product that was never taken is a gift at once. Otherwise more than RestockTime
            // must have passed: with 100, it is refused after exactly 100 and taken after 101.
            var isGift = product.priceType == PurchasePriceType.Time
                && !(Me.productsInfo.freeProductsLastGet?.TryGetValue(product.id, out var taken) == true && rules.Now - taken <= product.RestockTime);
            if (isGift) rules.Ask<BaseResponse>(new ShopPurchaseItemRequest(product.id));
            else if (Me.productsInfo.everydayProducts!.TryGetValue(product.id, out var offer) && !offer.Item1 && IsWanted(offer.Item2, product))
                Buy(new ShopPurchaseItemRequest(product.id));
        }
    }

    /// <summary>Fragments are always wanted; gear only if he has none of that kind.</summary>
    bool IsWanted(ServerReward today, ShopProduct product)
    {
        // The price is for the whole offer: 10 pieces at 3 cost 30, which in hard cash requires
        // 35. An offer for hard cash whose gear is null is not wanted, as the comparison with
        // false then fails.
        var price = today.CalcRewardItemsCount() * product.price;
        return product.priceType == PurchasePriceType.Soft
            ? price <= Purse : price + HardReserve <= Me.hardCash
                && today.shipGear?.Any(piece => Me.shipGear.Any(mine => mine.templateId == piece.templateId)) == false;
    }

    /// <summary>If he owns everything that he can afford, he needs more fragments.</summary>
    bool BuyChest() =>
        ShopContentList.TryGetValue(ChestOfParts, out var chest) && Purse >= chest.price * 2 && Buy(new ShopPurchaseItemRequest(chest.id));

    /// <summary>
    /// The limit applies to what is left: chests for 30 need 100.
    /// </summary>
    bool BuyFittings() =>
        ShopContentList.TryGetValue(ChestsOfFittings, out var chests) && Me.hardCash - chests.price >= HardSaved
        && Buy(new ShopPurchaseItemRequest(chests.id));

    /// <summary>
    /// Takes the first affordable item in the given order, not the cheapest. One that is too dear
    /// is passed over and does not hold up those after it.
    /// </summary>
    bool BuyItem(IEnumerable<AbstractEquipmentTemplate> wanted) =>
        wanted.FirstOrDefault(item => item.IsAvailableForUser(Me.level) && item.costSoft <= Purse) is { } item
        && Buy(new UnlockCraftReceiptRequest(item.id));

    /// <summary>
    /// The deck as it was last equipped. Go lays the new one only after its loop, so items bought
    /// there count from the next visit on.
    /// </summary>
    IEnumerable<string> OnDeck => Me.equipmentMap[Me.activeShip!].SelectMany(slot => slot.itemsTemplateId!).OfType<string>()
        .Where(id => id.Length > 0 && id != EquipmentTemplate.CAPTAIN_SLOT).Distinct();

    /// <summary>
    /// Raises one item by one level; the loop in Go calls it again for more.
    /// </summary>
    bool UpgradeItem(IEnumerable<string> items)
    {
        if (items.FirstOrDefault(id => CanUpgrade(id, Purse)) is not { } next) return false;
        Upgrades++;
        return Buy(new ItemUpgradeRequest(next, Me.GetItemUpgradeInfo(next).level + 1, true));
    }

    /// <summary>Once his deck is complete, he needs other items and ships for armadas and raids.</summary>
    bool UpgradeFleet() =>
        OnDeck.All(id => Me.GetItemUpgradeInfo(id).level == ItemUpgradeTemplateList.GetMaxLevelForItem(id))
        && (UpgradeItem(Me.craftDataTemplates.Select(item => item.itemId!))
            || Fleet.Any(UpgradeShip) || Fleet.Any(UpgradeHull));

    /// <summary>
    /// All ships he owns, including any outside the shipyard. Any stops at the first ship that buys
    /// something, so one call makes at most one purchase.
    /// </summary>
    IEnumerable<ShipTemplate> Fleet => Me.ships.Select(ship => ShipTemplateList.Get(ship.templateId!));

    /// <summary>Whoever has upgraded everything exchanges abilities for those that he has never had.</summary>
    bool TryOtherAbility()
    {
        var chosen = Me.itemUpgrades
            .SelectMany(item => item.Value.abilities.Select(ability => (ItemUpgradeTemplateList.Get(item.Key, ability.Key), ability.Value))).ToArray();
        // Must stay before the return below: abilities that he has while still upgrading are
        // remembered too.
        foreach (var (row, choice) in chosen) hadAbilities.Add(choice == 0 ? row.firstAbilityTemplateId : row.secondAbilityTemplateId);
        if (!Me.craftDataTemplates.All(item => Me.IsItemFullyUpgraded(item.itemId!))) return false;
        // Only rows with the first ability chosen are exchanged, and only for a second one that is
        // new to him. If none fits, Find returns a default pair, whose row is null.
        var (next, _) = Array.Find(chosen, ability => ability is (var row, 0) && row.resetCostHard + HardReserve <= Me.hardCash
            && !hadAbilities.Contains(row.secondAbilityTemplateId));
        return next != null && Buy(new ItemAbilityRerollRequest(next.equipmentTemplateId, next.level, false));
    }

    /// <summary>
    /// The maximum is checked before the row of the next level is looked up. The pattern with var
    /// always matches and only names that row.
    /// </summary>
    bool CanUpgrade(string id, int coins)
    {
        var level = Me.GetItemUpgradeInfo(id).level + 1;
        return level <= ItemUpgradeTemplateList.GetMaxLevelForItem(id) && ItemUpgradeTemplateList.Get(id, level) is var next
            && next.costSoft <= coins && Me.itemFragmentsData.Enough(id, next.costFragment);
    }

    /// <summary>
    /// A ship without upgrade data counts as level 1, so her first upgrade is priced as level 2.
    /// </summary>
    bool UpgradeShip(ShipTemplate ship)
    {
        var level = Me.GetShipUpgradeData(ship.id)?.level ?? 1;
        if (!rules.Open.Contains(Functions.ShipParametersUpgrade) || ship.FullyUpgraded(level) || ship.UpgradeSoftPrice(level + 1) > Purse
            || !Me.itemFragmentsData.Enough(ship.id, ship.UpgradeFragmentPrice(level + 1)))
            return false;
        Upgrades++;
        return Buy(new UpgradeShipParametersRequest(ship.id));
    }

    /// <summary>
    /// Follows the order of the list and buys the first unlock or upgrade that he can afford. A
    /// captain who is too dear does not block those after him.
    /// </summary>
    bool BuyCaptain()
    {
        if (!rules.Open.Contains(Functions.Captains)) return false;
        foreach (var captain in CaptainTemplateList.Iterator
            .Where(captain => !captain.isUnavailableForUser && captain.id != GameParameters.defaultCaptain && captain.IsAvailableForUser(Me.level)))
        {
            if (Me.GetCaptain(captain.id) is not { } mine)
            {
                if (captain.UnlockMedalPrice() <= Me.captainMedals && captain.UnlockSoftPrice() <= Purse)
                    return Buy(new UnlockCaptainRequest(captain.id));
                continue;
            }
            var next = mine.upgradeLevel + 1;
            // The test for full upgrades comes first, so that prices are asked only for a level
            // that exists.
            if (captain.FullyUpgraded(mine.upgradeLevel) || captain.UpgradeMedalPrice(next) > Me.captainMedals
                || captain.UpgradeSoftPrice(next) > Purse
                || !Me.itemFragmentsData.Enough(captain.id, captain.UpgradeFragmentPrice(next)))
                continue;
            Upgrades++;
            return Buy(new UpgradeCaptainRequest(captain.id));
        }
        return false;
    }

    bool UpgradeHull(ShipTemplate ship)
    {
        // The lowest upgrade that she lacks: with 1 and 3 of 4 fitted, it is 2. Zero means that
        // she has all.
        var next = Enumerable.Range(1, ship.MaxUpgradeLevel).FirstOrDefault(upgrade => !Me.HasShipUpgrade(ship.id, upgrade));
        if (!rules.Open.Contains(Functions.ShipUpgrade) || next == 0 || Me.hardCash < ship.GetUpgradeCost(next) + HardReserve) return false;
        Upgrades++;
        return Buy(new UpgradeShipRequest(ship.id, next));
    }
}

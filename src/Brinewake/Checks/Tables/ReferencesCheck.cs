/*
 * Looks up the names that rows use to refer to other rows, and complains of those that lead
 * nowhere. Run keeps the CheckedTables in a field that all the steps share, then goes through
 * abilities, builds, tasks, sales and weights. A step gathers the known names in Names objects and
 * hands them to references.Check with a table's rows and a function that picks the names out of a
 * row. Rules that do not fit this pattern, such as limits on levels, are loops that complain by
 * themselves. Builds and weights are also read as raw sheets through references.Book, so that a
 * complaint can point at a cell.
 */
namespace Brinewake.Program.Checks.Tables;

/// <summary>Every reference from one row to others leads somewhere.</summary>
sealed class ReferencesCheck : ITableCheck
{
    /// <summary>
    /// Null until Run sets it, so no step may be called before Run has done so.
    /// </summary>
    CheckedTables references = null!;

    public void Run(CheckedTables tables)
    {
        references = tables;
        CheckAbilities();
        CheckBuilds();
        CheckTasks();
        CheckSales();
        CheckWeights();
    }

    void CheckAbilities()
    {
        // Each kind of owner has its own set, so a gun that names an ability is held only against
        // the abilities of guns, not against all abilities.
        var crew = new Names("ability of crew", CrewAbilityTemplateList.Iterator);
        var weapon = new Names("ability of guns", WeaponAbilityTemplateList.Iterator);
        var shield = new Names("ability of shields", ShieldAbilityTemplateList.Iterator);
        var utility = new Names("ability of utility items", UtilityAbilityTemplateList.Iterator);
        var ship = new Names("ability of ships", ShipAbilityTemplateList.Iterator);
        var captain = new Names("ability of captains", CaptainAbilityTemplateList.Iterator);
        // A rule about the whole table: one crew ability with the tag is enough. If there is none,
        // no single row is to blame, so the complaint carries an empty row id.
        if (!CrewAbilityTemplateList.Iterator.Any(row => row.tags.Contains(ShipDebuffs.Tag)))
            references.Complain("AbilityTemplateList", "", $"no ability has the tag '{ShipDebuffs.Tag}', which every battle uses");
        references.Check("WeaponTemplateList", WeaponTemplateList.Iterator, row => row.abilities, weapon);
        references.Check("CrewTemplateList", CrewTemplateList.Iterator, row => row.abilities, crew);
        // Shields stand in the same table as the other utility items but take their abilities from
        // a list of their own. Hence the two calls: without this filter, shields would be held
        // against the wrong list.
        references.Check("UtilityEquipmentTemplateList", UtilityEquipmentTemplateList.Iterator.Where(row => row is not ShieldTemplate),
            row => row.abilities, utility);
        references.Check("UtilityEquipmentTemplateList", UtilityEquipmentTemplateList.GetCollection<ShieldTemplate>(), row => row.abilities, shield);
        references.Check("ShipTemplateList", ShipTemplateList.Iterator, row => row.passiveAbilities, ship);
        // Gear and amulets take their abilities from the ships' list and so share its set.
        references.Check("ShipGear", ShipGearList.Iterator, row => row.abilityId, ship);
        references.Check("AmuletsTemplateList", AmuletsTemplateList.Iterator, row => row.abilities, ship);
        references.Check("FactionsList", FactionsList.Iterator, row => row.battleAbilities,
            new("ability of factions", FactionAbilityTemplateList.Iterator));
        references.Check("CaptainUpgradeTemplateList", CaptainUpgradeTemplateList.Iterator, row => row.templateId,
            new("captain", CaptainTemplateList.Iterator));
        // The upgraded abilities and the one that is unlocked are looked up together. A name
        // passes if either the captains or the crew have it.
        references.Check("CaptainUpgradeTemplateList", CaptainUpgradeTemplateList.Iterator,
            row => row.abilitiesUpgrade.Keys.Append(row.abilityUnlock), captain + crew);
        // An upgrade row gives only the id of its item, so Kind finds out what the item is and the
        // row is held against the abilities of that kind. The types are compared for equality, so
        // a kind added to Kind needs a line here too, or its rows would be passed over.
        foreach (var (kind, known) in new[]
        {
            (typeof(WeaponTemplate), weapon),
            (typeof(CrewTemplate), crew),
            (typeof(ShieldTemplate), shield),
            (typeof(UtilityEquipmentTemplate), utility),
        })
            references.Check("ItemUpgradeTemplateList", ItemUpgradeTemplateList.Iterator.Where(row => Kind(row.equipmentTemplateId) == kind),
                row => [row.firstAbilityTemplateId, row.secondAbilityTemplateId], known);
    }

    /// <summary>
    /// Whatever is not a gun, a sailor or a shield counts as a utility item. A null template also
    /// falls into the last case, so the row is still checked against one set.
    /// </summary>
    static Type Kind(string item) => Utils.GetTemplateById(item) switch
    {
        WeaponTemplate or CrewTemplate or ShieldTemplate => Utils.GetTemplateById(item).GetType(),
        _ => typeof(UtilityEquipmentTemplate),
    };

    /// <summary>
    /// Works from the outside in: first the names that lead to builds, then the names inside
    /// builds, and only then the levels and slots, which make sense only when the names are right.
    /// </summary>
    void CheckBuilds()
    {
        var builds = new Names("build", EquipmentTemplateList.Iterator);
        references.Check("ShipTemplateList", ShipTemplateList.Iterator, row => row.initialEquipmentTemplateId, builds);
        references.Check("CampaignTemplateList", CampaignTemplateList.Iterator, row => row.equipmentTemplateId, builds);
        references.Check("SkirmishTipTemplateList", SkirmishTipTemplateList.Iterator, row => [row.enemyTemplate, row.counterTemplate], builds);
        references.Check("CaptainTemplateList", CaptainTemplateList.Iterator, row => row.crewTemplateId,
            new("captain's sailor", CrewTemplateList.AllFiltered(row => row.type == CrewType.Captain)));
        // The rules service charges no fragments for hiring a captain, but the game would.
        foreach (var row in CaptainUpgradeTemplateList.Iterator.Where(row => row is { level: 1, fragmentPrice: > 0 }))
            references.Complain("CaptainUpgradeTemplateList", row.id, "a captain cannot be hired for parts");
        // One set for guns, crew and utility items, because the slots of a build, the league decks
        // and the random ship tables may name any of the three.
        var items = new Names("item", [.. WeaponTemplateList.Iterator, .. CrewTemplateList.Iterator, .. UtilityEquipmentTemplateList.Iterator]);
        // CheckNamesInBuilds is an iterator and makes its complaints only while it is being read.
        // ToHashSet therefore runs the whole check here, before the loop below, and also merges
        // builds that are returned more than once.
        var incomplete = CheckNamesInBuilds(items).ToHashSet();
        // Incomplete builds are passed over: their missing ship or item has been dealt with
        // already and would only cause further faults here.
        foreach (var build in EquipmentTemplateList.Iterator.Where(build => !incomplete.Contains(build.id)))
        {
            // All faults of a build are joined into a single complaint.
            if (BuildFaults.Of(build).ToArray() is { Length: > 0 } faults)
                references.ComplainAt("EquipmentTemplateList", build.id, "equipment_map", string.Join(", and ", faults));
            // Hull upgrades count from 1 up to and including the ship's highest. If that is 3,
            // both 0 and 4 are reported.
            foreach (var hull in build.upgrades.Where(hull => hull < 1 || hull > build.ShipTemplate.MaxUpgradeLevel))
                references.ComplainAt("EquipmentTemplateList", build.id, "upgrades", $"'{build.shipTemplateId}' has no hull upgrade {hull}");
            // Levels of items also start at 1, but the upper limit comes from the upgrade rows of
            // the item itself.
            foreach (var (item, upgrade) in build.itemUpgrades)
                if (upgrade.level < 1 || upgrade.level > ItemUpgradeTemplateList.GetMaxLevelForItem(item))
                    references.ComplainAt("EquipmentTemplateList", build.id, "item_upgrades", $"'{item}' has no level {upgrade.level}");
        }
        // A slot that needs a higher upgrade than the ship can reach could never be opened. With a
        // highest upgrade of 4, a slot that requires 5 is reported. Find stops at the first such
        // slot, so a ship gets one complaint even if several slots are out of reach.
        foreach (var ship in ShipTemplateList.Iterator)
            if (Array.Find(ship.slots, slot => slot.requiredUpgrade > ship.MaxUpgradeLevel) is { } slot)
                references.ComplainAt("ShipTemplateList", ship.id, "slot_array", $"hull upgrade {slot.requiredUpgrade} has no price in upgrade_cost");
        // The parts of a deck are not item names themselves, so DeckLayout.ItemsOf takes the names
        // out of them first.
        references.Check("LastLeagueDeckList", LastLeagueDeckList.Iterator, row => DeckLayout.ItemsOf(row.parts), items);
        // In these three tables the id of the row is itself the reference to an item.
        references.Check("ShipRandomGen/AllowedElements", AllowedElementsList.Iterator, row => row.id, items);
        references.Check("ShipRandomGen/TempMapBasic", TemperatureMapSettingsList.Iterator, row => row.id, items);
        references.Check("ShipRandomGen/TempMapChange", TemperatureChangeRuleList.Iterator, row => row.id, items);
    }

    /// <summary>The game leaves out of a build what it does not know. Returns the builds that therefore lack something.</summary>
    IEnumerable<string> CheckNamesInBuilds(Names items)
    {
        var (ships, captains) = (new Names("ship", ShipTemplateList.Iterator), new Names("captain", CaptainTemplateList.Iterator));
        // Goes through the sheet as written, since a name that was dropped on loading can no
        // longer be seen in the loaded build.
        foreach (var row in references.Book.Read("EquipmentTemplateList"))
        {
            // The sheet names a captain but the loaded build has none. The build counts as
            // incomplete even if the name is known; a complaint about an unknown name is left to
            // the loop below, so the same id may be returned twice.
            if (row.Get(EquipmentTemplate.CAPTAIN).Length > 0 && EquipmentTemplateList.TryGetValue(row.Id, out var build) && build.captain == null)
                yield return row.Id;
            // Brings three columns into one shape: the column, its names and the set they must be
            // in. Of the captain entries only the first is a name to look up. An equipment entry
            // is split at the hyphens and its third part is the item, so "a-b-cannon" gives
            // "cannon", and an entry with fewer parts gives an empty name. Distinct keeps an
            // unknown item that fills several slots from being reported for each of them.
            foreach (var (column, names, known) in new[]
            {
                (EquipmentTemplate.SHIP, [row.Get(EquipmentTemplate.SHIP)], ships),
                (EquipmentTemplate.CAPTAIN, row.List(EquipmentTemplate.CAPTAIN).Take(1), captains),
                (EquipmentTemplate.EQUIPMENT_MAP, row.List(EquipmentTemplate.EQUIPMENT_MAP).Select(entry => entry.Split('-').ElementAtOrDefault(2) ?? "")
                    .Where(name => name != EquipmentTemplate.CAPTAIN_SLOT).Distinct(), items),
            })
                foreach (var name in names.Where(name => !known.All.Contains(name)))
                {
                    // A name that the book says needs leaving out gets no complaint here.
                    if (!references.Book.NeedsLeftOut(name)) references.Book.Complain(row.CellOf(column), known.Miss(name));
                    // Stands outside the condition above on purpose: with or without a complaint
                    // the build lacks something, and CheckBuilds must know it.
                    yield return row.Id;
                }
        }
    }

    void CheckTasks()
    {
        references.Check("ShortEvents", ShortEventTemplateList.Iterator, row => row.boosterId, new("booster", BoosterTemplateList.Iterator));
        var events = new Names("event", ShortEventTemplateList.Iterator);
        references.Check("ShortEventsSchedule", ShortEventsScheduleTemplateList.Iterator, row => row.eventId, events);
        references.Check("FactionMissionTemplateList", FactionMissionTemplateList.Iterator, row => row.factionEventId, events);
        // A settings row bears the id of the event it belongs to, so its own id is the reference.
        references.Check("FactionEventsSettingsList", FactionEventsSettingsList.Iterator, row => row.id, events);
        references.Check("FactionEventsSettingsList", FactionEventsSettingsList.Iterator, row => row.factions, new("faction", FactionsList.Iterator));
        // Tasks refer to other rows of their own table here.
        references.Check("DailyTaskTemplateList", DailyTaskTemplateList.Iterator, row => row.replaceForTasks,
            new("daily task", DailyTaskTemplateList.Iterator));
        CheckAll<Functions>("FunctionRestrictionsTemplateList", FunctionRestrictionsTemplateList.Iterator, "part of the game");
        CheckAll<MMGamemode>("MMGameModeSettings", MMGameModeSettingsList.Iterator, "kind of battle");
        // Every conversation must belong to a region or a battle, or it would never be shown.
        var battles = CampaignTemplateList.Iterator.Select(row => Utils.CampaignIdToDialogId(row.id)).ToList();
        // Lists the dialog ids that the campaign can ask for. A battle with the id "b" asks for
        // "b", "b_win" and "b_afterReward"; a region asks for one, made from its map and region
        // index.
        var asked = battles.Concat(battles.SelectMany(battle => new[] { battle + "_win", battle + "_afterReward" }))
            .Concat(CampaignTemplateList.Iterator.Select(row => Utils.RegionIndexToDialogId(row.mapIndex, row.regionIndex)));
        // If campaign rows are missing, their conversations would wrongly seem to belong nowhere,
        // so the check is left out. The two intro ids come from no campaign row and are added by
        // hand.
        if (!references.LacksRows("CampaignTemplateList"))
            references.Check("DialogsTemplateList", DialogsTemplateList.Iterator, row => row.dialogId,
                new("place in the story", [.. asked, "intro_start", "intro_end"]));
    }

    /// <summary>Checks that every member of the enumeration has a row, and every row a member.</summary>
    void CheckAll<T>(string file, IEnumerable<AbstractTemplate> rows, string kind) where T : struct, Enum
    {
        // Finds rows that match no member. The search for members without a row follows only if
        // there are no such rows: with members A and B and rows A and Bb, only Bb is reported, not
        // B as well.
        references.Check(file, rows, row => row.id, new(kind, [.. Utils.GetEnumNames<T>()]));
        // One that is misspelled is not missing as well.
        if (rows.All(row => Utils.GetEnumNames<T>().Contains(row.id)) && !references.LacksRows(file))
            foreach (var missing in Utils.GetEnumNames<T>().Except(rows.Select(row => row.id)))
                references.Complain(file, missing, $"'{missing}' has no row");
    }

    void CheckSales()
    {
        var products = new Names("product", ShopContentList.Iterator);
        // The id of an offer is also the id of a product, so it is looked up together with the
        // discounted product.
        references.Check("OffersExtraList", OffersExtraList.Iterator, row => [row.id, row.discountProductId], products);
        references.Check("ShopSales", ShopSalesList.Iterator, row => row.discounts.Select(discount => discount.productId), products);
        // Each offer needs a rule under its own id, except adaptive ship offers, which are exempt.
        // The next check goes the other way, from the rules to their offers.
        references.Check("OffersExtraList", OffersExtraList.AllFiltered(row => row.offerType != OfferType.AdaptiveShip), row => row.id,
            new("rule that shows an offer", OffersShowRulesTemplateList.Iterator));
        references.Check("OffersShowRulesTemplateList", OffersShowRulesTemplateList.Iterator, row => row.offerId,
            new("offer", OffersExtraList.Iterator));
        // Holds the 99 texts from "1%" to "99%". A discount must match one exactly, so "0%",
        // "100%", "12.5%" and a plain "15" are all reported.
        var shares = new Names("discount from 1% to 99%", [.. Enumerable.Range(1, 99).Select(share => $"{share}%")]);
        references.Check("OffersExtraList", OffersExtraList.Iterator, row => row.benefitValue, shares);
        references.Check("ShopSales", ShopSalesList.Iterator, row => row.discounts.Select(discount => discount.benefit), shares);
        var store = new LocalStore();
        // Only products with an in-app price need an entry in the store; the others are not looked
        // up there.
        var sold = ShopContentList.AllFiltered(row => row.priceType == PurchasePriceType.InApp).ToList();
        var reduced = ShopSalesList.Iterator.SelectMany(row => row.discounts).Select(discount => discount.sku);
        // The set is made from the very ids that are to be tested, keeping those for which the
        // store has a price. An id that is then not found is one without a price.
        var prices = new Names("price in store.json", [.. sold.Select(row => row.androidId).Concat(reduced).Where(id => store.GetPrice(id) != null)]);
        references.Check("ShopContentList", sold, row => row.androidId, prices);
        references.Check("ShopSales", ShopSalesList.Iterator, row => row.discounts.Select(discount => discount.sku), prices);
        references.Check("ShopSales", ShopSalesList.Iterator, row => row.announcementId, new("announcement", SaleAnnouncementList.Iterator));
    }

    /// <summary>The sheet has several lines for each row of the table.</summary>
    void CheckWeights()
    {
        IEnumerable<AbstractEquipmentTemplate> items =
            [.. WeaponTemplateList.Iterator, .. CrewTemplateList.Iterator, .. UtilityEquipmentTemplateList.Iterator];
        string[] groups = ["weapon", "crew", "shield", "utility"];
        // The keys are column names of the sheet, each with its own vocabulary. An owner is one of
        // the four groups or the weight prefix of some item; a target may also be the id of an
        // item or one of its filter tags.
        var known = new Dictionary<string, Names>
        {
            ["owner"] = new("group of items", [.. groups, .. items.Select(item => item.weightTargetSelectData?.weightPrefix ?? "")]),
            ["target"] = new("item or group of items", [.. groups, .. items.Select(item => item.id), .. items.SelectMany(item => item.filterTags)]),
            ["target_mod"] = new("situation of a target", ["+crew", "-crew", "+shield", "-shield", "+weapon", "-weapon"]),
        };
        // Looks at each cell by itself, so a complaint points at the exact line. Empty cells are
        // allowed and skipped.
        foreach (var row in references.Book.Read("WeightTemplateList"))
            foreach (var (column, names) in known)
                if (row.Get(column) is { Length: > 0 } name && !names.All.Contains(name))
                    references.Book.Complain(row.CellOf(column), names.Miss(name));
    }
}

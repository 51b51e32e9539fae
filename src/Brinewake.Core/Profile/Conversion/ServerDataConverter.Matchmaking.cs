/*
 * Builds a ProfileData for an opponent and rejects the whole text if one part fails.
 * CreateEnemyFromMatchMakingData makes the empty profile, AddFleet splits the parts, and
 * AddShipToMMProfile adds the ships one by one. These steps share the profile and may leave it
 * half filled when they return false, so it must be dropped then.
 */
namespace Brinewake.Core.Profile.Conversion;

/// <summary>
/// Reads another player's fleet from one text: seven parts joined by '|', most of them with one entry per ship joined by '&amp;'. The parts: ships,
/// decks, hull upgrades, item upgrades of the whole fleet, captains, ship levels, gear.
/// </summary>
public static partial class ServerDataConverter
{
    /// <summary>Null if the text is invalid. It comes from strangers, so faults in it must not cause any harm.</summary>
    public static ProfileData? CreateEnemyFromMatchMakingData(string id, string name, string avatarId, string buildRawData,
        int rating, MMGamemode gameMode)
    {
        // Missing parts show up as exceptions, such as an index out of range with fewer than five
        // parts; the catch turns them into null.
        try
        {
            var profile = new ProfileData { internalSkirmishId = id, name = name, avatarId = avatarId, shipyard = [] };
            profile.name = profile.GetLocalizedName();
            if (gameMode == MMGamemode.Armada) profile.armada.rating = rating;
            if (gameMode == MMGamemode.Skirmish) profile.skirmishRating = rating;
            return AddFleet(profile, buildRawData.Split('|')) ? profile : null;
        }
        catch (Exception fault)
        {
            World.Current.Log.Warn($"The build of opponent {id} cannot be read: {fault.Message}");
            return null;
        }
    }

    static bool AddFleet(ProfileData profile, string[] parts)
    {
        // Entry i of each list belongs to ship i, so two ships need two decks, hulls and captains.
        // The fourth part is not split, as it covers the whole fleet.
        string[] ships = parts[0].Split('&'), decks = parts[1].Split('&'), hulls = parts[2].Split('&'), captains = parts[4].Split('&');
        // Levels and gear may be absent; the array then holds nulls, which the loop turns into
        // empty texts.
        var levels = parts.Length > 5 ? parts[5].Split('&') : new string[ships.Length];
        var gear = parts.Length > 6 ? parts[6].Split('&') : new string[ships.Length];
        if (decks.Length != ships.Length || hulls.Length != ships.Length || captains.Length != ships.Length || levels.Length != ships.Length)
            return false;
        // Needs its full size first, since AddShipToMMProfile writes into it by index.
        profile.shipyard = new string?[ships.Length];
        for (var i = 0; i < ships.Length; i++)
            if (!AddShipToMMProfile(ships[i], hulls[i], levels[i] ?? "", decks[i], captains[i], gear[i] ?? "", profile)) return false;
        profile.itemUpgrades = EquipmentTemplate.ParseItemUpgrades(parts[3], out _);
        return profile.itemUpgrades.All(item => IsPossible(item.Key, item.Value));
    }

    /// <summary>
    /// The level may not exceed the item's maximum, and an ability with a value of 0 or more needs
    /// an upgrade template that has abilities.
    /// </summary>
    static bool IsPossible(string itemId, ItemUpgradeInfo upgrades) =>
        upgrades.level <= ItemUpgradeTemplateList.GetMaxLevelForItem(itemId)
        && upgrades.abilities.All(ability => ability.Value < 0 || ItemUpgradeTemplateList.Get(itemId, ability.Key).HasAbilities);

    public static bool AddShipToMMProfile(string shipTemplateId, string hull, string level, string deck, string captain,
        string gear, ProfileData profile)
    {
        if (!ShipTemplateList.TryGetValue(shipTemplateId, out var template)) return false;
        var ship = new ShipData(shipTemplateId, "mm_" + profile.ships.Count);
        ship.Init();
        if (profile.ships.Count == 0) profile.activeShip = ship.id;
        // Until the Add below, ships.Count is the index of the new ship: the first is mm_0 in
        // shipyard[0].
        profile.shipyard[profile.ships.Count] = ship.id;
        profile.ships.Add(ship);
        // AddDeck must come last: placing the captain reads ship.captain, set by AddCaptain, and
        // may read the upgrades set by AddHull.
        return AddHull(template, hull, profile) && AddLevel(ship, level, profile) && AddGear(ship, gear, profile)
            && AddCaptain(ship, captain, profile) && AddDeck(ship, deck, profile);
    }

    static bool AddHull(ShipTemplate template, string hull, ProfileData profile)
    {
        // An empty text means no upgrades. With a MaxUpgradeLevel of 5, the numbers 1 to 5 pass,
        // while 0 or 6 rejects the build.
        List<int> upgrades = hull == "" ? [] : [.. Utils.ReadIntArray(hull)];
        profile.shipUpgrades[template.id] = upgrades;
        return upgrades.TrueForAll(upgrade => upgrade >= 1 && upgrade <= template.MaxUpgradeLevel);
    }

    static bool AddLevel(ShipData ship, string text, ProfileData profile)
    {
        if (text == "") return true;
        if (!int.TryParse(text, out var level)) return false;
        // A level is recorded only while the current upgrade data is marked fake; other data
        // stays.
        if (profile.GetShipUpgradeData(ship.templateId).fake)
            profile.shipParameterUpgrades = [.. profile.shipParameterUpgrades, new ShipUpgradeData(ship.templateId, level, 0)];
        return true;
    }

    static bool AddGear(ShipData ship, string gear, ProfileData profile)
    {
        foreach (var templateId in gear.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!ShipGearList.Contains(templateId)) return false;
            // The text names only templates, so each piece gets a new id, by which ship.gear
            // refers to it.
            var piece = new ShipGearData(Guid.NewGuid().ToString(), templateId);
            // A second piece of the same gear type is skipped without rejecting the build.
            if (!ship.gear.TryAdd(piece.template.GearType, piece.id)) continue;
            profile.shipGear.Add(piece);
        }
        return true;
    }

    static bool AddCaptain(ShipData ship, string text, ProfileData profile)
    {
        // Stays in use for an empty text; otherwise TryParseCaptain replaces it.
        var captain = new CaptainInfo(GameParameters.defaultCaptain, 1);
        if (text != "" && !(CaptainTemplateList.Contains(text.Split(',')[0]) && EquipmentTemplate.TryParseCaptain(text, out captain))) return false;
        // Avoids a second entry when the profile already has this captain, for example from an
        // earlier ship.
        if (!profile.IsCaptainUnlocked(captain!.templateId))
            profile.captains = [.. profile.captains, new CaptainData(captain.templateId, captain.level)];
        ship.captain = captain.templateId;
        return true;
    }

    static bool AddDeck(ShipData ship, string deck, ProfileData profile)
    {
        var entries = EquipmentTemplate.ParseEquipmentString(ship.templateId, "mm", deck.Split(','), out var isBroken);
        // Stricter than ConvertShipEquipment: one unfit item rejects the build instead of just
        // being dropped.
        if (isBroken || !CheckEquipmentMap(ship, entries)) return false;
        PopulateClientShipWithItems(ship, entries, profile);
        return true;
    }
}

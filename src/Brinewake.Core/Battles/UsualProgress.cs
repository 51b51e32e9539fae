namespace Brinewake.Core.Battles;

/// <summary>The typical rating and upgrades of players at a given level.</summary>
public static class UsualProgress
{
    /// <summary>Higher levels open no more ships or items. They only bring rewards, so they say nothing about a player's strength.</summary>
    const int LastThatStrengthens = 40;

    public static int Rating(int level) =>
        Math.Max(0, (int)((Math.Min(level, LastThatStrengthens) - GameParameters.generatorSkirmishEnemiesLevelOffset)
            * GameParameters.generatorSkirmishEnemiesRatingPerLevel));
    public static int[] Hulls(ShipTemplate ship, int level) =>
        [.. Enumerable.Range(1, Math.Clamp((level - ship.levelRequired + 1) / 2, 0, ship.MaxUpgradeLevel))];
    public static int OfShip(ShipTemplate ship, int level) => Math.Clamp((level - ship.levelRequired) / 2, 1, 10);
    public static int OfItems(int level) => Math.Clamp(level * 2 / 7, 1, 10);
    public static int OfCaptain(CaptainTemplate captain, int level) =>
        Math.Clamp(1 + (level - captain.levelRequired) / 4, 1, captain.MaximumUpgradeLevel);

    /// <summary>
    /// Upgrades an owner of randomly generated ships. Beyond the last level that strengthens him he also gets a captain and item abilities, without
    /// which he could not hold out against players.
    /// </summary>
    public static void GiveTo(ServerProfileData owner, int level)
    {
        var (ships, isMaster) =
            (owner.ships.Select(ship => ShipTemplateList.Get(ship.templateId!)).Distinct().ToArray(), level > LastThatStrengthens);
        foreach (var ship in ships) owner.shipUpgrades[ship.id] = [.. Hulls(ship, level)];
        owner.shipUpgradeData = [.. ships.Select(ship => new ServerShipUpgradeData(ship.id) { level = OfShip(ship, level) })];
        foreach (var item in owner.equipmentMap.Values.SelectMany(deck => deck).SelectMany(slot => slot.itemsTemplateId!)
            .Where(item => !string.IsNullOrEmpty(item)))
            owner.itemUpgrades[item!] = Upgraded(item!, Math.Min(OfItems(level), ItemUpgradeTemplateList.GetMaxLevelForItem(item!)), isMaster);
        if (!isMaster
            || Utils.Random(CaptainTemplateList.Iterator.Where(captain => !captain.IsTemporary && !captain.isUnavailableForUser
                && captain.IsAvailableForUser(owner.level) && captain.Suits(owner.itemUpgrades.Keys, OfCaptain(captain, level)))) is not { } chosen)
            return;
        owner.captains = [ServerSimulator.CreateCaptain(chosen.id, OfCaptain(chosen, level))];
        foreach (var ship in owner.ships) ship.captain = chosen.id;
    }

    /// <summary>Upgrades a ship stored at a lower rating to what her owner would have now.</summary>
    public static void CatchUp(ProfileData owner, int rating)
    {
        var (ship, level) = (owner.GetCurrentShip()!.template, GeneratedOpponent.LevelAt(rating));
        owner.skirmishRating = rating;
        owner.shipUpgrades[ship.id] = [.. Hulls(ship, level)];
        owner.shipParameterUpgrades = [new(ship.id, OfShip(ship, level), 0)];
        foreach (var captain in owner.captains) captain.upgradeLevel = OfCaptain(CaptainTemplateList.Get(captain.templateId), level);
        foreach (var (item, upgrade) in owner.itemUpgrades)
            upgrade.level = Math.Min(OfItems(level), ItemUpgradeTemplateList.GetMaxLevelForItem(item));
    }

    /// <summary>Equips one piece of gear per type.</summary>
    public static void EquipGear(ServerProfileData owner, ServerShipData ship, GearRarity rarity)
    {
        foreach (var type in ShipGearList.AllFiltered(gear => gear.rarity == rarity).GroupBy(gear => gear.GearType))
        {
            var piece = new ServerShipGearData($"gear_{type.Key}", Utils.Random(type)!.id);
            ship.EquipGear(Utils.WriteEnum(type.Key), piece.id!);
            owner.shipGear = [.. owner.shipGear, piece];
        }
    }

    /// <param name="hasAbilities">Whether abilities are chosen at random for the levels that offer some.</param>
    public static ItemUpgradeServerInfo Upgraded(string item, int level, bool hasAbilities) => new()
    {
        level = level,
        abilities = !hasAbilities ? [] : Enumerable.Range(2, level - 1).Where(step => ItemUpgradeTemplateList.Get(item, step).HasAbilities)
            .ToDictionary(step => step, _ => Utils.Random(0, 2)),
    };
}

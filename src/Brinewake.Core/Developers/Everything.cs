/*
 * Fills a reward in memory from the design tables; the caller still has to add it to the profile.
 * AddTo collects the ids from Items once and uses them for both the unlocks and the fragments, and
 * takes the experience from HighestLevel.
 */
namespace Brinewake.Core.Developers;

/// <summary>Grants everything in the design tables and the level needed to use it.</summary>
sealed class Everything(ServerProfileData profile)
{
    const int Fragments = 500, Boosters = 100, GearOfEachKind = 4, Medals = 8000, Coins = 9900000, Gems = 70000;

    public void AddTo(ServerReward reward)
    {
        var items = Items().Select(item => item.id).ToArray();
        reward.experience = profile.GetExperienceToLevel(HighestLevel());
        reward.craftDataTemplates = Array.ConvertAll(items, ServerSimulator.CreateUnlockTemplateData);
        reward.captains = [.. CaptainTemplateList.Iterator.Select(captain => ServerSimulator.CreateCaptain(captain.id, 1))];
        // Items and captains share one dictionary, so an id found twice among them would throw
        // here.
        reward.itemFragments = items.Concat(CaptainTemplateList.Iterator.Select(captain => captain.id)).ToDictionary(id => id, _ => Fragments);
        reward.boosters = [.. BoosterTemplateList.Iterator.Select(booster => new ServerBoosterData(booster.id, Boosters))];
        // Each copy gets its own random id, so two gear templates give eight entries.
        reward.shipGear = [.. ShipGearList.Iterator
            .SelectMany(gear => Enumerable.Range(0, GearOfEachKind).Select(_ => new ServerShipGearData(Utils.Random().ToString(), gear.id)))];
        (reward.captainMedals, reward.softCash, reward.hardCash) = (Medals, Coins, Gems);
    }

    static IEnumerable<AbstractTemplate> Items() =>
    [
        .. ShipTemplateList.AllFiltered(ship => !ship.isUnavailableForUser),
        .. CrewTemplateList.AllFiltered(sailor => !sailor.isUnavailableForUser),
        .. WeaponTemplateList.AllFiltered(weapon => !weapon.isUnavailableForUser),
        .. UtilityEquipmentTemplateList.AllFiltered(item => !item.isUnavailableForUser),
    ];

    /// <summary>
    /// The player's own level is included, so the result is never below it and Max has a value even
    /// if the tables are empty. Levels 3 and 12 with a player at 20 give 20.
    /// </summary>
    int HighestLevel() =>
        WeaponTemplateList.Iterator.Concat<AbstractTemplate>(ShipTemplateList.Iterator).Concat(FunctionRestrictionsTemplateList.Iterator)
            .Select(row => row.levelRequired).Append(profile.level).Max();
}

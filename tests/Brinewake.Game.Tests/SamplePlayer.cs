/*
 * Fills the profile held by the server simulator with belongings that suit a level, then saves it.
 * Grow first sets level and money, then adds ships, captains and progress, and finally equipment,
 * boosters and gear. Most of it is picked from the loaded tables, so these must be read before.
 */
namespace Brinewake.Game.Tests;

/// <summary>A typical player of a given level, with some of everything that is unlocked by then.</summary>
static class SamplePlayer
{
    const int Ships = 4, LevelOfLeagues = 8, RatingPerLevel = 60, Parts = 60;

    /// <summary>Changes the logged-in player's document in the rules service. The game must be restarted afterwards.</summary>
    public static void Grow(int level, bool isRich = true)
    {
        var player = ServerConnection.Instance.simulator.userData.profile;
        (player.level, player.softCash, player.hardCash, player.captainMedals) = isRich ? (level, 2000 * level, 40 * level, 10 * level) : (level, 0, 0, 0);
        if (level >= LevelOfLeagues) (player.skirmishPredefinedEnemiesCompleted, player.skirmishRating) = (int.MaxValue / 2, RatingPerLevel * level);
        // Of the ships unlocked after level 1, only the last four in table order are added.
        foreach (var ship in ShipTemplateList.AllFiltered(ship => ship.levelRequired > 1 && ship.levelRequired <= level).TakeLast(Ships))
            ServerSimulator.AddShipToProfile(ship.InitialEquipment!, player);
        // Has to follow the loop, so that the ship added last becomes the active one.
        player.activeShip = player.shipyard[^1];
        foreach (var captain in CaptainTemplateList.AllFiltered(captain => !captain.isUnavailableForUser && captain.IsAvailableForUser(level)))
            player.AddCaptain(captain.id, 1);
        // A level beyond the table is cut to its number of rows.
        UsualProgress.GiveTo(player, Math.Min(level, LevelTemplateList.Iterator.Count));
        var items = WeaponTemplateList.Iterator.Concat<AbstractEquipmentTemplate>(CrewTemplateList.Iterator)
            .Concat(UtilityEquipmentTemplateList.Iterator).Where(item => !item.isUnavailableForUser && item.levelRequired <= level).ToArray();
        player.craftDataTemplates = [.. items.Select(item => ServerSimulator.CreateCraftDataTemplate(item.id))];
        player.itemFragmentsData.fragments = items.ToDictionary(item => item.id, _ => Parts);
        player.boosters = [.. BoosterTemplateList.Iterator.Select(booster => new ServerBoosterData(booster.id, 2))];
        // Three pieces of each of the first gears, as many gears as the level; the piece number
        // keeps their ids apart.
        player.shipGear = [.. ShipGearList.Iterator.Take(level).SelectMany(gear => Enumerable.Range(0, 3)
            .Select(piece => new ServerShipGearData($"{gear.id} {piece}", gear.id)))];
        ServerConnection.Instance.simulator.SaveAllData();
    }
}

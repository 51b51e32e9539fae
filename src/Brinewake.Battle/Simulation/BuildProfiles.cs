/*
 * Builds a player profile with one ship from an entry of the equipment table, and makes two such
 * profiles the sides of a battle through the static state of UserProfile. The overload of Meet
 * that takes build ids first checks that the game data is loaded, then creates both profiles and
 * passes them to the other overload. Create looks builds up directly, so the data must be there by
 * then.
 */
namespace Brinewake.Battle.Simulation;

/// <summary>Creates player profiles from predefined builds.</summary>
public static class BuildProfiles
{
    /// <summary>Makes them the two sides of the next battle.</summary>
    public static void Meet(string playerBuild, string enemyBuild)
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Meet(Create(playerBuild, "player"), Create(enemyBuild, "enemy"));
    }

    /// <summary>
    /// Replaces the current user's profile as well as the battle's parameters. A caller that wants
    /// another battle type must set it after this call.
    /// </summary>
    public static void Meet(ProfileData player, ProfileData enemy)
    {
        UserProfile.Instance = player;
        UserProfile.currentBattleType = BattleType.FakeEditor;
        UserProfile.battleParameters = new() { playerProfile = player, enemyProfile = enemy, breakOnBattleEnd = false };
    }

    /// <param name="shipId">Distinguishes the two ships of a battle.</param>
    public static ProfileData Create(string buildId, string shipId)
    {
        if (!EquipmentTemplateList.TryGetValue(buildId, out var build)) throw new ArgumentException($"There is no build '{buildId}'.");
        return Create(build, shipId);
    }

    public static ProfileData Create(EquipmentTemplate build, string shipId)
    {
        var captain = build.captain;
        // Without a captain in the build, the ship gets the default captain's id, while the
        // profile's captains stay empty.
        var ship = new ShipData(build.shipTemplateId, shipId) { captain = captain?.templateId ?? GameParameters.defaultCaptain };
        ship.Init();
        var profile = new ProfileData
        {
            name = build.id,
            activeShip = shipId,
            ships = [ship],
            shipUpgrades = new() { [build.shipTemplateId] = build.upgrades },
            itemUpgrades = new(build.itemUpgrades),
            captains = captain == null ? [] : [new CaptainData(captain.templateId, captain.level)],
        };
        // Comes last because it takes the profile, which by now holds the ship and the upgrades.
        ServerDataConverter.PopulateClientShipWithItems(ship, build.equipmentMap, profile);
        return profile;
    }
}

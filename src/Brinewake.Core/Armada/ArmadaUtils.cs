namespace Brinewake.Core.Armada;

/// <summary>Creates fleets in the form in which the armada map stores them.</summary>
public static class ArmadaUtils
{
    const string FakeId = "fake_";
    const int ShipsInFleet = 5;
    const float WeightOfRating = 0.3f;

    /// <summary>The first ships of the shipyard, up to the number that the player may lead.</summary>
    public static string[] QueueOf(ProfileData player) =>
        [.. player.shipyard.OfType<string>().Where(ship => player.GetShip(ship) != null)
            .Take(GameParameters.armadaSlots.Count(level => level <= player.level))];

    public static ServerMMEnemyData GeneratePredefinedEnemy(int index)
    {
        var enemy = new ServerProfileData
        {
            id = "-1",
            name = ServerSimulator.GetPredefinedEnemyName(index),
            level = 1,
            avatarId = ProfileAvatarSettings.GenerateRandomPredefinedAvatarId(index),
            isEnemy = true,
            shipyard = [],
        };
        foreach (var build in EquipmentTemplateList.Instance.GetArmadaPredefinedEnemyData(index)) ServerSimulator.AddShipToProfile(build, enemy);
        enemy.activeShip = enemy.ships[0].id;
        return Pack(enemy, 0);
    }

    /// <summary>
    /// A fleet grows with its owner's level, which brings new ships. His rating tells less: a single good ship can raise it far above what the others
    /// are worth, and in the last league it rises without end.
    /// </summary>
    public static int RatingOfFleet(int rating, int level)
    {
        var usual = UsualProgress.Rating(level);
        return (int)float.Lerp(usual, Math.Min(rating, usual), WeightOfRating);
    }

    /// <summary>Five ships to match the player's fleet; the armada rating only says how many armadas were won.</summary>
    public static ServerMMEnemyData GenerateRandomEnemy(ServerProfileData profile)
    {
        var rating = GeneratedOpponent.RatingNear(RatingOfFleet(profile.skirmishRating, profile.level));
        var power = GeneratedOpponent.PowerOf(rating);
        var enemy = ServerSimulator.CreateRandomEnemy(GeneratedOpponent.LevelOf(rating, profile.level), power);
        for (var i = 1; i < ShipsInFleet; i++) ServerSimulator.GenerateShipForProfile(enemy, power);
        UsualProgress.GiveTo(enemy, GeneratedOpponent.LevelAt(rating));
        return Pack(enemy, rating);
    }

    static ServerMMEnemyData Pack(ServerProfileData enemy, int rating)
    {
        var packed = CovertLocalProfileToServerMMData(ServerDataConverter.ConvertUserProfile(enemy)!, FakeId + Utils.Random(1, 100000));
        packed.rating = rating;
        return packed;
    }

    /// <summary>A player's fleet.</summary>
    public static ServerMMEnemyData CovertLocalProfileToServerMMData(ProfileData profile, string enemyInternalId) => new()
    {
        uid = enemyInternalId,
        info = ServerDataConverter.Serialize(new ServerPlayerInfo { name = profile.name, avatar = profile.avatarId }),
        build = MMBuildsPacker.Pack(profile, profile.shipyard.OfType<string>()),
        rating = profile.armada.rating,
    };
}

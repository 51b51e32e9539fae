namespace Brinewake.Core.Armada;

public static class ArmadaUtils
{
    /// <summary>Another player's fleet in the form in which the armada map keeps it.</summary>
    public static ServerMMEnemyData CovertLocalProfileToServerMMData(ProfileData profile, string enemyInternalId) => new()
    {
        uid = enemyInternalId,
        info = ServerDataConverter.Serialize(new ServerPlayerInfo { name = profile.name, avatar = profile.avatarId }),
        build = MMBuildsPacker.Pack(profile, profile.shipyard.OfType<string>()),
        rating = profile.armada.rating,
    };
}

namespace Brinewake.Core.Battles;

/// <summary>Creates a random opponent near the player's rating.</summary>
public static class GeneratedOpponent
{
    const int PowerPerRating = 10, LevelOfFirstUpgrades = 10;

    public static ServerProfileData For(ServerProfileData player, out int rating)
    {
        rating = RatingNear(player.skirmishRating);
        var level = LevelOf(rating, player.level);
        if (LastLeagueOpponent.IsMetAt(player.skirmishRating) && player.GetShip(player.activeShip) is { } ship)
            return LastLeagueOpponent.For(player, ship, level);
        var enemy = ServerSimulator.CreateRandomEnemy(level, PowerOf(rating));
        UsualProgress.GiveTo(enemy, LevelOfUpgrades(rating));
        return enemy;
    }

    /// <summary>Players upgrade their first few items quickly. Later they have many, and each one more slowly.</summary>
    static int LevelOfUpgrades(int rating) => LevelOfFirstUpgrades + LevelAt(rating) / 2;

    public static int RatingNear(int rating)
    {
        var spread = GameParameters.generatorSkirmishEnemiesRatingRandom;
        return Math.Max(0, rating + Utils.Random(0, spread) - spread / 2);
    }

    public static int PowerOf(int rating) => Math.Max(GameParameters.minGeneratorPower, rating * PowerPerRating);

    /// <summary>At most one level above the player's.</summary>
    public static int LevelOf(int rating, int playerLevel) => Math.Min(playerLevel + 1, LevelAt(rating));

    /// <summary>Not capped at the last player level: beyond it, the rating still raises the opponent's upgrades.</summary>
    public static int LevelAt(int rating) =>
        Math.Max(1, (int)(GameParameters.generatorSkirmishEnemiesLevelOffset + rating / GameParameters.generatorSkirmishEnemiesRatingPerLevel));
}

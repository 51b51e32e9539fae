namespace Brinewake.Core.Battles;

/// <summary>An opponent near the player's rating.</summary>
static class GeneratedOpponent
{
    const int PowerPerRating = 10;

    public static ServerProfileData For(ServerProfileData player, out int rating)
    {
        var spread = GameParameters.generatorSkirmishEnemiesRatingRandom;
        rating = Math.Max(0, player.skirmishRating + Utils.Random(0, spread) - spread / 2);
        return ServerSimulator.CreateRandomEnemy(LevelOf(rating, player.level), Math.Max(GameParameters.minGeneratorPower, rating * PowerPerRating));
    }

    /// <summary>Never more than one above the player's.</summary>
    public static int LevelOf(int rating, int playerLevel)
    {
        var level = (int)(GameParameters.generatorSkirmishEnemiesLevelOffset + rating / GameParameters.generatorSkirmishEnemiesRatingPerLevel);
        return level < 1 ? 1 : Math.Min(playerLevel + 1, level);
    }
}

namespace Brinewake.Core.Skirmish;

/// <summary>Changes of the rating after a skirmish. Halves are rounded to the nearest even number.</summary>
public static class SkirmishRating
{
    static int Round(float value) => (int)Math.Round((double)value);

    /// <param name="winsInARow">Including this one.</param>
    public static int Gained(int rating, int enemyRating, int winsInARow) =>
        Round(GameParameters.skirmishRatingRewardWinCounterIncrease * winsInARow + GameParameters.skirmishRatingIncrease)
        + (rating < enemyRating ? Round(GameParameters.skirmishRatingWinDifferenceIncrease * (enemyRating - rating)) : 0);

    /// <summary>The change after a defeat, which takes at most what the player has.</summary>
    public static int Lost(int rating, int enemyRating)
    {
        var change = GameParameters.skirmishRatingLosePenalty;
        if (rating < enemyRating)
        {
            var search = MMGameModeSettingsList.Get(MMGamemode.Skirmish);
            var window = (search.ratingOffsetStreakMod * GameParameters.skirmishRatingRewardMaxWinCounter + 1) * search.ratingOffset;
            change -= Round(GameParameters.skirmishRatingLoseDifferenceIncrease * (window - (enemyRating - rating)));
        }
        return Math.Max(-rating, change);
    }
}

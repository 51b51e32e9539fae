namespace Brinewake.Core.Skirmish;

/// <summary>What a skirmish does to the rating. Halves go to the even neighbour.</summary>
public static class SkirmishRating
{
    static int Round(float value) => (int)Math.Round((double)value);

    /// <param name="winsInARow">This win included.</param>
    public static int Gained(int rating, int enemyRating, int winsInARow) =>
        Round(GameParameters.skirmishRatingRewardWinCounterIncrease * winsInARow + GameParameters.skirmishRatingIncrease)
        + (rating < enemyRating ? Round(GameParameters.skirmishRatingWinDifferenceIncrease * (enemyRating - rating)) : 0);

    /// <summary>Never above 0, nor more than there is.</summary>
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

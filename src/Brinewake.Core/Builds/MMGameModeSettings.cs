/*
 * Holds the matchmaking numbers of one game mode, named by the row's id; MMUtils multiplies a
 * build's power by powerMult.
 */
namespace Brinewake.Core.Builds;

public sealed class MMGameModeSettings : AbstractTemplate
{
    [Column("power_mult")] public float powerMult;
    [Column("use_power_instead_of_rating_for_save")] public bool usePowerInsteadOfRatingForSave;
    [Column("rating_offset")] public int ratingOffset;
    [Column("rating_offset_streak_mod")] public float ratingOffsetStreakMod;
    [Column("power_streak_mod")] public float powerStreakMod;
    [Column("power_random")] public int powerRandom;
    [Column("power_to_rating_filter")] public float powerToRatingFilter;
    [Column("min_power")] public int minPower;
}

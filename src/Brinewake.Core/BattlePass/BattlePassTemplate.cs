/*
 * Describes a season as game data: its dates, its looks, the points for a milestone and how often
 * a milestone's rewards can be collected. BattlePassMilestones counts with these values.
 */
namespace Brinewake.Core.BattlePass;

/// <summary>A season that returns every year.</summary>
public sealed class BattlePassTemplate : AbstractTemplate
{
    /// <summary>
    /// With 0, no milestone above 0 is reached; BattlePassMilestones tests for it before dividing.
    /// </summary>
    [Column("points_per_milestone")] public int pointsPerMilestone;
    /// <summary>
    /// Levels count from 0, so 30 milestones are the levels 0 to 29.
    /// </summary>
    [Column("milestones")] public int milestones;
    [Column("start_date")] public SeasonDay start = new(1, 1);
    [Column("end_date")] public SeasonDay end = new(31, 12);
    [Column("title")] public string title = "";
    /// <summary>
    /// With "pass_", the free reward of level 3 has the tag "pass_milestone3_free".
    /// </summary>
    [Column("reward_tag_prefix")] public string rewardTagPrefix = "";
    [Column("icon")] public string icon = "";
    [Column("header_image")] public string headerImage = "";
    [Column("icon_cropped")] public bool isIconCropped;
    /// <summary>
    /// If a level is listed twice, the last entry counts.
    /// </summary>
    [Column("additional_milestones_data")] public AdditionalMilestoneData[] additionalMilestonesData = [];

    /// <summary>Only day and month matter.</summary>
    public DateTime startDate => start.Date;
    /// <summary>The last moment of the last day.</summary>
    public DateTime endDate => end.Date.AddDays(1).AddMilliseconds(-1);

    public sealed class AdditionalMilestoneData
    {
        [Column("level")] public int milestoneLevel;
        /// <summary>
        /// On either track, 0 lifts the limit; it does not remove the reward.
        /// </summary>
        [Column("repeats_free")] public int repeatsFree;
        [Column("repeats_premium")] public int repeatsPremium;
    }

    /// <summary>Without a record, both rewards can be collected once.</summary>
    public AdditionalMilestoneData GetAdditionalDataForLevel(int level) =>
        Array.FindLast(additionalMilestonesData, data => data.milestoneLevel == level)
            ?? new() { milestoneLevel = level, repeatsFree = 1, repeatsPremium = 1 };
}

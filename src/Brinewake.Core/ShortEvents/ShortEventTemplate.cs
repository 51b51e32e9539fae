/*
 * Describes an event as read from its table row, with its texts, rewards and milestones. After
 * reading, OnDeserialized collects the milestones' reward tags, on which MaxPoints, the trophy
 * road and the passed milestones all depend. The reward templates must therefore be loaded before
 * the events.
 */
namespace Brinewake.Core.ShortEvents;

/// <summary>An event that lasts some days: special weather, the raid or the factions.</summary>
public sealed class ShortEventTemplate : AbstractTemplate
{
    [Column("name")] public string name = "";
    [Column("description")] public string description = "";
    [Column("push_message")] public string pushMessage = "";
    [Column("icon")] public string icon = "";
    [Column("image")] public string image = "";
    [Column("milestones")] public MilestonesSettings milestonesSettings = new();
    [Column("win_reward_tag")] public string winRewardTag = "";
    [Column("lose_reward_tag")] public string loseRewardTag = "";
    [Column("booster")] public string boosterId = "";
    [Column("announcement")] public AnnouncementData? announcement;
    public readonly List<string> milestoneRewardTags = [];

    /// <summary>
    /// The id goes first, so a raid or faction event with a booster keeps its own type.
    /// </summary>
    public EventType Type =>
        id == "raid" ? EventType.Raid
        : id.StartsWith("factions", StringComparison.Ordinal) ? EventType.Factions
        : boosterId.Length > 0 ? EventType.Booster
        : EventType.Common;

    public string NameLocalizationKey => "short_event_name_" + name;
    public string? DescriptionLocalizationKey => description.Length == 0 ? null : "short_event_description_" + description;
    public string? PushMessageLocalizationKey => pushMessage.Length == 0 ? null : "short_event_" + pushMessage;
    public string AnnouncementTextPrefix => "announcement_data_" + id + "_";
    /// <summary>
    /// With the prefix "storm", the first milestone's tag is "short_event_reward_storm_1".
    /// </summary>
    public string MilestoneRewardTagPrefix => "short_event_reward_" + milestonesSettings.rewardTagPrefix + "_";
    public int MilestoneRewardPointsStep => milestonesSettings.rewardPointsStep;
    public string Cover => image;
    public string Icon => icon;
    public string WinRewardTag => winRewardTag;
    public string LoseRewardTag => loseRewardTag;
    public string BoosterId => boosterId;
    public AnnouncementData? Announcement => announcement;
    /// <summary>
    /// The threshold of the last milestone: 5 milestones in steps of 100 give 500. Without
    /// milestones it is 0, and AddPoints caps the points there.
    /// </summary>
    public int MaxPoints => milestoneRewardTags.Count * MilestoneRewardPointsStep;
    public bool HasAnnounement => announcement is { content.Length: > 0 };

    /// <summary>Milestones are found by their reward tags, numbered from 1 without gaps.</summary>
    public override void OnDeserialized()
    {
        // The number of tags found so far gives the next number to try. If 1, 2 and 4 exist, the
        // search ends at 3 and only two milestones count.
        while (MilestoneRewardTagPrefix + (milestoneRewardTags.Count + 1) is var tag && RewardTemplateList.HasRewardsWithTag(tag))
            milestoneRewardTags.Add(tag);
    }

    /// <summary>
    /// Places count from 0, so the first milestone lies at one full step and not at 0 points.
    /// </summary>
    public List<CommonTrophyRoadData> GenerateTrophyRoadData() =>
        [.. milestoneRewardTags.Select((tag, place) =>
            new CommonTrophyRoadData { rewardTag = tag, rating = MilestoneRewardPointsStep * (place + 1) })];

    /// <summary>Reward tags of the milestones passed between two numbers of points.</summary>
    public List<string> GetMilestonesRewardsTags(int oldRating, int newRating)
    {
        // Without a step there are no thresholds, and the division below would fail.
        if (MilestoneRewardPointsStep == 0) return [];
        // With a step of 100, going from 150 to 320 gives 1 and 3, so the tags of milestones 2 and
        // 3 are returned. Reaching a threshold exactly counts as passing it.
        var (passed, reached) = (oldRating / MilestoneRewardPointsStep, newRating / MilestoneRewardPointsStep);
        return [.. milestoneRewardTags.Skip(passed).Take(reached - passed)];
    }

    /// <summary>
    /// Prefers a reward made for this level and enemy, and falls back on the enemy's default one,
    /// so levels need their own rewards only where they differ.
    /// </summary>
    public string GetRaidRewardTag(int level, int enemyIndex)
    {
        var tag = $"{winRewardTag}_{level}_{enemyIndex}";
        return RewardTemplateList.HasRewardsWithTag(tag) ? tag : $"{winRewardTag}_default_{enemyIndex}";
    }
}

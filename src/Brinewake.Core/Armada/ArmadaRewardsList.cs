/*
 * Serves the armada's rating steps to battle rewards and to the trophy road. TagsBetween excludes
 * the lower bound and includes the upper, so a step at 100 counts when the rating arrives at 100
 * but not when it climbs on from there.
 */
namespace Brinewake.Core.Armada;

public sealed class ArmadaRewardsList : AbstractTemplateList<ArmadaRewardsList, ArmadaReward>
{
    public const string FILE_NAME = "ArmadaRewards";

    public override bool UseOldDeserialization => false;
    public override string GetFileName() => FILE_NAME;

    /// <summary>Reward tags of all steps passed while the rating rises.</summary>
    public List<string> TagsBetween(int from, int to) =>
        [.. Iterator.Where(row => row.ratingToReach > from && row.ratingToReach <= to).Select(row => row.rewardTag)];

    public List<CommonTrophyRoadData> GenerateTrophyRoadData() =>
        [.. Iterator.Select(row => new CommonTrophyRoadData { rewardTag = row.rewardTag, rating = row.ratingToReach })];
}

namespace Brinewake.Core.Armada;

public sealed class ArmadaRewardsList : AbstractTemplateList<ArmadaRewardsList, ArmadaReward>
{
    public const string FILE_NAME = "ArmadaRewards";

    public override bool UseOldDeserialization => false;
    public override string GetFileName() => FILE_NAME;

    public List<CommonTrophyRoadData> GenerateTrophyRoadData() => [.. Iterator.Select(row => new CommonTrophyRoadData { rewardTag = row.rewardTag, rating = row.ratingToReach })];
}

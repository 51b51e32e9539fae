/*
 * Counts currency and experience events unless their source tags contain the wanted one; no tags
 * also counts.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class ExcludeRewardSourceTag() : ArgumentCondition<RewardSourceTag>(Utils.ParseEnum<RewardSourceTag>)
{
    public override bool IsMet(CurrencyEvent happened) => !happened.rewardSourceTags.Contains(Wanted);
    public override bool IsMet(GetExperienceEvent happened) => !happened.RewardSourceTags.Contains(Wanted);
}

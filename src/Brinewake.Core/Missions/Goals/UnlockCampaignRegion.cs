/*
 * Needs the region only to be reached, not completed, hence the inclusive comparison.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class UnlockCampaignRegion : CampaignRegionGoal
{
    protected override bool Counts(ServerCampaignData at) => at.region == RawValue;
    protected override bool IsReached(int region) => region >= RawValue;
}

/*
 * Treats a region as completed once the player stands beyond it.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class CompleteCampaignRegion : CampaignRegionGoal
{
    /// <summary>
    /// Region 0 passes so that arriving on a later map triggers the check.
    /// </summary>
    protected override bool Counts(ServerCampaignData at) => at.region == 0 || at.region > RawValue;
    protected override bool IsReached(int region) => region > RawValue;
}

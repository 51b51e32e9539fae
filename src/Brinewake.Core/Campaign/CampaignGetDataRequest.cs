/*
 * Answers with the profile's campaign data as it stands, null included, and reports the profile as
 * unmodified.
 */
namespace Brinewake.Core.Campaign;

public sealed class CampaignGetDataRequest() : ProfileRequest("CampaignGetDataRequest")
{
    public override bool IsProfileModified() => false;
    public override BaseResponse Execute(SimulatorProfileContainer container) =>
        new CampaignGetDataResponse { campaignData = container.profile.campaignData };
}

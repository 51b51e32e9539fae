namespace Brinewake.Core.Missions.Conditions;

/// <summary>Who has not left map 0 has reached none.</summary>
public sealed class CampaignMap() : ArgumentCondition<int>(int.Parse)
{
    public override bool IsMet(CommonEvent happened) =>
        happened.playerData?.profile.campaignData?.map is { } map && (map == 0 ? Wanted < 0 : map >= Wanted);
}

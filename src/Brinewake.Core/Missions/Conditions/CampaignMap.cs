namespace Brinewake.Core.Missions.Conditions;

/// <summary>Counts only players who have reached this map. Map 0 counts as none.</summary>
public sealed class CampaignMap() : ArgumentCondition<int>(int.Parse)
{
    public override bool IsMet(CommonEvent happened) =>
        happened.playerData?.profile.campaignData?.map is { } map && (map == 0 ? Wanted < 0 : map >= Wanted);
}

namespace Brinewake.Lobby.Campaign;

public sealed class RegionProgress : Component
{
    public required LocalizationKey regionText;
    public required Text progressText;
    public required Bar progressFill;

    public void Show(int map, int region)
    {
        UserProfile.campaignData!.GetStagesCountForRegion(map, region, out var all, out var defeated);
        // The fort at the end of a map does not count as a region.
        var count = CampaignTemplateList.GetAllRegionIndexes(map).Count(index => !CampaignTemplateList.IsSuperBossRegion(map, index));
        regionText.Localize($"{region + 1}", $"{count}");
        progressText.Value = $"{defeated} / {all}";
        progressFill.Value = (float)defeated / all;
    }
}

namespace Brinewake.Lobby.Campaign;

public sealed class RegionProgress : Component
{
    public required LocalizationKey regionText;
    public required Text progressText;
    public required Bar progressFill;

    public void Show(int map, int region)
    {
        UserProfile.campaignData!.GetStagesCountForRegion(map, region, out var all, out var defeated);
        regionText.Localize($"{region + 1}", $"{CampaignTemplateList.GetAllRegionIndexes(map).Length}");
        progressText.Value = $"{defeated} / {all}";
        progressFill.Value = (float)defeated / all;
    }
}

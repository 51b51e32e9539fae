/*
 * Shows the player's progress in the current campaign region, and leads to the campaign list. Show
 * has three outcomes: the locked card, a "coming soon" card for a region without stages, and the
 * full card with stages and chests.
 */
namespace Brinewake.Lobby.Home;

public sealed class GameModeCampaignCard : GameModeCard
{
    public required LocalizationKey mapNameText, chapterNumberText, regionNameText;
    public required Text progressText, rewardsText;
    public required Bar progressFill;
    public required SceneObject campaignInfoContainer, chestsContainer;

    public override void Show()
    {
        SetNotification(false);
        if (!CheckRestriction()) return;
        // Must be loaded by now; the home screen does not report itself ready before that.
        var campaign = UserProfile.campaignData!;
        var (map, region) = campaign.GetCampaignProgress();
        campaign.GetStagesCountForRegion(map, region, out var total, out var completed);
        campaignInfoContainer.Active = mapNameText.Object.Active = chapterNumberText.Object.Active = total > 0;
        regionNameText.SetTextId(total > 0 ? $"region_name_{map}_{region}" : "campaign_coming_soon");
        // Also keeps the division by total below from yielding NaN.
        if (total == 0) return;
        mapNameText.SetTextId($"map_name_{map}");
        // Regions count from 0, so region 0 is shown as chapter 1.
        chapterNumberText.Localize($"{region + 1}");
        (progressText.Value, progressFill.Value) = ($"{completed} / {total}", completed / (float)total);
        var chests = CampaignTemplateList.GetRegionTemplatesWithRewards(map, region);
        // Regions with a fort have no chests.
        chestsContainer.Active = chests.Length > 0;
        // Each stage with rewards counts as one chest, claimed if its id is in the profile's list.
        rewardsText.Value = $"{chests.Count(stage => campaign.rawardClaimedId.Contains(stage.id))} / {chests.Length}";
    }

    public override void OnClick()
    {
        DialogController.CloseCurrentDialog();
        LobbyUI.Instance.TryToOpenCampaignList();
    }
}

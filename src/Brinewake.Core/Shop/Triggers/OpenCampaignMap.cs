/*
 * Compares the player's campaign progress, a pair of map and region, with the first region of the
 * chosen map.
 */
namespace Brinewake.Core.Shop.Triggers;

/// <summary>Met in the first region of a map, after its story has been told.</summary>
public struct OpenCampaignMap : IOfferTrigger, IRateTrigger
{
    int mapIndex;

    public void Setup(string value) => mapIndex = TriggerTexts.ReadNumber(value);
    public readonly bool Check() => UserProfile.campaignData?.GetCampaignProgress() == (mapIndex, 0) && IsStoryTold;

    /// <summary>
    /// For map 2, progress (3, 0) has passed and (1, 5) has not. In (2, 0) the story decides, so
    /// Check and HasPass become true together.
    /// </summary>
    public readonly bool HasPass()
    {
        if (UserProfile.campaignData?.GetCampaignProgress() is not var (map, region)) return false;
        return map != mapIndex ? map > mapIndex : region > 0 || IsStoryTold;
    }

    /// <summary>
    /// A map without an opening dialog counts as told; otherwise its condition could never be met.
    /// </summary>
    readonly bool IsStoryTold =>
        Utils.RegionIndexToDialogId(mapIndex, 0) is var story && (!DialogsTemplateList.Instance.DialogExists(story) || UserProfile.SeenDialog(story));
}

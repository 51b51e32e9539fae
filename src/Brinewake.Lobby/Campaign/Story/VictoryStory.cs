namespace Brinewake.Lobby.Campaign.Story;

/// <summary>The story dialogs that follow the victory in a campaign stage: one before the results, one after them.</summary>
static class VictoryStory
{
    public const string BeforeResults = "_win", AfterResults = "_afterReward";

    /// <summary>The dialog's id, or null if there is none or the player has already seen it.</summary>
    public static string? Untold(string stageId, string moment)
    {
        var id = Utils.CampaignIdToDialogId(stageId) + moment;
        return DialogsTemplateList.Instance.DialogExists(id) && !UserProfile.SeenDialog(id) ? id : null;
    }
}

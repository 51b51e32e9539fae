namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>True until the player has won a battle on the campaign map.</summary>
public sealed class CampaignNotBegunCondition : Component, IRunCondition
{
    public bool Check() => UserProfile.campaignData is not { } progress || !CampaignTemplateList.Iterator.Any(progress.IsTemplateCompleted);
}

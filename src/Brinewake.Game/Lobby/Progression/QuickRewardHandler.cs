namespace Brinewake.Lobby.Progression;

/// <summary>Gives a reward without a ceremony.</summary>
public sealed class QuickRewardHandler
{
    public void HandleDeferredReward(Reward? reward) => UserProfile.AddReward(reward, true);
}

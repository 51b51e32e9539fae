namespace Brinewake.Lobby.Progression;

/// <summary>Gives a reward without a ceremony.</summary>
public sealed class QuickRewardHandler
{
    public void HandleDeferredReward(Reward? reward) => UserProfile.AddReward(reward, true);

    /// <summary>Flies what battles have left in the profile's deferred record.</summary>
    public void TryPlayAnimation(bool withPartsAnimation, Action? onEndAction) => onEndAction?.Invoke();
}

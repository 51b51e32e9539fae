namespace Brinewake.Lobby.Rewards.Flight;

/// <summary>Adds rewards to the profile: items at once, amounts when their icons reach the counters.</summary>
public sealed class QuickRewardHandler : Component, ISceneService
{
    MissionsNotifier? missionsNotifier;
    RewardResourcesUI? rewardResources;

    void Construct(MissionsNotifier? missionsNotifier, RewardResourcesUI? rewardResources) =>
        (this.missionsNotifier, this.rewardResources) = (missionsNotifier, rewardResources);

    public void HandleInstantWithPartsReward(Reward? reward, Action? onEndAction = null) => HandleInstant(reward, true, onEndAction);
    public void HandleInstantReward(Reward? reward, Action? onEndAction = null) => HandleInstant(reward, false, onEndAction);

    void HandleInstant(Reward? reward, bool withParts, Action? onEndAction)
    {
        UserProfile.AddReward(reward, true);
        if (reward == null || UserProfile.DeferredRecourcesReward.IsEmpty) return;
        rewardResources?.Setup(reward, withParts, () => OnAnimated(reward.softCash, reward.hardCash, onEndAction));
    }

    /// <summary>The amounts fly to their counters at the next opportunity in the lobby.</summary>
    public void HandleDeferredReward(Reward? reward, Action? onEndAction = null) => UserProfile.AddReward(reward, true);

    /// <summary>Plays the animation for amounts that were deferred, for example by a battle.</summary>
    public void TryPlayAnimation(bool withPartsAnimation, Action? onEndAction)
    {
        var waiting = UserProfile.DeferredRecourcesReward;
        if (waiting.IsEmpty || rewardResources is null or { InProgress: true }) return;
        var (soft, hard) = (waiting.softCash, waiting.hardCash);
        rewardResources.Setup(waiting, withPartsAnimation, () => OnAnimated(soft, hard, onEndAction));
    }

    public void OnAnimated(RecourcesReward record, Action? onEndAction) => OnAnimated(record.softCash, record.hardCash, onEndAction);

    void OnAnimated(int soft, int hard, Action? onEndAction)
    {
        if (soft > 0) missionsNotifier?.TriggerDelayedNotifications(MissionsNotifier.Trigger.GainSoft);
        if (hard > 0) missionsNotifier?.TriggerDelayedNotifications(MissionsNotifier.Trigger.GainHard);
        onEndAction?.Invoke();
    }
}

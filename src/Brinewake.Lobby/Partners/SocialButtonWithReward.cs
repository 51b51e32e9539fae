/*
 * Shows a join button until the page has been visited and a claim button from then on. Init sets
 * the page, the reward and both states, and SocialDialog calls it again to reuse the button.
 * Clicks are reported through the callbacks, and the display changes at once, without waiting for
 * the server.
 */
namespace Brinewake.Lobby.Partners;

/// <summary>One social page: the player visits it first, then collects a reward for it.</summary>
public sealed class SocialButtonWithReward : Component
{
    SocialServiceData socialServiceData = null!;
    Action<string, string> joinCallback = null!;
    Action<string> claimCallback = null!;
    string triggerId = "";

    public required Button joinButton, claimButton;
    public required LocalizationKey claimButtonLabel;
    public required Image icon;
    public required SceneObject rewardContainer;
    public required Template<RewardCard> rewardCardPrefab;

    public void Init(SocialServiceData socialServiceData, RateMeTemplate? socialTrigger, bool isActive, bool isClaimed,
        Action<string, string> joinCallback, Action<string> claimCallback)
    {
        (this.socialServiceData, this.joinCallback, this.claimCallback, triggerId) =
            (socialServiceData, joinCallback, claimCallback, socialTrigger?.id ?? "");
        UtilsUI.Load(icon, socialServiceData.image);
        SetActive(isActive);
        SetIsClaimed(isClaimed);
        // Init can run again on the same button, so the cards of the previous run must go first.
        rewardContainer.DestroyChildren();
        // The trigger's reward goes first; the page's own is used if there is no trigger or its
        // tag is empty.
        foreach (var line in new RewardSummary(socialTrigger is { rewardTag.Length: > 0 }
            ? socialTrigger.rewardTag : socialServiceData.rewardTag).items)
            rewardCardPrefab.Copy(rewardContainer).Setup(line, true);
    }

    /// <summary>
    /// One of the two buttons is active at a time: true shows join, false shows claim.
    /// </summary>
    void SetActive(bool value) => (joinButton.Object.Active, claimButton.Object.Active) = (value, !value);

    void SetIsClaimed(bool value)
    {
        claimButton.Interactable = rewardContainer.Active = !value;
        claimButtonLabel.SetTextId(value ? "social_reward_collected" : "social_collect_reward");
    }

    /// <summary>The visit does not count if the page could not be opened.</summary>
    public void OnJoinClick()
    {
        if (!World.Display.Open(Localization.Instance.Get(socialServiceData.uriLink))) return;
        joinCallback(socialServiceData.id, triggerId);
        SetActive(false);
    }

    public void OnClaimClick()
    {
        claimCallback(socialServiceData.id);
        // Disables the button right after the call, so that a second click does not claim again.
        SetIsClaimed(true);
    }
}

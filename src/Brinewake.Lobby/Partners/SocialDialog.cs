/*
 * Shows one SocialButtonWithReward for each page and handles the clicks on them. A visit is sent
 * to the server once the player is back in the game, and a claim at once; both answers are
 * recorded in the profile. The loading screen is up from the click until the answer. A claimed
 * reward then appears in the reward dialog or through QuickRewardHandler.
 */
namespace Brinewake.Lobby.Partners;

/// <summary>Lists the game's pages in social networks. The first visit to each earns a reward.</summary>
public sealed class SocialDialog : WindowDialog
{
    /// <summary>Seconds to wait for the game to lose focus. It never does if the page opens beside it.</summary>
    const float LongestLeaving = 3;

    readonly List<SocialButtonWithReward> socialButtons = [];
    QuickRewardHandler? quickRewardHandler;
    RateMeTemplate? trigger;

    public required SceneObject loadingScreen, socialButtonsContainer;
    public required Template<SocialButtonWithReward> socialButtonPrefab;

    void Construct(QuickRewardHandler? quickRewardHandler) => this.quickRewardHandler = quickRewardHandler;

    /// <param name="obj">The <see cref="RateMeTemplate"/> that opened the dialog, or null.</param>
    public override void Init(object? obj, Action onInitComplete)
    {
        trigger = obj as RateMeTemplate;
        ShowPages();
        loadingScreen.Active = false;
        base.Init(obj, onInitComplete);
    }

    void ShowPages()
    {
        var (pages, current, profile) = (SocialServiceSettings.Iterator, trigger, UserProfile.Instance);
        while (socialButtons.Count < pages.Count) socialButtons.Add(socialButtonPrefab.Copy(socialButtonsContainer));
        // Buttons are kept between openings and never removed from the list: with 5 buttons and 3
        // pages, the last 2 are hidden.
        for (var i = 0; i < socialButtons.Count; i++)
        {
            socialButtons[i].Object.Active = i < pages.Count;
            if (i >= pages.Count) continue;
            var page = pages[i];
            if (profile.unclaimedSocialRewardsByTriggers?.Find(entry => entry.socialId == page.id) is { } owed
                && RateMeTemplateList.TryGetValue(owed.triggerId, out var template))
                current = template;
            socialButtons[i].Init(page, current, !profile.IsSocialServiceVisited(page.id), profile.IsSocialRewardClaimed(page.id),
                OnSocialServiceClick, OnClaimClick);
        }
    }

    // ---- visiting a page, which counts once the player comes back

    void OnSocialServiceClick(string pageId, string triggerId)
    {
        loadingScreen.Active = true;
        // The server call is wrapped in a callback, so that it is made only after AwaitReturn has
        // seen the player come back.
        Run(AwaitReturn(() => ServerConnection.VisitSocialService(pageId, triggerId, VisitSocialCallback)));
    }

    IEnumerator<Wait> AwaitReturn(Action onReturn)
    {
        var opened = World.RealTime;
        // The game can still have focus just after the page was opened, so waiting for focus alone
        // would end at once. The loss is awaited first, for at most LongestLeaving; if it does not
        // come within 3 seconds, the wait below passes immediately.
        yield return Wait.Until(() => !World.Display.HasFocus || World.RealTime - opened > LongestLeaving);
        yield return Wait.Until(() => World.Display.HasFocus);
        onReturn();
    }

    void VisitSocialCallback(string? pageId, string? triggerId)
    {
        UserProfile.Instance.AddVisitedSocialService(pageId!, triggerId ?? "");
        // The answer can arrive after the dialog is destroyed. The profile is updated even then,
        // but the loading screen may be touched only while the dialog exists.
        if (this.Exists()) loadingScreen.Active = false;
    }

    // ---- collecting the reward

    void OnClaimClick(string pageId)
    {
        loadingScreen.Active = true;
        ServerConnection.ClaimSocialServiceReward(pageId, HandleClaimRewardCallback);
    }

    void HandleClaimRewardCallback(string? pageId, Reward? reward)
    {
        UserProfile.Instance.AddClaimedSocialReward(pageId!);
        // From here on the dialog's own objects are used, so a destroyed dialog stops after the
        // profile has been updated.
        if (!this.Exists()) return;
        loadingScreen.Active = false;
        if (reward == null) return;
        // A reward with anything besides resources gets the full dialog. The others go to the
        // quick handler, and nothing is shown if there is none.
        if (reward.HasNonResourceItems()) DialogController.OpenReward(reward);
        else quickRewardHandler?.HandleInstantWithPartsReward(reward);
    }

    public override void Deactivate()
    {
        trigger?.SetParams();
        base.Deactivate();
    }
}

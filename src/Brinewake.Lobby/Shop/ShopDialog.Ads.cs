/*
 * Runs rewarded videos for two purposes: claiming a timed gift early and replacing the daily
 * products. In both cases the waiting screen goes up before the video, and the success, failure
 * and skip callbacks take it down again. The gift path also holds selectedCard until it ends, so
 * no other purchase can start meanwhile.
 */
namespace Brinewake.Lobby.Shop;

/// <summary>The part for advertisements, which make gifts available early and replace the daily products. Hidden if there are none.</summary>
public sealed partial class ShopDialog
{
    const string RefreshId = AdsData.RefreshEverydayShopCategoryId;

    /// <summary>The button's opacity while it cannot be used. A click then shows the remaining time.</summary>
    const float FaintAlpha = 0.25f;

    public required Button refreshEverydayCategoryButton;
    bool refreshEverydayCategoryButtonInteractable;

    static AdsData Ads => UserProfile.Instance.adsData;

    /// <summary>
    /// A video is offered only for a time-priced card that is not free at the moment; a gift that
    /// is already due is claimed without one.
    /// </summary>
    bool IsAdsCanBeShown(ShopCard card) =>
        card.PriceType == PurchasePriceType.Time && adsService.RewardedVideoReady && !UserProfile.CanGetProductForFree(card.ProductId)
        && UserProfile.IsRewardForAdsAvailable(card.ProductId);

    void ShowAdsFor(ShopCard card)
    {
        waitingScreen.Enable();
        adsService.ShowRewardedAds(AdsService.SourceFreeChest, () => GetAdsReward(card), OnAdsFailed, OnAdsSkipped);
    }

    /// <summary>
    /// The waiting screen and the selection are kept until the server's reply arrives, not just
    /// until the video ends.
    /// </summary>
    void GetAdsReward(ShopCard card)
    {
        UserProfile.MarkAdsAsSeed(card.ProductId);
        ServerConnection.GetAdsReward(card.ProductId, RewardsWindow.TagCategory.ShopProduct, reward =>
        {
            waitingScreen.Disable();
            card.UpdateForFreeProduct();
            rewardPresenter.ShowDefaultLogicReward(reward, null);
            ResetSelectedCard();
        });
    }

    /// <summary>
    /// Failure may change which cards can offer a video, so their status is refreshed before the
    /// same cleanup as after a skip.
    /// </summary>
    void OnAdsFailed()
    {
        foreach (var card in products) card.UpdateAdsStatus();
        OnAdsSkipped();
    }

    void OnAdsSkipped()
    {
        waitingScreen.Disable();
        ResetSelectedCard();
    }

    void OnAdsLoaded()
    {
        UpdateAdsButtons();
        foreach (var card in products)
        {
            card.UpdateAdsStatus();
            if (IsAdsCanBeShown(card)) GlobalEventManager.SendEvent(GlobalEvents.FreeProductAvailable, card.ProductId);
        }
    }

    // ---- replacing the daily products

    void UpdateAdsButtons()
    {
        refreshEverydayCategoryButton.Object.Active = adsService.RewardedVideoReady;
        // The flag, not the button itself, blocks the action, so a faint button still receives
        // clicks and can explain the wait.
        refreshEverydayCategoryButtonInteractable = AdAllowance.EverydayProducts.IsOpen(Ads.restockAds, Ads.refreshEverydayShopCategoryAdsUsed);
        (refreshEverydayCategoryButton.Object.Get<Group>() ?? refreshEverydayCategoryButton.Object.Add<Group>()).Alpha =
            refreshEverydayCategoryButtonInteractable ? 1 : FaintAlpha;
    }

    public void OnAdsRefreshEverydayShopCategoryClick()
    {
        // Evaluated again at the click, because the allowance may have changed since the button
        // was last drawn.
        UpdateAdsButtons();
        if (!refreshEverydayCategoryButtonInteractable)
        {
            popupHintMessage.Show(string.Format(Localization.Instance.Get("description_tips_ads_refresh_shop"),
                Utils.FormatTimeForLeague(Utils.GetTimeLeft(Ads.GetRestockTime(RefreshId)), false)),
                "", refreshEverydayCategoryButton.Rect, null, "", false);
            return;
        }
        waitingScreen.Enable();
        adsService.ShowRewardedAds(AdsService.SourceShop, RefreshEverydayProducts, OnRefreshEnded, OnRefreshEnded);
    }

    void RefreshEverydayProducts() => UserProfile.UpdateEverydayProducts(true, () =>
    {
        OnDailyProductsUpdate();
        // Counted only once the new products have arrived, and before OnRefreshEnded, whose
        // UpdateAdsButtons reads the counter to set the button's state.
        AdAllowance.EverydayProducts.Count(Ads.restockAds, ref Ads.refreshEverydayShopCategoryAdsUsed);
        OnRefreshEnded();
    });

    void OnRefreshEnded()
    {
        waitingScreen.Disable();
        UpdateAdsButtons();
    }
}

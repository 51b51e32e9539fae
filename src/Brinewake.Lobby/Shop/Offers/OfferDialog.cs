namespace Brinewake.Lobby.Shop.Offers;

/// <summary>Shows one offer with its contents, remaining time and price. Opened by <see cref="OffersController"/>.</summary>
public sealed partial class OfferDialog
{
    public readonly record struct Settings(OfferShowRulesTemplate showRules, Source source);

    /// <summary>The appearance of one kind of offer.</summary>
    public sealed class ViewSettings
    {
        public OfferType offerType;
        public required Template<OfferViewBase> view;
        public PaintKey paint;
    }

    Settings settings;
    OfferSettings offerSettings = null!;
    OfferViewBase? offerView;
    ModalWindow modalWindow = null!;
    bool isAccepted, isAsked;

    public required SceneObject viewContainer, labelContainer, closeButton;
    public required LocalizationKey label;
    public required Rect backgroundImage;
    public required Image picture;
    public required Widgets.Timer timerContainer;
    public required OfferPrice offerPrice;
    public ViewSettings[] viewSettings = [];
    /// <summary>Seconds without a close button, so that an offer that appears by itself is not closed by a click meant for something else.</summary>
    public float closeDelay = 3;

    void Construct(ModalWindow modalWindow) => this.modalWindow = modalWindow;

    public override void Init(object? obj, Action onInitComplete)
    {
        (settings, isAccepted, isAsked) = ((Settings)obj!, false, false);
        offerSettings = OffersExtraList.Get(settings.showRules.offerId);
        var product = ShopContentList.Get(offerSettings.id)!;
        if (product.priceType != PurchasePriceType.InApp && !product.IsGift)
            throw new InvalidOperationException($"Ненастроенный тип цены. Offer: {product.id} Price Type: {product.priceType}");
        StartTime();
        offerPrice.Setup(product, offerSettings);
        labelContainer.Active = offerSettings.name.Length > 0;
        label.SetTextId(offerSettings.name);
        ShowView(product.rewardTag);
        base.Init(obj, onInitComplete);
    }

    void ShowView(string rewardTag)
    {
        var look = Array.Find(viewSettings, look => look.offerType == offerSettings.offerType) ?? viewSettings[0];
        backgroundImage.Paint = look.paint;
        UtilsUI.Load(picture, offerSettings.image);
        offerView?.Object.Destroy();
        offerView = look.view.Copy(viewContainer);
        offerView.Setup(this, offerSettings, rewardTag);
    }

    public override void Activate()
    {
        base.Activate();
        settings.showRules.SetParams();
        OfferReport.Shown(offerSettings.id, settings.source);
        closeButton.Active = settings.showRules.instantShowCloseButton;
        if (!closeButton.Active) Run(ShowCloseButton());
    }

    IEnumerator<Wait> ShowCloseButton()
    {
        yield return Wait.Seconds(closeDelay);
        closeButton.Active = true;
    }

    // ---- the remaining time

    /// <summary>The offer's time starts when it is first shown. After it has ended, the next showing starts the last chance.</summary>
    void StartTime()
    {
        var (timer, now) = (UserProfile.GetOfferEndShowTimer(offerSettings.id), Utils.GetCurrentTime());
        if (offerSettings.HasDiscount || !offerSettings.stayInShopForever)
        {
            if (timer == null && offerSettings.stayInShopTime > 0)
                UserProfile.SetOfferEndShowTimestamp(offerSettings.id, now + offerSettings.stayInShopTime, false);
            else if (timer is { isLastChance: false } && timer.timerEnds < now)
                UserProfile.SetOfferEndShowTimestamp(offerSettings.id, now + offerSettings.stayInShopExtraTime, true);
            timer = UserProfile.GetOfferEndShowTimer(offerSettings.id);
        }
        if (ShopContentList.Get(offerSettings.id)!.IsGift)
        {
            timerContainer.Object.Active = true;
            timerContainer.StartTimer(now + Utils.GetNextDayTimeLeft(), Utils.FormatTimeForDailyProduct, End);
            return;
        }
        timerContainer.Object.Active = timer?.timerEnds > now;
        if (timerContainer.Object.Active) timerContainer.StartTimer(timer!.timerEnds, Utils.FormatTimeForDailyProduct, OnTimeOver);
    }

    /// <summary>The dialog stays open with the current price. An open question is closed, since its answer may no longer be possible.</summary>
    void OnTimeOver()
    {
        timerContainer.Object.Active = false;
        offerPrice.buyButton.UpdatePrice();
        if (isAsked) modalWindow.Close();
        isAsked = false;
    }

    // ---- accepting and leaving

    public void AcceptOffer()
    {
        OfferReport.Accepted(offerSettings.id);
        offerPrice.Buy(OnOfferPurchased);
    }

    /// <summary>The reward opens in place of the offer, which may have ended by itself while the player was paying.</summary>
    void OnOfferPurchased(Reward reward, List<RewardAdditionalData>? additionalRewards)
    {
        isAccepted = true;
        DialogController.PutDialogInStack(new(Dialog.RewardRemastered, new RewardVisualData(reward, additionalRewards, AdditionalViewType.None)));
        End();
        DialogController.OpenDialogFromStack();
    }

    /// <summary>Asks the player at most once before he leaves.</summary>
    public override bool RequestDeactivation()
    {
        if (isAccepted || isAsked) return true;
        if (!closeButton.Active) return false;
        isAsked = true;
        return !offerView!.AskBeforeLeaving();
    }

    public override void Deactivate()
    {
        if (!isAccepted) OfferReport.Declined(offerSettings.id);
        base.Deactivate();
        onCloseAction?.Invoke();
    }
}

/*
 * Turns a shop product into a visible card with contents, background and sale markers; the other
 * parts of the class add price and timers. Configure is the entry point, and its order matters:
 * the label, picture and sale markers read what the reward step has set. Afterwards
 * ConfigureRewardCards refreshes changed contents and UpdateSales redraws the markers. A click
 * reaches the callback given to Configure.
 */
namespace Brinewake.Lobby.Shop;

/// <summary>A product in the shop, with its contents and price. The dialog handles the purchase.</summary>
public sealed partial class ShopCard : Component
{
    /// <summary>The card background for one category.</summary>
    public sealed record VariantDesign
    {
        public ShopCategory category;
        public required PaintKey mainCard;
    }

    ShopProduct shopProduct = null!;
    Action<ShopCard>? onCardClick;
    Action? onInited;
    AdsService? adsService;
    SalesController salesController = null!;
    /// <summary>
    /// ShowReward sets the first two, which exclude each other: the sole content is a currency or
    /// points, or it is an item with its own card. The third is set by SetRewardSummary and stays
    /// set, so the given reward is not replaced by the table's.
    /// </summary>
    bool isOnlyResource, singleItem, isRewardGiven;
    RewardCardBase? singleRewardCard;

    public required Rect mainCardImage;
    public required LocalizationKey label;
    public required Image productIcon;
    public required SceneObject iconContainer, singleProductContainer, rewardsContainer, saleLabel, discountLabel, discountsContainer,
        giftSaleObject, notificator;
    public required LocalizationKey saleLabelText;
    public required Text discountLabelText;
    public SceneObject? descriptionLabel;
    public LocalizationKey? descriptionLabelText, restockKey;
    public SceneObject? restockLabel;
    public required RewardCard softOrHardReward;
    public required Template<RewardCard> rewardCardPrefab;
    public required ShopRewardCardProvider rewardCardProvider;
    public List<SceneObject> bonusObjects = [];
    public Text? bonusCountText, bonusPercentText;
    public Image? bonusImage;
    /// <summary>The first is used for categories without their own.</summary>
    public List<VariantDesign> variantDesigns = [];

    public ShopProduct Product => shopProduct;
    public string ProductId => shopProduct.id;
    public string InAppProductId => shopProduct.androidId;
    public string ProductName => shopProduct.name;
    public ShopCategory Category => shopProduct.category;
    public PurchasePriceType PriceType => shopProduct.priceType;
    public string RewardTag => shopProduct.rewardTag;
    public List<RewardItemData> RewardSummary { get; private set; } = [];

    void Construct(AdsService? adsService, SalesController salesController) =>
        (this.adsService, this.salesController) = (adsService, salesController);

    /// <summary>Call before Configure to show this reward instead of the table's.</summary>
    public void SetRewardSummary(RewardSummary summary) => (RewardSummary, isRewardGiven) = (summary.items, true);

    public void Configure(ShopProduct product, Action<ShopCard> onCardClick, Action onInited)
    {
        (shopProduct, this.onCardClick, this.onInited) = (product, onCardClick, onInited);
        // Clears both countdowns first; Count shows a container again only if the new product
        // needs it.
        HideTimers();
        SetupContent(product);
        // Needs at least one entry in variantDesigns, since the first is the fallback.
        mainCardImage.Paint = (variantDesigns.Find(design => design.category == product.category) ?? variantDesigns[0]).mainCard;
        UpdateNotificator();
        // Comes after SetupContent because a bonus sale reads the first line of RewardSummary to
        // work out its extra amount.
        UpdateSales();
        // A card not in use gets its timers from OnEnabled instead.
        if (Object.InUse) StartTimers();
    }

    // ---- the contents

    void SetupContent(ShopProduct product)
    {
        restockLabel?.Active = product.priceType == PurchasePriceType.Time;
        if (product.priceType == PurchasePriceType.Time) restockKey?.Localize(Utils.FormatFixedTimeForFreeProduct(product.RestockTime));
        Show(saleLabel, saleLabelText, product.saleLabel);
        if (descriptionLabel != null) Show(descriptionLabel, descriptionLabelText!, product.description);
        if (!isRewardGiven) RewardSummary = product.GetContents();
        ShowReward(product);
        // GetConfirmationText looks at the first line of RewardSummary, so the contents must be
        // set by now.
        label.SetTextId(GetConfirmationText());
        PriceSetup(product);
        // ImageOf depends on isOnlyResource, which ShowReward has just set.
        ProductView.LoadPicture(ImageOf(product), OnIconLoaded);
    }

    /// <summary>
    /// An empty key hides the part and leaves its text untouched.
    /// </summary>
    static void Show(SceneObject part, LocalizationKey text, string key)
    {
        part.Active = key.Length > 0;
        if (key.Length > 0) text.SetTextId(key);
    }

    void ShowReward(ShopProduct product)
    {
        // A bundle still looks like one if the player would only receive the coins in it.
        var isBundle = product.IsBattlePass || !isRewardGiven && RewardTemplateList.GetByTag(product.rewardTag).Count > 1;
        // Exactly one line and no bundle gives a value here; otherwise it is null, both flags
        // below become false and the reward cards are listed. A single line of Soft, for example,
        // sets isOnlyResource and fills softOrHardReward.
        var only = !isBundle && RewardSummary is [var line] ? line : null;
        isOnlyResource = only?.GetItemType is RewardItemType.Soft or RewardItemType.Hard or RewardItemType.BattlePassPoints
            or RewardItemType.CaptainMedals or RewardItemType.DailyTaskPoints;
        singleItem = only is { IsFamousItem: true } && IsShownAlone(only.GetItemType);
        // ShowReward can run again for changed contents, so the earlier card is removed before
        // another is created.
        singleRewardCard?.Object.Destroy();
        singleRewardCard = singleItem ? rewardCardProvider.CreateCard(only!, singleProductContainer) : null;
        softOrHardReward.Object.Active = isOnlyResource;
        // A pure currency reward goes without the product name, except for Tapjoy products, whose
        // amount is blanked below.
        label.Object.Active = !isOnlyResource || product.IsTapjoy;
        iconContainer.Active = !singleItem;
        if (isOnlyResource) softOrHardReward.Setup(only!, true);
        // The partners' payment is only known there.
        if (product.IsTapjoy) softOrHardReward.SetValue("");
        // The product's picture already shows a single chest.
        rewardsContainer.Active = only == null && !product.IsBattlePass;
        if (rewardsContainer.Active) ShowRewardCards();
    }

    /// <summary>
    /// These kinds get a reward card in place of the product picture; a single item of another kind
    /// keeps the picture.
    /// </summary>
    static bool IsShownAlone(RewardItemType type) =>
        type is RewardItemType.Fragment or RewardItemType.RandomFragment or RewardItemType.SpecificFragment or RewardItemType.RandomCaptainFragment
            or RewardItemType.Booster or RewardItemType.RandomBooster or RewardItemType.RandomShipFragment or RewardItemType.Amulet
                or RewardItemType.RandomAmulet or RewardItemType.GearRandom or RewardItemType.Gear;

    /// <summary>The contents change with the player's level and fragments.</summary>
    public void ConfigureRewardCards()
    {
        if (isRewardGiven) return;
        var contents = shopProduct.GetContents();
        // Compares the lines by their text and in order, so the same lines in another order count
        // as a change. Equal contents return early, which spares the existing cards from being
        // rebuilt.
        if (contents.Select(line => $"{line}").SequenceEqual(RewardSummary.Select(line => $"{line}"))) return;
        RewardSummary = contents;
        ShowReward(shopProduct);
    }

    void ShowRewardCards()
    {
        // Without this, a second call would add the new cards to the old ones.
        rewardsContainer.DestroyChildren();
        foreach (var line in RewardSummary)
        {
            var card = rewardCardPrefab.Copy(rewardsContainer);
            card.hidePlusOnValue = true;
            card.Setup(line, true);
            card.ActivateFragments(false);
        }
    }

    /// <summary>Daily currency products use the picture of their currency.</summary>
    string ImageOf(ShopProduct product) =>
        !isOnlyResource || !UserProfile.IsEverydayProduct(product) ? product.image : RewardSummary[0].GetItemType switch
        {
            RewardItemType.Hard => "shop_hard1",
            RewardItemType.BattlePassPoints => "battle_pass_points_0",
            RewardItemType.CaptainMedals => "shop_captain_medals0",
            _ => "shop_soft1",
        };

    void OnIconLoaded(Sprite icon)
    {
        // Loading may finish after the card has been destroyed, and then the picture must not be
        // set.
        if (this.Exists()) productIcon.Sprite = icon;
        // The shop waits for the pictures of all cards, even of those removed meanwhile.
        onInited?.Invoke();
    }

    /// <summary>The product name in the purchase question. A daily item uses its own name.</summary>
    public string GetConfirmationText() =>
        Category == ShopCategory.Everyday && RewardSummary is [{ IsFamousItem: true } thing, ..]
        && Utils.GetTemplateById(thing.GetItemID) is IUIHelper shown ? shown.GetLocalizationNameKey() : ProductName;

    // ---- markers

    public void UpdateNotificator() => notificator.Active = UserProfile.CanGetProductForFree(ProductId);
    /// <summary>
    /// Both must hold: the product's own rule for today, and that the player has not already taken
    /// it as a gift.
    /// </summary>
    public bool CanBeSellingToday() => shopProduct.CanBeSellingToday() && !UserProfile.IsGiftTaken(shopProduct);

    public void UpdateSales()
    {
        // The three resets come first because UpdateCard only adds markers; without them the badge
        // of an ended sale would remain.
        SetupGiftSale(false);
        UpdateDiscountValue("");
        UpdateForHardPackBonus("", "");
        // If several sales of one kind apply to the card, the last in the list determines the
        // marker.
        foreach (var sale in salesController.ActiveSales) sale.UpdateCard(this);
        iapBuyButton.UpdatePrice();
    }

    public void SetupGiftSale(bool value) => giftSaleObject.Active = value;

    public void UpdateDiscountValue(string text)
    {
        // An empty text stands for no discount and hides the label.
        discountLabel.Active = text.Length > 0;
        discountLabelText.Value = text;
        // The container serves both labels, so it is set after discountLabel and stays visible
        // while either is shown. The saleLabel state comes from SetupContent, which therefore has
        // to run earlier.
        discountsContainer.Active = saleLabel.Active || discountLabel.Active;
    }

    public void UpdateForHardPackBonus(string bonus, string percent)
    {
        // An empty bonus hides these objects, which is how UpdateSales resets them.
        foreach (var part in bonusObjects) part.Active = bonus.Length > 0;
        bonusCountText?.Value = bonus;
        bonusPercentText?.Value = percent;
        // Takes the icon from softOrHardReward, so the card's reward has to be set up before the
        // bonus.
        bonusImage?.Sprite = softOrHardReward.IconSprie;
    }
}

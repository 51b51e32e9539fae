/*
 * Builds the product cards, sorts them into category sections and keeps them current while the
 * shop is open. Init waits for the daily products, creates or reloads the cards and reports
 * completion once all cards are ready; Activate then starts the timers, refreshes the visible
 * state and scrolls to the active tab. Global events lead back to ShowState or ReloadShopContent.
 * The products list is shared with the parts for ads, buying and navigation, which depend on its
 * order and on each card's Active flag.
 */
namespace Brinewake.Lobby.Shop;

/// <summary>
/// The shop: one scrolling strip with all products by category. The cards are kept between visits; only the daily products are created again.
/// </summary>
public sealed partial class ShopDialog : WindowDialog
{
    /// <summary>
    /// Kept in the order of categoryContainers, since the card numbers used for scrolling are
    /// counted along this list.
    /// </summary>
    readonly List<ShopCard> products = [];
    WaitingScreen waitingScreen = null!;
    ModalWindow modalWindow = null!;
    PopupHintWindow popupHintMessage = null!;
    QuickRewardHandler quickRewardHandler = null!;
    ProductRewardPresenter rewardPresenter = null!;
    AdsService adsService = null!;
    SalesController salesController = null!;
    TopDataPanel.State topPanelStatus;
    bool isProductLoaded, isInited;
    /// <summary>
    /// The number of cards that have been requested but have not yet reported that they are ready.
    /// </summary>
    int cardsInitProgress;
    Action? onInitComplete;

    public List<ShopCategoryContainer> categoryContainers = [];
    public List<ShopCategoryButton> categoryButtons = [];
    public required Template<ShopCard> smallCard, largeCard;
    public ShopCategory defaultCategory;

    void Construct(WaitingScreen waitingScreen, ModalWindow modalWindow, PopupHintWindow popupHintMessage, QuickRewardHandler quickRewardHandler,
        ProductRewardPresenter rewardPresenter, AdsService adsService, SalesController salesController, TapjoyService? tapjoyService) =>
        (this.waitingScreen, this.modalWindow, this.popupHintMessage, this.quickRewardHandler, this.rewardPresenter, this.adsService,
            this.salesController, this.tapjoyService) =
        (waitingScreen, modalWindow, popupHintMessage, quickRewardHandler, rewardPresenter, adsService, salesController, tapjoyService);

    // ---- opening

    public override void Init(object? obj, Action onInitComplete)
    {
        topPanelStatus = TopDataPanel.SaveState();
        // Cards may report while OnProductsKnown is still running, so isInited holds back
        // completion until the tabs are set up too.
        Object.Active = isInited = false;
        this.onInitComplete = onInitComplete;
        waitingScreen.Enable();
        tapjoyService?.SetContentRequestCallback(HandleOfferwallContentRequest);
        // The daily products must be known before any card is created, because both ProductFilter
        // and CreateCard read them.
        if (UserProfile.IsNewDailyProductsViewed) OnProductsKnown(obj);
        else UserProfile.UpdateEverydayProducts(false, () =>
        {
            UserProfile.IsNewDailyProductsViewed = true;
            OnProductsKnown(obj);
        });
    }

    void OnProductsKnown(object? obj)
    {
        if (isProductLoaded) ReloadShopContent();
        else LoadShopContent();
        // The category stays the default for later visits that do not pass one.
        if (obj is ShopCategory category) defaultCategory = category;
        foreach (var button in categoryButtons) button.Init(() => FilterProducts(true));
        ActivateButton(defaultCategory);
        // The base class gets an empty callback because TryToFinish reports completion, which may
        // have to wait for cards.
        base.Init(obj, () => { });
        isInited = true;
        TryToFinish();
    }

    void OnProductCardInited()
    {
        cardsInitProgress--;
        // A card can finish loading after the shop has been destroyed; then only the count
        // changes.
        if (this.Exists()) TryToFinish();
    }

    void TryToFinish()
    {
        if (cardsInitProgress > 0 || !isInited || onInitComplete is not { } finish) return;
        // Cleared before the call, so later reports from cards, such as after a daily reload,
        // cannot finish the opening twice.
        onInitComplete = null;
        waitingScreen.Disable();
        finish();
    }

    public override void Activate()
    {
        base.Activate();
        StartTimers();
        // Comes before the scrolling, because it decides which cards are visible and thus where
        // each section lies.
        ShowState();
        // While a card is selected the strip stays where it is, so the player keeps sight of the
        // purchase.
        if (selectedCard == null) FilterProducts(false);
        UpdateAdsButtons();
    }

    protected override void OnEnabled()
    {
        this.Listen(GlobalEvents.DataChanged, ShowState);
        this.Listen(GlobalEvents.EndOfDay, () => UserProfile.UpdateEverydayProducts(false, OnDailyProductsUpdate));
        this.Listen(GlobalEvents.BattlePassTimerUpdate, OnBattlePassTimerUpdate);
        adsService.onAdsLoaded += OnAdsLoaded;
    }

    /// <summary>
    /// The service holds a plain event, so without this it would go on calling a disabled shop.
    /// </summary>
    protected override void OnDisabled() => adsService.onAdsLoaded -= OnAdsLoaded;

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowCaptainMedals(true);
        TopDataPanel.ShowExperiencePanel(false);
        TopDataPanel.ShowShopButton(false);
    }

    public override void Deactivate()
    {
        ResetSelectedCard();
        // Returns the top panel to the state saved in Init, undoing ConfigureTopPanel.
        TopDataPanel.RestoreState(topPanelStatus);
        base.Deactivate();
        onCloseAction?.Invoke();
    }

    // ---- choosing the products

    bool ProductFilter(ShopProduct product) => product.category switch
    {
        _ when product.IsTapjoy => IsOfferwallSold,
        _ when product.IsOffer => false,
        ShopCategory.Everyday => UserProfile.EverydayProducts.ContainsKey(product.id),
        _ => !(product.IsBattlePass && UserProfile.Instance.battlePass is { purchased: true }),
    };

    static bool IsSeasonOpen => UserProfile.Instance.battlePass != null && UserProfile.HasFunction(Functions.BattlePass);

    /// <summary>
    /// Hides products whose contents the player cannot use yet. The first matching rule decides:
    /// any booster in the reward requires the booster function, while the captain and ship rules
    /// apply only if the reward holds nothing else. Gear together with coins is therefore available
    /// early.
    /// </summary>
    static bool ProductIsAvailable(ShopCard card)
    {
        if (card.Category == ShopCategory.Pass && !IsSeasonOpen
            || card.Product.IsBattlePass && UserProfile.Instance.battlePass is { purchased: true })
            return false;
        var reward = new RewardSummary(card.RewardTag);
        if (reward.IsAnyBoostersInReward()) return UserProfile.HasFunction(Functions.Boosters);
        // A reward tag without contents says nothing about required functions, so the product is
        // let through.
        if (reward.IsEmpty()) return true;
        if (reward.IsRewardWithSingleType(RewardItemType.RandomCaptainFragment)) return UserProfile.HasFunction(Functions.Captains);
        var isForShips = reward.IsRewardWithSingleType(RewardItemType.Gear) || reward.IsRewardWithSingleType(RewardItemType.GearRandom)
            || reward.IsOnlyShipFragments();
        return !isForShips || UserProfile.HasFunction(Functions.ShipParametersUpgrade);
    }

    static bool IsShown(ShopCard card) => card.CanBeSellingToday() && ProductIsAvailable(card);

    static bool IsLargeCard(ShopProduct product) => product.category switch
    {
        ShopCategory.Pass => !new RewardSummary(product.rewardTag).IsRewardWithSingleType(RewardItemType.BattlePassPoints),
        ShopCategory.Hard or ShopCategory.Soft or ShopCategory.Everyday or ShopCategory.Medals => false,
        _ => true,
    };

    // ---- creating the cards

    void LoadShopContent()
    {
        CreateCards(ShopContentList.AllFiltered(ProductFilter));
        isProductLoaded = true;
    }

    void CreateCards(IEnumerable<ShopProduct> wanted)
    {
        // The sort is stable, so products of one category keep the order of the content list. The
        // array also fixes the count before any card is created.
        var sorted = wanted.OrderBy(product => product.category).ToArray();
        // Raised by the full number before the first card is made; a card that reports at once
        // would otherwise bring the count to 0 too early. It is added to, since cards of an
        // earlier call may still be loading.
        cardsInitProgress += sorted.Length;
        foreach (var product in sorted) products.Add(CreateCard(product));
        var places = categoryContainers.ConvertAll(container => container.Category);
        // Old and new cards are sorted together by section. A category without a section gets
        // index -1 and comes first, which agrees with GetCategory falling back to the first
        // section.
        var ordered = products.OrderBy(card => places.IndexOf(CategoryOf(card))).ToArray();
        products.Clear();
        products.AddRange(ordered);
        RecalculateCategoryFromNumberData();
    }

    ShopCard CreateCard(ShopProduct product)
    {
        var (container, isLarge) = (GetCategory(CategoryOf(product.category)), IsLargeCard(product));
        var card = (isLarge ? largeCard : smallCard).Copy(isLarge ? container.BigCardContainer : container.SmallCardContainer);
        // The contents of a daily product come from the player's profile, not from the product.
        // The lookup cannot miss, because ProductFilter admits only daily products with an entry.
        // The summary is set before Configure.
        if (product.category == ShopCategory.Everyday) card.SetRewardSummary(new RewardSummary(UserProfile.EverydayProducts[product.id].Reward));
        if (product.IsTapjoy) card.SetRewardSummary(new RewardSummary(new Reward { hardCash = 1 }));
        card.Configure(product, product.IsTapjoy ? OnTapjoyClick : OnCardClick, OnProductCardInited);
        // A first, partial test; UpdateCards applies the full IsShown rule.
        card.Object.Active = card.CanBeSellingToday();
        return card;
    }

    /// <summary>
    /// Removes all daily cards and any others no longer available, then creates what is missing.
    /// Daily cards are replaced even if their ids stay the same, because their rewards may differ.
    /// </summary>
    void ReloadShopContent()
    {
        // Loops over a copy because cards are removed from the list on the way.
        foreach (var card in products.ToArray())
        {
            if (card.Category != ShopCategory.Everyday && ProductIsAvailable(card)) continue;
            if (card == selectedCard) ForgetSelectedCard();
            products.Remove(card);
            // Hidden first, so that UpdateContainer does not count the card should it still be
            // among the children.
            card.Object.Active = false;
            card.Object.Destroy();
        }
        // More products may have become available since the last visit.
        var known = products.Select(card => card.ProductId).ToHashSet();
        // Ids that still have a card are left out, which prevents duplicates.
        CreateCards(ShopContentList.AllFiltered(ProductFilter).Where(product => !known.Contains(product.id)));
    }

    /// <summary>Medals are listed with the coins.</summary>
    static ShopCategory CategoryOf(ShopCategory category) => category == ShopCategory.Medals ? ShopCategory.Soft : category;
    static ShopCategory CategoryOf(ShopCard card) => CategoryOf(card.Category);
    ShopCategoryContainer GetCategory(ShopCategory category) =>
        categoryContainers.Find(container => container.Category == category) ?? categoryContainers[0];

    // ---- changes while the shop is open

    void StartTimers()
    {
        // All timers are cleared first, so the pass section loses its countdown when there is no
        // battle pass any more.
        foreach (var container in categoryContainers) container.DisableTimer();
        if (UserProfile.Instance.battlePass != null) GetCategory(ShopCategory.Pass).EnableTimer(UserProfile.GetBattlePassDelayTimer());
        GetCategory(ShopCategory.Everyday).EnableTimer(Utils.GetNextDayTimeLeft());
    }

    void ShowState()
    {
        // Must run first, since the badges on the tabs count only cards that are active.
        UpdateCards();
        UpdateCategories();
    }

    void UpdateCards()
    {
        foreach (var card in products)
        {
            card.ConfigureRewardCards();
            card.Object.Active = IsShown(card);
            card.UpdateSales();
            card.UpdateAffordability();
        }
        // A tab is shown only if its category has a visible card. This and the two steps below
        // read the Active flags set in the loop above.
        foreach (var button in categoryButtons)
            button.Object.Active = products.Exists(card => CategoryOf(card) == button.Category && card.Object.Active);
        foreach (var container in categoryContainers) container.UpdateContainersState();
        RecalculateCategoryFromNumberData();
    }

    public void UpdateCategories()
    {
        UpdateFreeProductNotifications();
        UpdateSalesTimers();
    }

    void UpdateFreeProductNotifications()
    {
        foreach (var card in products) card.UpdateNotificator();
        // Medals count towards the tab of the coins through CategoryOf, and hidden cards never
        // light a badge.
        foreach (var button in categoryButtons)
            button.ShowFreeProductNotificator(products.Exists(card => CategoryOf(card) == button.Category && card.Object.Active
                && UserProfile.CanGetProductForFree(card.ProductId)));
    }

    void UpdateSalesTimers()
    {
        foreach (var container in categoryContainers)
        {
            // If several sales apply, the header announces that of the first card, which is seen beside it.
            var sale = products.Where(card => CategoryOf(card) == container.Category)
                .Select(card => salesController.ActiveSales.Find(sale => sale.CanBeApplied(card.Product))).FirstOrDefault(sale => sale != null);
            // The other branch clears the header, so a sale that has ended does not stay on show.
            if (sale != null) sale.UpdateCategory(container);
            else container.SetupCategorySale(ShopCategorySales.SaleType.None, 0, "");
        }
    }

    void OnDailyProductsUpdate()
    {
        // Tells the next Init that the daily products are already loaded, so it does not request
        // them again.
        UserProfile.IsNewDailyProductsViewed = true;
        ReloadShopContent();
        StartTimers();
    }

    void OnBattlePassTimerUpdate()
    {
        // Drops pass cards when the season has closed and adds those of a new one; the countdown
        // is then started from the current battle pass.
        ReloadShopContent();
        StartTimers();
    }
}

namespace Brinewake.Game.Tests.Shop;

/// <summary>A rich player in the complete game. For everything that he buys, price and contents must match the card.</summary>
public class ShopTests
{
    const string NewShip = "ship_frigate_heron";

    PlayedGame game = null!;

    static ProfileData Player => UserProfile.Instance;
    static DialogController Dialogs => LobbyUI.Instance.DialogController;
    ShopDialog Shop => game.World.Root.Find<ShopDialog>()!;
    IEnumerable<ShopCard> Cards => Shop.Object.FindAll<ShopCard>();

    [SetUp]
    public void Open()
    {
        game = new();
        game.Start(seed: 1);
        game.Until(() => game.Scene == "LobbyScene" && !LobbyUI.Instance.ScreenChanging && !ServerConnection.IsBusy, "the lobby");
        var record = ServerConnection.Instance.simulator.userData.profile;
        (Player.softCash, Player.hardCash, Player.level) = (record.softCash, record.hardCash, record.level) = (100_000, 10_000, 12);
        (record.battlePass, Player.battlePass) = (new ServerBattlePassData("season_december"), new BattlePassData { id = "season_december" });
        Player.TryUpdateAvailableFunctions(false);
        Player.availableFunctions = [.. Player.availableFunctions!, Functions.BattlePass];
        record.productsInfo.everydayProductsRefreshTime = 0;
        UserProfile.UpdateEverydayProducts(false);
        game.Until(() => !ServerConnection.IsBusy, "the products of his level");
    }

    [TearDown] public void Close() => game.Dispose();

    void OpenShop(ShopCategory category)
    {
        Dialogs.OpenShop(category);
        game.Until(() => Dialogs.CurrentDialog is ShopDialog { IsOpened: true }, "the shop");
    }

    [Test]
    public void A_shop_that_is_open_stays_open_and_shows_what_is_asked_for()
    {
        OpenShop(ShopCategory.Hard);
        var isReopened = false;
        GlobalEventManager.Subscribe(GlobalEvents.DialogOpened, () => isReopened = true);
        OpenShop(ShopCategory.Soft);
        game.Pass(1);
        Assert.That((isReopened, ShopCategoryButton.activeButton?.Category), Is.EqualTo((false, ShopCategory.Soft)));
    }

    /// <summary>Players who need no more fragments of something receive coins instead, and the card must say so.</summary>
    static void FillStores()
    {
        var record = ServerConnection.Instance.simulator.userData.profile;
        foreach (var part in ShopContentList.Iterator.SelectMany(product => RewardTemplateList.GetByTag(product.rewardTag))
            .Where(row => row.type == RewardItemType.SpecificFragment).Select(row => row.value).Append(NewShip).Distinct())
        {
            var nearlyAll = RewardSimulator.GetFragmentsRestCost(record, part) - 10;
            record.itemFragmentsData.Add(part, nearlyAll);
            Player.itemFragments.Add(part, nearlyAll);
        }
    }

    [TestCase(false), TestCase(true)]
    public void Every_product_is_bought_once(bool byARichPlayer)
    {
        if (byARichPlayer) FillStores();
        OpenShop(ShopCategory.Everyday);
        var bought = new List<string>();
        while (Cards.FirstOrDefault(card => card.Object.Active && !bought.Contains(card.ProductId)) is { } card)
        {
            bought.Add(card.ProductId);
            Buy(card);
        }
        var sold = ShopContentList.Iterator.Where(product => product.category is not (ShopCategory.SpecialOffer or ShopCategory.AdaptiveOffer))
            .Select(product => product.id).ToList();
        // The larger season ticket is not offered to players who already have a ticket.
        sold.Remove("bp_premium_plus");
        Assert.That(bought, Is.EquivalentTo(sold));
        Assert.That(Player.battlePass!.purchased);
    }

    void Buy(ShopCard card)
    {
        var (soft, hard, isInMoney) = (Player.softCash, Player.hardCash, card.PriceType == PurchasePriceType.InApp);
        var parts = new Dictionary<string, int>(Player.itemFragments.fragments);
        var (price, shown, id) =
            (isInMoney || card.PriceType == PurchasePriceType.Time ? 0 : card.Price, card.RewardSummary.ToList(), card.ProductId);
        Shop.GoToCategory(card.Category == ShopCategory.Medals ? ShopCategory.Soft : card.Category);
        card.OnCardClick();
        card.OnCardClick();
        if (isInMoney) game.Press("takeIt");
        else if (price > 0) game.Press("contextButton");
        game.Until(() =>
        {
            if (game.CanPress("nextStepButtonContainer")) game.Press("nextStepButtonContainer");
            return !ServerConnection.IsBusy && Dialogs is { CurrentDialog: ShopDialog, DialogChanging: false }
                && UserProfile.DeferredRecourcesReward.IsEmpty && !Window.IsOpened && !IsTaken(card);
        }, $"the end of the purchase of {id}");
        var (gotSoft, gotHard) = (AmountOf(shown, RewardItemType.Soft), AmountOf(shown, RewardItemType.Hard));
        var record = ServerConnection.Instance.simulator.userData.profile;
        Assert.That((record.softCash, record.hardCash), Is.EqualTo((Player.softCash, Player.hardCash)), id);
        if (shown.Exists(line => line.GetItemType == RewardItemType.LootBox)) return;
        var (paidSoft, paidHard) = card.PriceType == PurchasePriceType.Soft ? (price, 0) : (0, price);
        Assert.That((Player.softCash - soft, Player.hardCash - hard), Is.EqualTo((gotSoft - paidSoft, gotHard - paidHard)), id);
        foreach (var line in shown.Where(line => line.GetItemType == RewardItemType.SpecificFragment))
            Assert.That(Player.itemFragments.GetCount(line.GetItemID) - parts.GetValueOrDefault(line.GetItemID), Is.EqualTo(line.GetMinItemsCount),
                $"{id}: {line.GetItemID}");
    }

    /// <summary>
    /// Compares the contents shown in the question with those received. Offers for a ship use the player's own one, whatever the table says.
    /// </summary>
    [TestCase(false), TestCase(true)]
    public void An_offer_gives_what_the_question_shows(bool toARichPlayer)
    {
        if (toARichPlayer) FillStores();
        foreach (var product in ShopContentList.AllFiltered(product => product.category is ShopCategory.SpecialOffer or ShopCategory.AdaptiveOffer))
        {
            if (product.category == ShopCategory.AdaptiveOffer) MakeOffer(product.id["adaptive_ship_".Length..]);
            var shown = product.GetContents();
            // The contents of chests are random.
            if (shown.Exists(line => line.GetItemType == RewardItemType.LootBox)) continue;
            Reward? got = null;
            Dialogs.BuyInStore(product, new("", 0), (reward, _) => got = reward);
            game.Press("takeIt");
            game.Until(() => got != null && Dialogs is { DialogChanging: false, DialogClosing: false }, "the goods of " + product.id);
            Assert.That(Print(new RewardSummary(got).items), Is.EquivalentTo(Print(shown)), product.id);
            UserProfile.AddReward(got, false);
        }
    }

    [Test]
    public void The_free_product_tells_the_right_time_after_the_computer_has_slept()
    {
        OpenShop(ShopCategory.Everyday);
        game.Pass(TimeSpan.FromHours(1));
        game.Pass(2);
        Assert.That(Cards.Where(card => card.freeProductTimerContainer is { InUse: true }).Select(card => card.freeProductTimer!.Value),
            Is.Not.Empty.And.All.EqualTo(Utils.FormatTimeForDailyProduct(Utils.GetNextDayTimeLeft())));
    }

    [TestCase("offer_captain_sparks"), TestCase("offer_ship_osprey")]
    public void Nobody_is_offered_what_he_has(string id)
    {
        var offer = OffersExtraList.Get(id);
        Assert.That(UserProfile.IsOfferSold(offer), Is.False);
        Player.captains = [.. Player.captains, new CaptainData("captain_sparks", 1)];
        Player.ships.Add(new ShipData("ship_frigate_osprey"));
        Assert.That(UserProfile.IsOfferSold(offer));
    }

    [Test]
    public void An_offered_ship_has_the_places_that_it_tells()
    {
        Dialogs.OpenDialog(new(Dialog.Offer,
            new OfferDialog.Settings(OffersShowRulesTemplateList.Get("offer_ship_osprey"), OfferDialog.Source.Manual)));
        game.Until(() => game.CanPress("buyButton"), "the offer");
        var places = new ShipData("ship_frigate_osprey").slots.Where(slot => !slot.LockedForEquip).ToLookup(slot => slot.requiredUpgrade > 0);
        Assert.That(game.World.Root.Find<ShipOfferContentPanel>()!.slotsCount.Value, Is.EqualTo($"{places[false].Count()} +{places[true].Count()}"));
    }

    [TestCase(false), TestCase(true)]
    public void An_offer_that_comes_by_itself_is_seen_before_it_closes(bool isAskedFor)
    {
        Dialogs.OpenDialog(new(Dialog.Offer,
            new OfferDialog.Settings(new() { offerId = "offer_start", instantShowCloseButton = isAskedFor }, OfferDialog.Source.Trigger)));
        game.Until(() => Dialogs.CurrentDialog is OfferDialog { IsOpened: true }, "the offer");
        game.Type(Key.Escape);
        Assert.That(Dialogs.CurrentDialogName == Dialog.Offer, Is.EqualTo(!isAskedFor));
    }

    /// <summary>The trial ends the offer while the player is being asked for the money.</summary>
    [TestCase("takeIt"), TestCase("notNow")]
    public void An_offer_is_gone_after_its_trial_began(string answer)
    {
        Dialogs.OpenDialog(new(Dialog.Offer,
            new OfferDialog.Settings(new() { offerId = "offer_ship_osprey", instantShowCloseButton = true }, OfferDialog.Source.Manual)));
        game.Until(() => Dialogs.CurrentDialog is OfferDialog { IsOpened: true }, "the offer");
        Dialogs.CloseCurrentDialog();
        Window.OnContextButtonPressed();
        ((OfferDialog)Dialogs.CurrentDialog!).AcceptOffer();
        game.Until(() => !ServerConnection.IsBusy, "the trial");
        game.Press(answer);
        game.Pass(1);
        Assert.That(game.World.Root.FindAll<AbstractDialog>().Where(dialog => dialog is OfferDialog or StoreConfirmDialog && dialog.Object.Active), Is.Empty);
        game.ComeHome();
        Assert.That(UserProfile.IsShipTrial(Player.activeShip), Is.EqualTo(answer == "notNow"));
    }

    static IEnumerable<string> Print(List<RewardItemData> lines) =>
        lines.Select(line => $"{line.GetItemType} {line.GetItemID} {line.GetMinItemsCount}");

    static void MakeOffer(string type)
    {
        var offer = new ServerShipAdaptiveOfferData
        {
            type = type,
            shipId = NewShip,
            firstGearId = ShipGearList.Iterator.First().id,
            secondGearId = ShipGearList.Iterator.Last().id,
            endTime = Utils.GetCurrentTime() + 100,
        };
        ServerConnection.Instance.simulator.userData.profile.productsInfo.adaptiveShipOfferData = offer;
        Player.shipAdaptiveOfferData = offer.ToClientData();
    }

    ModalWindow Window => game.World.Root.Find<ModalWindow>()!;
    static bool IsTaken(ShopCard card) =>
        card.Exists() && card.Object.Active && !card.buyButton.Interactable && card.buyButton.Rect.Paint == card.normalPriceImage;
    static int AmountOf(List<RewardItemData> lines, RewardItemType type) =>
        lines.Where(line => line.GetItemType == type).Sum(line => line.GetMinItemsCount);

    [Test]
    public void A_declined_purchase_gives_the_card_back()
    {
        OpenShop(ShopCategory.Everyday);
        var card = Cards.First(card => card.ProductId == "bp_premium");
        card.OnCardClick();
        game.Press("notNow");
        game.Until(() => card.iapBuyButton.Button.Interactable && Dialogs.CurrentDialog is ShopDialog, "the card");
        Assert.That(Player.battlePass!.purchased, Is.False);
        var parts = Cards.First(card => card.ProductId == "day_weapon");
        parts.OnCardClick();
        game.Press("crossButton");
        game.Until(() => parts.buyButton.Interactable, "the other card");
    }

    [Test]
    public void A_discount_is_seen_and_noted()
    {
        OpenShop(ShopCategory.Pass);
        var sale = ShopSalesList.Get("weekend_tickets").Create("weekend");
        game.World.Services.Get<SalesController>().ActiveSales.Add(sale);
        GlobalEventManager.SendEvent(GlobalEvents.ShopSalesChanged);
        var card = Cards.First(card => card.ProductId == "bp_premium");
        Assert.That((card.discountLabelText.Value, card.iapBuyButton.buttonText.Value, card.iapBuyButton.oldPriceText!.Value),
            Is.EqualTo(("30%", "$ 3.49", "$ 4.99")));
        Assert.That(sale.IsOfUse());
        Buy(card);
        Assert.That(sale.IsOfUse(), Is.False, "nobody needs two");
        Assert.That((Player.purchases.Single().shopId, Player.purchasesSum), Is.EqualTo(("bp_premium", 3.49f)));
    }

    [Test]
    public void A_category_announces_the_sale_of_its_first_product()
    {
        OpenShop(ShopCategory.Pass);
        static ISale SaleOf(string id, string text) =>
            new ShopSale { type = SaleType.Discount, discounts = [new() { productId = id, benefit = "10%" }], timerKey = text }.Create("");
        game.World.Services.Get<SalesController>().ActiveSales.AddRange([SaleOf("bp_premium_plus", "home_shop"), SaleOf("bp_premium", "sale_timer")]);
        GlobalEventManager.SendEvent(GlobalEvents.ShopSalesChanged);
        var header = Shop.categoryContainers.Find(container => container.Category == ShopCategory.Pass)!.categorySale;
        Assert.That(header.timerLabel.GetTextId(), Is.EqualTo("sale_timer"));
    }

    /// <summary>Afterwards another product is in the same place, and nobody may buy it by mistake.</summary>
    [Test]
    public void Midnight_takes_the_question_away()
    {
        OpenShop(ShopCategory.Everyday);
        var card = Cards.First(card => card.ProductId == "day_weapon");
        card.OnCardClick();
        game.Until(() => Window.IsOpened, "the question");
        Utils.UpdateTimeDiff(Utils.GetCurrentTime() + Utils.GetNextDayTimeLeft());
        GlobalEventManager.SendEvent(GlobalEvents.EndOfDay);
        game.Until(() => !Window.IsOpened && !card.Exists(), "the new day");
        var next = Cards.First(card => card.ProductId == "day_weapon");
        Buy(next);
        Assert.That(UserProfile.EverydayProducts["day_weapon"].IsTaken);
    }

    [TestCase("day_weapon", ExpectedResult = false), TestCase("day_fitting", ExpectedResult = true)]
    public bool Only_a_gift_for_gems_is_confirmed(string id)
    {
        UserProfile.EverydayProducts[id] = (false, new Reward());
        OpenShop(ShopCategory.Everyday);
        var card = Cards.First(card => card.ProductId == id);
        Assert.That(card.Price, Is.Zero);
        card.OnCardClick();
        return Window.IsOpened;
    }

    [Test]
    public void A_free_set_is_gone_until_tomorrow()
    {
        TestTable.ReadAgain<ShopContentList>();
        var set = ShopContentList.Get("set_parts")!;
        set.price = 0;
        OpenShop(ShopCategory.Set);
        var card = Cards.First(card => card.ProductId == set.id);
        Buy(card);
        Assert.That(card.Object.Active, Is.False);
        Utils.UpdateTimeDiff(Utils.GetCurrentTime() + Utils.GetNextDayTimeLeft());
        GlobalEventManager.SendEvent(GlobalEvents.EndOfDay);
        game.Until(() => card.Object.Active, "the next day");
    }

    [Test]
    public void Who_is_short_of_coins_is_led_to_them()
    {
        OpenShop(ShopCategory.Everyday);
        ServerConnection.Instance.simulator.userData.profile.softCash = Player.softCash = 5;
        var card = Cards.First(card => card.ProductId == "day_weapon");
        card.OnCardClick();
        game.Press("contextButton");
        game.Until(() => ShopCategoryButton.activeButton?.Category == ShopCategory.Soft && card.buyButton.Interactable, "the coins");
        Assert.That(Player.softCash, Is.EqualTo(5));
    }

    [Test]
    public void A_missing_picture_keeps_nobody_out()
    {
        var load = game.World.Assets.Load;
        game.World.Assets.Load = (key, type) => key.Contains("Shop/coins") ? null : load(key, type);
        OpenShop(ShopCategory.Soft);
        Assert.That(Cards.First(card => card.ProductId == "coins_small").productIcon.Sprite, Is.Not.Null);
    }

    /// <summary>The day and the season may end at the same time, and both remove the daily cards.</summary>
    [Test]
    public void A_card_that_goes_before_its_picture_comes_keeps_nobody_out()
    {
        OpenShop(ShopCategory.Everyday);
        ResourcesManager.ItemsIconsFactory.Clear();
        GlobalEventManager.SendEvent(GlobalEvents.BattlePassTimerUpdate);
        GlobalEventManager.SendEvent(GlobalEvents.BattlePassTimerUpdate);
        Dialogs.CloseCurrentDialog();
        OpenShop(ShopCategory.Everyday);
    }
}

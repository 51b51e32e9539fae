namespace Brinewake.Game.Tests.Shop;

/// <summary>The shop's prices and products, in the client and in the rules service.</summary>
public class ShopOperationTests : OperationTest
{
    static string Product(string id, string category, string priceType, int price, string more = "") =>
        $$"""{"id": "{{id}}", "name": "", "image": "", "description": "", "category": "{{category}}", "sale_label": "", "reward_tag": "{{id}}", "price_type": "{{priceType}}", "price": "{{price}}"{{more}}}""";

    protected override (string File, string Rows)[] Tables =>
    [
        ("ShopContentList", string.Join(",\n",
            Product("coins", "soft", "hard", 10), Product("find", "soft", "soft", 0), Product("bounty", "soft", "soft", -50),
            Product("crate", "hard", "time", 30), Product("parts", "everyday", "soft", 3),
            Product("late_parts", "everyday", "soft", 3, """, "level_required": "9" """),
            Product("old", "soft", "soft", 1, """, "end_date": "01.01.2020" """), Product("ticket", "pass", "inapp", 1),
            Product("ship", "special_offer", "inapp", 1), Product("fleet", "special_offer", "inapp", 1), Product("surprise", "offer", "soft", 0))),
        ("RewardTemplateList", """
            {"id": "r1", "tag": "start_equipment", "type": "ship", "value": "sloop"},
            {"id": "r2", "tag": "coins", "type": "soft", "count": "600"},
            {"id": "r3", "tag": "find,bounty,crate", "type": "hard", "count": "2"},
            {"id": "r4", "tag": "parts,late_parts", "type": "specific_fragment", "value": "gun", "count": "4"},
            {"id": "r5", "tag": "ticket", "type": "hard", "count": "60"},
            {"id": "r6", "tag": "ship", "type": "ship", "value": "sloop"},
            {"id": "r7", "tag": "fleet", "type": "ship", "value": "sloop", "count": "2"},
            {"id": "r8", "tag": "present", "type": "soft", "count": "7"},
            {"id": "r9", "tag": "ticket", "type": "lootbox", "value": "chest"},
            {"id": "r10", "tag": "in_chest", "type": "hard", "count": "40"}
            """),
        ("LootBoxTemplateList", """{"id": "chest", "rarity": "common", "name": "", "icon": "", "reward": "in_chest"}"""),
        ("OffersExtraList", """{"id": "ship", "offer_type": "ship"}, {"id": "find", "offer_type": "resources"}"""),
        ("OffersShowRulesTemplateList", """{"id": "ship", "offer_id": "ship", "priority": "1"}"""),
        ("ShopSales", """
            {"id": "double", "type": "bonus", "value": {"category": "pass", "type": "multiplier", "value": "2"}, "repeatable": true},
            {"id": "gift", "type": "bonus", "value": {"category": "pass", "type": "reward", "value": "present"}},
            {"id": "others", "type": "bonus", "value": {"category": "hard", "type": "multiplier", "value": "9"}},
            {"id": "fleet_sale", "type": "discount", "value": [{"product": "fleet", "sku": "fleet_half", "benefit": "50%"}]},
            {"id": "back", "type": "bonus", "value": {"category": "soft", "type": "multiplier", "value": "3"}, "duration": "1.00:00:00",
                "trigger_groups": [{"id": "away", "triggers": ["days_pass"], "triggers_value": ["7"]}]}
            """),
    ];

    string? Refusal(AbstractRequest request)
    {
        var processing = Rules.ProcessRequest(request);
        while (!processing.IsCompleted) Game.Frames(1);
        var answer = processing.Result;
        Assert.That(answer.status, Is.EqualTo(answer.error == null ? 0 : -1));
        return answer.error;
    }

    [TestCase("coins", ExpectedResult = "soft_cash 650, hard_cash 10")]
    [TestCase("find", ExpectedResult = "hard_cash 22, shop, freeProductsLastGet")]
    [TestCase("bounty", ExpectedResult = "soft_cash 100, hard_cash 22, shop, freeProductsLastGet")]
    [TestCase("crate", ExpectedResult = "hard_cash 22, shop, freeProductsLastGet")]
    public string Buying(string id)
    {
        LogIn();
        return ChangesOf(() => ServerConnection.PurchaseItem(id, _ => { }));
    }

    [TestCase("nothing", 0, ExpectedResult = "Продукт не найден")]
    [TestCase("old", 0, ExpectedResult = "Товар недоступен сегодня.")]
    [TestCase("crate", 1799, ExpectedResult = "Попытка получить бесплатный товар до истечения таймера.")]
    [TestCase("crate", 1800, ExpectedResult = null)]
    [TestCase("find", 0, ExpectedResult = "Товар можно купить только один раз в день.")]
    [TestCase("find", 86400, ExpectedResult = null)]
    public string? Too_early(string id, int secondsAgo)
    {
        LogIn(record => record.productsInfo.freeProductsLastGet = new() { [id] = Utils.GetCurrentTime() - secondsAgo });
        return Refusal(new ShopPurchaseItemRequest(id));
    }

    [Test]
    public void A_gift_is_offered_again_the_next_day()
    {
        LogIn();
        var gift = OffersExtraList.Get("find");
        Assert.That((UserProfile.IsOfferSold(gift), UserProfile.CanGetProductForFree(gift.id)), Is.EqualTo((false, true)));
        Assert.That(UserProfile.CanGetProductForFree("surprise"), Is.False, "the shop does not have it");
        UserProfile.SetFreeProductTimer(gift.id);
        Assert.That((UserProfile.IsOfferSold(gift), UserProfile.CanGetProductForFree(gift.id)), Is.EqualTo((true, false)));
        Utils.UpdateTimeDiff(Utils.GetCurrentTime() + Utils.SECONDS_IN_DAY);
        Assert.That((UserProfile.IsOfferSold(gift), UserProfile.CanGetProductForFree(gift.id)), Is.EqualTo((false, true)));
    }

    [Test]
    public void A_sale_for_returning_players_waits_until_one_returns()
    {
        using var sales = new SalesController(null);
        LogIn();
        Assert.That(sales.ActiveSales, Is.Empty);
        UserProfile.Instance.lastLoginTime -= 7 * Utils.SECONDS_IN_DAY + 1;
        sales.CheckSales();
        Assert.That(sales.ActiveSales.Single().Template.id, Is.EqualTo("back"));
    }

    [Test]
    public void Who_cannot_pay_keeps_all()
    {
        LogIn(record => record.hardCash = 9);
        Assert.That(ChangesOf(() => Assert.That(Refusal(new ShopPurchaseItemRequest("coins")), Is.EqualTo("Недостаточно хард валюты"))), Is.Empty);
    }

    [Test]
    public void Products_of_the_day_cost_their_price_for_each_piece()
    {
        LogIn(record => record.productsInfo.freeProductsLastGet = new() { ["parts"] = 5, ["crate"] = 6 });
        var (shown, shop) = (UserProfile.EverydayProducts["parts"], Player.productsInfo);
        Assert.That((UserProfile.EverydayProducts.Count, shown.IsTaken, shown.Reward.itemFragments["gun"], shown.Reward.CalcRewardItemsCount()),
            Is.EqualTo((1, false, 4, 4)), "one is for later levels");
        Assert.That(shop.freeProductsLastGet!.Keys, Is.EqualTo(new[] { "crate" }));
        Assert.That(ChangesOf(() => ServerConnection.PurchaseItem("parts", _ => { })), Does.Contain("soft_cash 38").And.Contain("item_fragments"));
        Settle();
        UserProfile.UpdateEverydayProducts(false);
        Settle();
        Assert.That(UserProfile.EverydayProducts["parts"].IsTaken, "the same day has the same products");
        Utils.UpdateTimeDiff(shop.everydayProductsRefreshTime);
        UserProfile.UpdateEverydayProducts(false);
        Settle();
        Assert.That(UserProfile.EverydayProducts["parts"].IsTaken, Is.False);
    }

    [Test]
    public void A_film_brings_new_products_once_in_its_time()
    {
        LogIn();
        var again = new GetEverydayProductsRequest(["parts"], true);
        Refusal(new ShopPurchaseItemRequest("parts"));
        Assert.That((Refusal(again), Player.productsInfo.everydayProducts!["parts"].Item1), Is.EqualTo(((string?)null, false)));
        Assert.That(Refusal(again), Does.Contain("cooldown"));
    }

    [Test]
    public void Sales_add_to_what_is_bought([Values] bool areChestsShown)
    {
        Set(("show_lootboxes_in_offers", areChestsShown ? "true" : "false"));
        LogIn();
        ServerConnection.ActivateSales([("double", "weekend", 0), ("gift", "weekend", 0), ("others", "weekend", 0)]);
        Settle();
        foreach (var id in Player.sales.Keys) UserProfile.ActivateSale(id, "weekend", 0);
        Reward? reward = null;
        ServerConnection.IAPClaimProduct("ticket", Take);
        Settle();
        Assert.That((reward!.hardCash, reward.softCash, reward.source, Player.hardCash), Is.EqualTo((200, 7, Reward.Source.IAP, 220)));
        Assert.That(Player.sales.Where(sale => sale.Value.used).Select(sale => sale.Key), Is.EqualTo(new[] { "double", "gift" }));
        Assert.That((UserProfile.IsSaleUsed("gift"), UserProfile.IsSaleUsed("others")), Is.EqualTo((true, false)));

        ServerConnection.EndActiveSales(["double", "gift", "unknown"]);
        ServerConnection.RemoveOutdatedSales(["others"]);
        Settle();
        Assert.That(Player.sales.Select(sale => $"{sale.Key} {sale.Value.activeTrigger}{string.Join(' ', sale.Value.usedTriggers)}"),
            Is.EqualTo(new[] { "double ", "gift weekend" }), "one may begin again");
        ServerConnection.IAPClaimProduct("ticket", Take);
        Settle();
        Assert.That(reward.hardCash, Is.EqualTo(100));

        void Take(Reward? got, List<RewardAdditionalData>? chests, bool isFirst) =>
            reward = (chests ?? []).Aggregate(got, (sum, chest) => sum + chest.reward);
    }

    [TestCase(true)]
    [TestCase(false, Description = "seasons, tasks and chests may contain ships too")]
    public void A_new_ship_lies_beside_the_others_even_of_her_kind(bool isBought)
    {
        LogIn();
        if (isBought) ServerConnection.IAPClaimProduct("ship", (reward, _, _) => Take(reward!));
        else ServerConnection.GetAdsReward("ship", RewardsWindow.TagCategory.RewardTag, Take);
        Settle();
        Assert.That((Player.ships.Length, Player.shipyard.Length, Player.shipyard[0], Player.activeShip),
            Is.EqualTo((2, 2, "1", Player.ships[1].id)));
        AssertBothAgree();

        static void Take(Reward reward)
        {
            UserProfile.AddReward(reward, false);
            SingleShipReward.Equip(reward);
        }
    }

    [Test]
    public void What_cannot_be_granted_changes_nothing()
    {
        LogIn();
        Assert.That(ChangesOf(() => Assert.That(Refusal(new IAPSuccesfulPurchaseRequest("fleet", "")), Does.Contain("больше одного корабля"))),
            Is.Empty);
        Assert.That(new IAPSuccesfulPurchaseRequest("nothing", "").Execute(Document).status, Is.EqualTo(-1));
        Assert.That(Game.TakeErrors().Single(), Does.Contain("not found"));
    }

    [Test]
    public void A_ship_is_lent_once_and_goes_back()
    {
        LogIn();
        ServerConnection.EnableOfferTrial("ship", null);
        Settle();
        AssertBothAgree();
        Assert.That((UserProfile.IsShipTrial(UserProfile.Instance.activeShip), UserProfile.Instance.ships.Count), Is.EqualTo((true, 2)));
        Assert.That(Refusal(new TrialOfferActivationRequest("ship")), Does.Contain("already used"));
        Player.amuletsStorage.AddAmulet("charm", 1);
        Player.amuletsStorage.ApplyAmuletOnShip(Player.activeShip!, "charm", ServerAmuletStorageType.Default);
        UserProfile.Instance.amuletsStorage.AddAmulet("charm", 1);
        UserProfile.Instance.amuletsStorage.ApplyAmuletOnShip(Player.activeShip!, "charm", AmuletStorageType.Default);
        UserProfile.DisableOfferTrial("ship");
        Settle();
        AssertBothAgree();
        Assert.That((Player.ships.Length, Player.equipmentMap.Count, Player.activeShip), Is.EqualTo((1, 1, "1")));
        Assert.That(Player.amuletsStorage.GetAmuletData("charm")!.count, Is.EqualTo(1), "the amulet on her was paid for");
        Assert.That(Refusal(new TrialOfferDeactivationRequest("ship")), Is.Null);
    }

    [TestCase("1")]
    [TestCase("2")]
    public void A_trial_ends_without_a_change_of_ships(string sailing)
    {
        LogIn(record =>
        {
            record.AddShip(new() { id = "2", templateId = "sloop", captain = "captain_default" });
            (record.shipyard, record.equipmentMap["2"]) = (["1", "2"], []);
        });
        ServerConnection.EnableOfferTrial("ship", null);
        Settle();
        UserProfile.Instance.SetActiveShip(sailing);
        ServerConnection.SetCurrentShip(sailing);
        UserProfile.DisableOfferTrial("ship");
        Settle();
        AssertBothAgree();
        Assert.That(Player.activeShip, Is.EqualTo(sailing));
    }

    /// <summary>The answer comes a moment after the product was taken.</summary>
    [Test]
    public void The_time_of_a_free_product_is_the_one_that_counts()
    {
        LogIn();
        ServerConnection.PurchaseItem("crate", _ => UserProfile.SetFreeProductTimer("crate"));
        Utils.UpdateTimeDiff(Utils.GetCurrentTime() + 5);
        Settle();
        Assert.That(UserProfile.GetFreeProductReceiveTime("crate"), Is.EqualTo(Player.productsInfo.freeProductsLastGet!["crate"]));
    }

    [Test]
    public void Purchases_are_summed_up()
    {
        LogIn();
        foreach (var price in new[] { "4.99", "0,99" }) ServerConnection.IAPSaveProductData("offer", "chest", price);
        Settle();
        Assert.That(UserProfile.Instance.purchasesSum, Is.EqualTo(5.98f).Within(0.001f));
        Assert.That(UserProfile.WasOfferBought("offer"));
    }

    [Test]
    public void Partners_pay_once()
    {
        LogIn();
        var exchange = new ScutiTransaction { id = "a", currencyEarned = 5 };
        ServerConnection.AddScutiTransaction(exchange);
        Settle();
        Assert.That(Refusal(new ScutiAddTransactionRequest(exchange)), Does.Contain("already in the profile"));
        Assert.That(ChangesOf(() => ServerConnection.ConsumeScutiTransaction("a", _ => { })), Is.EqualTo("hard_cash 25, scuti_transactions"));
        Assert.That(Refusal(new ScutiConsumeTransactionRequest("a")), Does.Contain("not in the profile"));
        Assert.That(ChangesOf(() => ServerConnection.GetTapjoyReward("CRYSTALS", 3, _ => { })), Is.EqualTo("hard_cash 28"));
    }
}

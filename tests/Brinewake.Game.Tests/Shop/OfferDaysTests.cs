namespace Brinewake.Game.Tests.Shop;

/// <summary>Sixty days of a player who opens the game every day, closes all dialogs that open by themselves, and buys nothing.</summary>
public class OfferDaysTests
{
    const int Days = 60;

    readonly List<(int Day, string What)> seen = [];
    PlayedGame game = null!;
    int day;

    static ProfileData Player => UserProfile.Instance;
    static DialogController Dialogs => LobbyUI.Instance.DialogController;
    static bool IsWeekend => Utils.GetCurrentDate().DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;
    static SalesController Sales => World.Current.Services.Get<SalesController>();

    [SetUp]
    public void Open()
    {
        (game, day) = (new(), 0);
        seen.Clear();
    }

    [TearDown] public void Close() => game.Dispose();

    int[] DaysOf(string what) => [.. seen.Where(one => one.What == what).Select(one => one.Day)];

    void Start()
    {
        game.Start(seed: day + 1);
        game.AwaitHome();
        // Offers with season tickets are only shown to players who have unlocked the season.
        Player.availableFunctions = [.. Player.availableFunctions!, Functions.BattlePass];
    }

    void ComeToLevel(int level)
    {
        Device.Current.IsForDevelopers = true;
        ServerConnection.UseCheat(Cheats.SetLevel, level, _ => { });
        game.Until(() => !ServerConnection.IsBusy, "the level");
        game.Stop();
        Start();
    }

    /// <summary>No offers are shown in the first minutes of a session.</summary>
    void LookIn()
    {
        CloseAll();
        game.Pass(TimeSpan.FromMinutes(6));
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        CloseAll();
    }

    /// <summary>Records all offers and sales that open, and closes them. Some offers ask a question first.</summary>
    void CloseAll()
    {
        var calmSince = game.World.RealTime;
        game.Until(() =>
        {
            if (game.CanPress("battleButton") && Dialogs.CurrentDialogName == Dialog.None && UserProfile.DeferredRecourcesReward.IsEmpty)
                return game.World.RealTime - calmSince > 1;
            calmSince = game.World.RealTime;
            if (Dialogs.CurrentDialog is { IsOpened: true, IsClosing: false } dialog && game.CanPress("close"))
            {
                Note(dialog);
                game.Press("close");
                if (dialog is OfferDialog { IsOpened: true }) game.Press("cancelButtonContainer");
                Assert.That(dialog.IsOpened, Is.False, $"{dialog} is gone");
            }
            else if (Dialogs.CurrentDialogName == Dialog.AnnouncementBattlePass) game.Type(Key.Escape);
            else if (new[] { "nextStepButtonContainer", "openWindow" }.FirstOrDefault(game.CanPress) is { } next) game.Press(next);
            return false;
        }, "a calm harbour");
    }

    void Note(AbstractDialog dialog)
    {
        if (dialog is OfferDialog offer) seen.Add((day, offer.offerPrice.Product.id));
        else if (dialog is SaleAnnouncementDialog)
            seen.Add((day, dialog.Object.Find<SaleAnnouncementContent>()!.announcementTitle!.GetTextId()["sale_header_".Length..]));
    }

    [Test]
    public void Each_offer_and_sale_comes_when_its_rule_says_once_and_ends()
    {
        for (day = 0; day < Days; day++)
        {
            Start();
            if (day is 2 or 20 or 40) ComeToLevel(day switch { 2 => 10, 20 => 15, _ => 21 });
            LookIn();
            Assert.That(Sales.ActiveSales.Exists(sale => sale.Template.id == "weekend_tickets"), Is.EqualTo(IsWeekend && day >= 2), $"day {day}");
            Assert.That(Sales.ActiveSales.Exists(sale => sale.Template.id == "first_purchase"), Is.EqualTo(day is >= 2 and < 5), $"day {day}");
            if (IsWeekend && day > 2 && Utils.GetCurrentDate().DayOfWeek == DayOfWeek.Sunday)
                Assert.That(DaysOf("weekend_sale"), Does.Contain(day - 1).Or.Contain(day));
            if (day == Days - 1) break;
            game.Stop();
            game.Pass(TimeSpan.FromDays(1));
        }
        Assert.That(DaysOf("weekend_sale").Length, Is.InRange(Days / 7, Days / 7 + 1), "once a weekend");
        Assert.That(DaysOf("first_purchase_multiplier"), Is.EqualTo(new[] { 2 }));
        Assert.That(DaysOf("offer_start"), Is.EqualTo(new[] { 2 }));
        Assert.That(DaysOf("offer_ship_osprey"), Is.EqualTo(new[] { 20 }));
        Assert.That(DaysOf("offer_captain_sparks"), Is.EqualTo(new[] { 40 }));
    }

    [Test]
    public void A_weekend_does_not_begin_again_in_its_last_second()
    {
        Start();
        ComeToLevel(10);
        game.Pass(TimeSpan.FromDays(DayOfWeek.Saturday - Utils.GetCurrentDate().DayOfWeek));
        Sales.CheckSales();
        var end = Sales.ActiveSales.Find(sale => sale.Template.id == "weekend_tickets")!.EndTime;
        game.Pass(TimeSpan.FromSeconds(end - Utils.GetCurrentTime()));
        Sales.CheckSales();
        Assert.That((IsWeekend, Sales.ActiveSales.Exists(sale => sale.Template.id == "weekend_tickets")), Is.EqualTo((true, false)));
    }

    [Test]
    public void Tickets_get_cheaper_at_the_weekend_while_the_player_looks_at_them()
    {
        Start();
        ComeToLevel(10);
        CloseAll();
        var weekend = Utils.GetCurrentDate().Date.AddDays(DayOfWeek.Saturday - Utils.GetCurrentDate().DayOfWeek);
        game.Pass(weekend - Utils.GetCurrentDate() - TimeSpan.FromMinutes(1));
        CloseAll();
        Dialogs.OpenDialog(new(Dialog.BattlePass));
        game.Press("ticketHead");
        var price = Dialogs.CurrentDialog!.Object.Find<BattlePassTicket>()!.buyButton;
        Assert.That(price.IsSaleActive, Is.False);
        game.Pass(weekend - Utils.GetCurrentDate());
        game.Pass(1);
        Assert.That(price.IsSaleActive);
    }

    /// <summary>The price must match the one on the card, with and without a discount.</summary>
    [TestCase(0), TestCase(4)]
    public void An_offer_costs_what_it_has_shown_and_is_then_gone(int waited)
    {
        Start();
        ComeToLevel(10);
        LookIn();
        game.Pass(TimeSpan.FromDays(waited));
        Sales.CheckSales();
        World.Current.Root.Find<OffersController>()!.ShowOfferByOfferId("offer_start", null, OfferDialog.Source.Manual);
        game.Until(() => game.CanPress("buyButton"), "the offer");
        var (button, gems) = (((OfferDialog)Dialogs.CurrentDialog!).offerPrice.buyButton, Player.hardCash);
        var shown = button.buttonText.Value;
        if (waited == 0) Assert.That(button.oldPriceText!.Value, Is.EqualTo("$ 4.99"), "as without the sale");
        game.Press("buyButton");
        game.Until(() => game.CanPress("takeIt"), "the question");
        Assert.That((shown, ((StoreConfirmDialog)Dialogs.CurrentDialog!).price.Value), Is.EqualTo((waited == 0 ? "$ 2.49" : "$ 4.99", shown)));
        game.Press("takeIt");
        game.Until(() => game.CanPress("nextStepButtonContainer"), "the reward");
        LookIn();
        Assert.That((Player.hardCash - gems >= 200, UserProfile.WasOfferBought("offer_start")), Is.EqualTo((true, true)));
        Assert.That(CanSee<LimitedOffersPanel>(), Is.False, "nothing is offered twice");
    }

    [Test]
    public void Whoever_is_asked_whether_he_will_try_a_ship_is_asked_anew_once_she_is_no_longer_lent()
    {
        Start();
        ComeToLevel(15);
        CloseAll();
        World.Current.Root.Find<OffersController>()!.ShowOfferByOfferId("offer_ship_osprey", null, OfferDialog.Source.Manual);
        game.Press("close");
        game.Until(() => game.CanPress("cancelButtonContainer"), "the question");
        game.Pass(TimeSpan.FromDays(2.1));
        game.Press("close");
        game.Press("contextButton");
        game.Until(() => game.CanPress("takeIt"), "the other question");
        Assert.That(Player.limitedShipyard.IsOfferUsed("offer_ship_osprey"), Is.False);
    }

    [Test]
    public void A_sale_leads_to_its_offer_and_stands_beside_it_no_more()
    {
        Start();
        ComeToLevel(10);
        CloseAll();
        World.Current.Root.Find<SaleCard>()!.OnClick();
        game.Press("announcementButton");
        game.Until(() => Dialogs.CurrentDialog is OfferDialog { IsOpened: true } && game.CanPress("close"), "the offer");
        game.Press("close");
        LookIn();
        Assert.That(DaysOf("offer_start"), Is.Empty, "he has seen it already");
        Assert.That((CanSee<LimitedOffersPanel>(), CanSee<SalesPanel>()), Is.EqualTo((true, false)));
        // The armada map hides the panel for a while.
        var harbour = World.Current.Root.Find<SceneObject>("inHarbour")!;
        harbour.Active = false;
        GlobalEventManager.SendEvent(GlobalEvents.DialogClosed);
        game.Pass(TimeSpan.FromDays(1));
        harbour.Active = true;
        game.Until(() => !CanSee<LimitedOffersPanel>(), "the offer's end");
        Assert.That(CanSee<SalesPanel>());
    }

    static bool CanSee<T>() where T : Component => World.Current.Root.Find<T>() is { Object.Active: true };

    [Test]
    public void A_new_ship_comes_with_one_offer_for_her()
    {
        Start();
        Device.Current.IsForDevelopers = true;
        ServerConnection.UseCheat(Cheats.SoftCash, 1000000, _ => { });
        ComeToLevel(20);
        LookIn();
        var (controller, bought) = (World.Current.Root.Find<OffersController>()!, false);
        ServerConnection.BuyShip("ship_frigate_heron", 0, () => bought = true);
        game.Until(() => bought, "the ship");
        Assert.That(controller.TryToShowShipOfferScreen(OfferDialog.Source.Trigger, isCloseCurrentScreen: false));
        game.Until(() => game.CanPress("buyButton"), "the offer");
        var (gems, gear) = (Player.hardCash, Player.shipGear.Count);
        game.Press("buyButton");
        game.Until(() => game.CanPress("takeIt"), "the question");
        game.Press("takeIt");
        game.Until(() =>
        {
            if (game.CanPress("nextStepButtonContainer")) game.Press("nextStepButtonContainer");
            return LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home } && UserProfile.DeferredRecourcesReward.IsEmpty;
        }, "the way back");
        Assert.That((Player.hardCash - gems, Player.shipGear.Count - gear, Player.itemFragments.GetCount("ship_frigate_heron")),
            Is.EqualTo((100, 2, 40)));
        Assert.That(controller.TryToShowShipOfferScreen(OfferDialog.Source.Manual, isCloseCurrentScreen: false), Is.False);
    }
}

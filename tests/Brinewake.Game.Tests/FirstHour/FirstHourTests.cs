namespace Brinewake.Game.Tests.FirstHour;

/// <summary>
/// A new player from an empty data folder to the league after the last predefined opponent. After every step the server must have the same data as
/// the client.
/// </summary>
public class FirstHourTests
{
    const string Gull = "ship_sloop_gull", Puffin = "ship_sloop_puffin";
    /// <summary>The first opponent against whom players usually sail the Puffin.</summary>
    const int LargerShips = 10;

    PlayedGame game = null!;
    int battles, victories;

    static ProfileData Player => UserProfile.Instance;

    [SetUp] public void Open() => game = new();
    [TearDown] public void Close() => game.Dispose();

    [Test]
    public void A_new_player_comes_into_the_league()
    {
        Start();
        Fight();
        Improve();
        ArrangeDeck();
        Fight();
        ArrangeDeck();
        Fight();
        game.Stop();
        Start();
        BuyShip(Gull);
        while (!UserProfile.IsPredefinedEnemiesCompleted())
        {
            Assert.That(battles, Is.LessThan(30), $"only {victories} victories");
            // The last two opponents require a larger ship.
            if (Player is { skirmishNextPredefinedEnemyIndex: >= LargerShips, ships.Count: 2 }
                && Player.softCash >= ShipTemplateList.Get(Puffin).costPurchaseSoft)
                BuyShip(Puffin);
            Improve();
            ArrangeDeck();
            Fight();
        }
        Fight();
        var league = game.World.Root.Find<SkirmishLeaguePanel>()!;
        Assert.That(league.progressText.Value, Does.StartWith($"{Player.skirmishRating} / "));
        game.Press("tasksButton");
        game.World.Root.Find<QuickRewardHandler>()!.HandleInstantWithPartsReward(new Reward { skirmishRating = 9 });
        game.Until(() => UserProfile.DeferredRecourcesReward.IsEmpty, "the rating");
        Assert.That(league.progressText.Value, Does.StartWith($"{Player.skirmishRating} / "), "also below a dialog");
    }

    /// <summary>Clicks everything that leads on, even while coins are still flying or a new level is about to be shown.</summary>
    [Test]
    public void A_hasty_player_loses_nothing()
    {
        Start();
        game.Until(() =>
        {
            if (new[]
            {
                "nextStepButtonContainer",
                "progressHintText",
                "fightButtonContainer",
                "fightButton",
                "battleButton",
            }.FirstOrDefault(game.CanPress) is { } next)
                game.Press(next);
            else if (LobbyUI.DoesInstanceExist() && LobbyUI.Instance.DialogController.CurrentDialogName == Dialog.GloryRoad) game.Type(Key.Enter);
            return Player.skirmishNextPredefinedEnemyIndex == 2 && game.Scene == "LobbyScene";
        }, "the second victory");
        ComeHome();
    }

    void Start()
    {
        game.Start(seed: 1 + battles, withTutorial: true);
        ComeHome();
    }

    void Fight()
    {
        game.Fight();
        battles++;
        if (UserProfile.isWinLastBattle) victories++;
        game.LeaveBattle();
        AssertStored();
    }

    void ComeHome()
    {
        game.ComeHome();
        AssertStored();
    }

    /// <summary>Upgrades everything for which there are enough fragments and coins, until he has to save up for the Puffin.</summary>
    void Improve()
    {
        if (Player is { skirmishNextPredefinedEnemyIndex: >= LargerShips - 3, ships.Count: 2 }) return;
        while (Player.itemFragments.fragments.Keys.FirstOrDefault(id => IsMine(id) && Player.CanUpgradeItem(id)) is { } item)
        {
            var level = Player.GetItemUpgradeInfo(item).level;
            game.Press("openEquipmentButton");
            game.Press(item, button: 1);
            game.Press("upgradeButton");
            if (ItemUpgradeTemplateList.Get(item, level + 1).HasAbilities) game.Press("firstAbilityPanel");
            game.Until(() => Player.GetItemUpgradeInfo(item).level > level, "a better " + item);
            ComeHome();
        }
    }

    /// <summary>Removes everything from the deck and then places every card, as an experienced player would.</summary>
    void ArrangeDeck()
    {
        // Until the Puffin is paid for, the last deck of the Gull must do.
        var next = Math.Min(Player.skirmishNextPredefinedEnemyIndex, Player.ships.Count > 2 ? int.MaxValue : LargerShips - 1);
        var build = EquipmentTemplateList.Get("ramp_" + next).equipmentMap;
        var items = build.SelectMany(cell => cell.itemsTemplateId!.Where(item => item is { Length: > 0 } and not EquipmentTemplate.CAPTAIN_SLOT)
            .Select(item => (cell.Coords, Item: item!))).ToArray();
        foreach (var item in items.Select(one => one.Item).Distinct().ToArray())
            if (!IsMine(item) && Player.softCash >= ProfileData.GetEquipment(item).costSoft) Buy(item);
        items = [.. items.Select(one => (one.Coords, Item: IsMine(one.Item) ? one.Item : one.Item.StartsWith("crew") ? "crew_deckhand" : ""))
            .Where(one => one.Item != "")];
        game.Press("openEquipmentButton");
        game.Press("clearButton");
        var grid = game.World.Root.Find<EquipmentGrid>()!;
        // The captain stays where he is. The item planned for his cell takes the cell planned for him.
        var (captain, free) = (grid.Items.SingleOrDefault()?.Slot!.Coords, Utils.FindCurrentCaptainSlot(build)!.Coords);
        for (var i = 0; i < items.Length; i++)
        {
            if (items[i].Coords == captain) items[i].Coords = free;
            game.Drag(items[i].Item, Hand.PointOf(grid.GetSlot(items[i].Coords)!.Object));
        }
        game.Press("saveButton");
        ComeHome();
        Assert.That(items.Where(one => !Player.GetCurrentShip()!.GetSlot(one.Coords).EquipmentId.Contains(one.Item)), Is.Empty, "not on deck");
    }

    static bool IsMine(string item) => Player.craftDataTemplates.Exists(known => known.itemTemplateId == item);

    void SeatCaptain()
    {
        game.Press("openEquipmentButton");
        game.Press("captainButton");
        game.Press("captain_quill");
        game.Press("backButton");
        game.Press("saveButton");
        ComeHome();
        Assert.That(Player.GetCurrentShip()!.captain, Is.EqualTo("captain_quill"));
    }

    void Buy(string item)
    {
        game.Press("openEquipmentButton");
        game.Press(item);
        game.Press("unlockButton");
        game.Until(() => IsMine(item), "my own " + item);
        ComeHome();
    }

    void BuyShip(string ship)
    {
        game.Press("unlockButton");
        game.Press("contextButton");
        game.Press("emptyStateObject");
        game.Press("buyButton");
        game.Until(() => Player.GetCurrentShip()!.templateId == ship, "my own " + ship);
        ComeHome();
        SeatCaptain();
    }

    void AssertStored() => Assert.That(ProfileState.Differences(Player, ServerDataConverter.ConvertUserProfile(game.Stored.profile)), Is.Empty);
}

/*
 * Drives the season pass dialog through the running lobby and checks what the player sees against
 * the profile and the simulated server. OpenSeason runs before each test: it gives the client's
 * pass and the server's record the same points, loads the lobby and opens the dialog. The tests
 * then press cells, type keys or send events, let frames pass with Until, and read the result
 * through Road, which turns the first five cells of a row into letters. Client profile and server
 * record are separate objects, so a test that changes one must decide whether the other has to
 * follow.
 */
namespace Brinewake.Game.Tests.BattlePass;

public class SeasonDialogTests : CareerTest
{
    protected override Services Services() => new Services().Add<IStore, LocalStore>().Add<SalesController>();

    static BattlePassData Pass => UserProfile.Instance.battlePass!;
    static DialogController Dialogs => LobbyUI.Instance.DialogController;
    /// <summary>
    /// Searched for in the scene at each use, so a test holds no reference to a dialog that has
    /// since been replaced.
    /// </summary>
    BattlePassDialog Shown => World.Root.Find<BattlePassDialog>()!;
    /// <summary>
    /// The var pattern matches whatever it is given and serves to name the milestone inside the
    /// expression; isPremium alone picks the row. Level is the zero-based position in the
    /// container.
    /// </summary>
    BattlePassReward Cell(int level, bool isPremium) =>
        Shown.milestonesContainer.Children[level].Get<BattlePassMilestone>() is var step && isPremium ? step!.premiumReward : step!.freeReward;

    [SetUp]
    public void OpenSeason()
    {
        var record = ServerConnection.Instance.simulator.userData.profile.battlePass!;
        // Two full steps and 50 points: at 300 per step that is 650, so levels 0, 1 and 2 are
        // reached and the third is current. Both sides need the number, because the server decides
        // whether a collected step was earned.
        Pass.points = record.points = 2 * BattlePassTemplateList.Get(Pass.id).pointsPerMilestone + 50;
        World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        // DoesInstanceExist comes first, so that Instance is not touched before the lobby is
        // there.
        Until(() => LobbyUI.DoesInstanceExist() && LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home });
        Dialogs.OpenDialog(new(Dialog.BattlePass));
        Until(() => Dialogs.CurrentDialogName == Dialog.BattlePass);
        Game.Seconds(1);
    }

    void Until(Func<bool> condition)
    {
        // The condition is tested before the first frame, so one that already holds costs no time.
        // Otherwise up to 3000 frames run before the test fails instead of hanging.
        for (var frames = 0; !condition(); frames++)
        {
            Assert.That(frames, Is.LessThan(3000), "it never happens");
            Game.Frames(1);
        }
    }

    /// <summary>One letter per cell: collectable, locked, taken, or a dot for none of these.</summary>
    string Road(bool isPremium) => string.Concat(Enumerable.Range(0, 5).Select(level => Cell(level, isPremium) switch
    {
        { collectButton.Active: true } => 'c',
        { lockMarker.Active: true } => 'l',
        { claimedMarker.Active: true } => 't',
        _ => '.',
    }));

    [Test]
    public void A_cell_is_collected_once()
    {
        Assert.That((Road(false), Road(true), Shown.currentMilestoneValue.Value, Shown.smallProgressValue.Value),
            Is.EqualTo(("ccc..", "lllll", "3", "50 / 300")));
        var coins = UserProfile.Instance.softCash;
        // The second press comes without a frame in between, before the first can have changed the
        // picture.
        for (var press = 0; press < 2; press++) Cell(0, false).button.OnClick(World.Ui.Pointer);
        Settle();
        // Coins may still be on their way to the counter; the balances can be compared once
        // nothing is deferred.
        Until(() => UserProfile.DeferredRecourcesReward.IsEmpty);
        Assert.That(Road(false), Is.EqualTo("tcc.."));
        Assert.That(UserProfile.Instance.softCash,
            Is.GreaterThan(coins).And.EqualTo(ServerConnection.Instance.simulator.userData.profile.softCash));
    }

    [Test]
    public void Enter_collects_the_first_of_several()
    {
        World.Ui.Type(Key.Enter);
        Game.Frames(1);
        Settle();
        Assert.That(Road(false), Is.EqualTo("tcc.."));
    }

    /// <summary>Otherwise he would have to look for the next reward of a former step after each one.</summary>
    [Test]
    public void The_road_stays_where_rewards_are_collected()
    {
        var start = Shown.scrollView.At;
        // With twenty steps' worth of points, a road that scrolled to the current step again would
        // end up elsewhere, and the final comparison would notice.
        Pass.points = 20 * BattlePassTemplateList.Get(Pass.id).pointsPerMilestone;
        Dialogs.OpenReward(new Reward { boosters = [new(BoosterTemplateList.Iterator.First().id, 1)] });
        Until(() => Dialogs.CurrentDialogName == Dialog.RewardRemastered);
        // Enter is typed again before each check, since the reward dialog may need more than one
        // press.
        Until(() =>
        {
            World.Ui.Type(Key.Enter);
            return Dialogs.CurrentDialogName == Dialog.BattlePass;
        });
        Game.Seconds(1);
        Assert.That(Shown.scrollView.At, Is.EqualTo(start));
    }

    [Test]
    public void The_top_panel_counts_the_points_only_while_new_ones_arrive()
    {
        var counter = World.Root.Find<TopDataPanel>()!.battlePassResourceContainer!.Object;
        World.Root.Find<QuickRewardHandler>()!.HandleInstantWithPartsReward(new Reward { battlePassPoints = 3 });
        Until(() => counter.Active);
        Until(() => !counter.Active);
        // An event about another currency makes the panel refresh; it must not bring the points
        // counter back.
        GlobalEventManager.SendEvent(GlobalEvents.CashChanged);
        Assert.That(counter.Active, Is.False);
    }

    [Test]
    public void A_reward_from_the_last_season_does_not_count_for_this_one()
    {
        var before = Pass.points;
        // The Season of the reward differs from the id of the running pass, so neither its ticket
        // nor its 3 points may arrive.
        UserProfile.AddReward(new Reward { Season = "the last one", battlePass = true, battlePassPoints = 3, softCash = 5 }, false);
        Assert.That((Pass.purchased, Pass.points), Is.EqualTo((false, before)));
    }

    [Test]
    public void Points_still_flying_when_their_season_ends_do_not_count_for_the_next()
    {
        World.Root.Find<QuickRewardHandler>()!.HandleInstantWithPartsReward(new Reward { battlePassPoints = 3 });
        // Three frames are enough to start the flight but not to finish it, so the pass changes
        // while the points are under way.
        Game.Frames(3);
        Pass.id = "the last one";
        ServerConnection.GetBattlePass(() => { });
        Until(() => Pass.id != "the last one");
        // Read after the new pass has arrived, because the old total says nothing about it. The
        // late points must be dropped, not kept as a deferred reward.
        var before = Pass.points;
        Until(() => !World.Root.Find<RewardResourcesUI>()!.InProgress);
        Assert.That((Pass.points, UserProfile.DeferredRecourcesReward.IsEmpty), Is.EqualTo((before, true)));
    }

    /// <summary>The last step repeats, except in seasons in which its rewards were collected when they were the last ones.</summary>
    [TestCase(false, "50 / 300"), TestCase(true, "")]
    public void Flags_are_counted_after_the_last_step(bool wasLast, string after)
    {
        var season = BattlePassTemplateList.Get(Pass.id);
        // Levels count from zero, so milestones - 1 is the last one. A record with maxCount 1 in
        // both rows marks it as paid once and finished.
        if (wasLast)
            foreach (var premium in new[] { true, false })
                Pass.collectedRewardsCount.Add(new() { level = season.milestones - 1, isPremium = premium, count = 1, maxCount = 1 });
        foreach (var (step, text) in new[] { (season.milestones - 1, "50 / 300"), (season.milestones, after), (season.milestones + 4, after) })
        {
            // Inverse of the displayed step: step 3 gives 2 * 300 + 50 = 650 points, the state in
            // which the dialog shows "3" and "50 / 300".
            Pass.points = (step - 1) * season.pointsPerMilestone + 50;
            // Points were set directly on the profile, so the dialog has to be activated again to
            // show them.
            Shown.Activate();
            Assert.That(Shown.smallProgressValue.Value, Is.EqualTo(text), $"step {step}");
        }
    }

    [Test]
    public void A_ticket_opens_the_upper_row_at_once()
    {
        // Without a Season the ticket counts for the running pass. The three reached premium cells
        // change from locked to collectable while the dialog stays open.
        UserProfile.AddReward(new Reward { battlePass = true }, false);
        Game.Frames(2);
        Assert.That(Road(true), Is.EqualTo("ccc.."));
    }

    [Test]
    public void Each_ticket_asks_for_itself_and_who_declines_chooses_again()
    {
        Shown.ShowBattlePassOffer();
        // The tickets are gone through twice, so each is also clicked after another purchase was
        // declined.
        foreach (var ticket in Shown.tickets.Concat(Shown.tickets))
        {
            Game.Hand.Click(ticket.buyButton.Object);
            Until(() => Dialogs.CurrentDialog is StoreConfirmDialog { IsOpened: true });
            Assert.That(World.Root.Find<StoreConfirmDialog>()!.productName.GetTextId(), Is.EqualTo("shop_name_" + ticket.productId));
            GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
            Until(() => Dialogs.CurrentDialogName == Dialog.BattlePass);
            Game.Frames(2);
            Assert.That(Shown.bpOffer.Active);
        }
        // With no confirmation open, the back button closes the offer and leaves the pass dialog
        // standing.
        GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
        Assert.That((Shown.bpOffer.Active, Dialogs.CurrentDialogName), Is.EqualTo((false, Dialog.BattlePass)));
    }

    [Test]
    public void The_way_back_leads_out_of_an_inner_window_first()
    {
        Shown.ShowBattlePassInfo();
        Dialogs.CloseCurrentDialog();
        Assert.That((Shown.infoDialog.Active, Dialogs.CurrentDialogName), Is.EqualTo((false, Dialog.BattlePass)));
        Dialogs.CloseCurrentDialog();
        Assert.That(Dialogs.CurrentDialogName, Is.EqualTo(Dialog.None));
    }
}

/*
 * Drives the results dialog that follows a battle and checks what each step shows, when the dialog
 * closes and where the rewards end up. A test prepares the profile, calls End to open the dialog,
 * then plays the user with Press and Click while Until runs the game up to a condition. The
 * profile has to be filled before End, because the dialog is built from it. Rewards are read in
 * two places: Waiting holds what has been earned but not yet added to Player.
 */
namespace Brinewake.Game.Tests.Debriefing;

public class DebriefingTests : RewardTest
{
    /// <summary>
    /// The numbers are chosen to fall on both sides of a limit. The road rewards at 50 and 100
    /// enclose the rating of 70 used below, and both daily tasks need 3, so a value of 3 completes
    /// one and 2 does not.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        .. base.Tables,
        ("SkirmishLeagueTemplateList", """{"id": "cove", "from_rating": "0", "to_rating": "200", "leaderboard_id": "cove"}"""),
        ("ArmadaRewards",
            """{"id": "1", "rating_to_reach": 50, "reward": "level_reward"}, {"id": "2", "rating_to_reach": 100, "reward": "level_reward"}"""),
        ("BoosterTemplateList",
            """{"id": "map", "name": "m", "icon": "m", "type": "extra_drop", "parameters": "chance:1,bonus:100%", "sorting_order": 1}"""),
        ("MissionBaseConditionTemplateList", """{"id": "win_battle", "type": "battle"}"""),
        ("DailyTaskTemplateList", """
            {"id": "task", "base": "win_battle", "base_arg": "3", "target_screen": "skirmish", "target_dialog": "skirmish", "title": "t", "description": "d"},
            {"id": "other", "base": "win_battle", "base_arg": "3", "target_screen": "skirmish", "target_dialog": "skirmish", "title": "t", "description": "d"}
            """),
    ];

    /// <summary>
    /// Counts runs of the closing callback since the last End. A value of 1 proves that the dialog
    /// closed and reported it exactly once.
    /// </summary>
    int left;

    BattleDebriefing Results => World.Root.Find<BattleDebriefing>()!;
    /// <summary>
    /// Looked up anew on each use, so it follows the dialog from step to step. A test that must
    /// keep hold of one step stores it in a local first.
    /// </summary>
    DebriefingStep Step => Results.CurrentStep!;
    bool IsOver => Dialogs.CurrentDialogName == Dialog.None;

    /// <summary>
    /// Opens the results and returns once a first step exists, so Step can be used straight
    /// afterwards. The streak and oldTasks describe the state before the battle; the state after it
    /// comes from the profile. Without a chest the list of boxes is empty.
    /// </summary>
    void End(bool victory, Reward? reward = null, DailyTaskData[]? oldTasks = null, int streak = 0, BattleType type = BattleType.Campaign,
        RewardAdditionalData? chest = null)
    {
        Set(("debriefing_show_finish_time", "1"));
        UserProfile.currentBattleType = type;
        UserProfile.battleParameters = new() { playerProfile = Player, enemyProfile = new ProfileData { name = "Bexley" } };
        var view = victory ? RewardsWindow.AdditionalViewType.BattleWin : RewardsWindow.AdditionalViewType.BattleLost;
        left = 0;
        Dialogs.OpenDialog(new(Dialog.BattleDebriefing, new BattleDebriefing.Settings(new(reward, view, EndGameType.ShipDestroyed,
            chest is { } box ? [box] : []), victory,
            new(reward, EndGameType.ShipDestroyed, oldTasks ?? [], streak, 0)), () => left++));
        Until(() => World.Root.Find<BattleDebriefing>() is { CurrentStep: not null });
    }

    /// <summary>
    /// Waits until the named object can be reached, so a test may ask for a button that only
    /// appears later in the step.
    /// </summary>
    void Click(string name)
    {
        var hand = new Hand(World);
        Until(() => hand.Reach(name) != null);
        hand.Click(hand.Reach(name)!);
    }

    /// <summary>
    /// Holds the background down for the given game time. The two frames after the release let the
    /// dialog act on it before the test looks at the result.
    /// </summary>
    void Press(float seconds)
    {
        Results.OnBackgroundDown();
        Game.Seconds(seconds);
        Results.OnBackgroundUp();
        Game.Frames(2);
    }

    /// <summary>
    /// The player starts with 100, so a total of 140 with Player.softCash still at 100 means that
    /// the whole 40 lies in Waiting. The first check shows that nothing is there yet while the step
    /// is still on display.
    /// </summary>
    [Test]
    public void Untouched_the_results_end_by_themselves_and_the_reward_waits_for_the_lobby()
    {
        End(victory: true, new Reward { softCash = 40 });
        Until(() => Step.IsShowed);
        Assert.That((Waiting.softCash, left), Is.EqualTo((0, 0)));
        Until(() => IsOver);
        Assert.That((Player.softCash + Waiting.softCash, left, Player.softCash), Is.EqualTo((140, 1, 100)));
    }

    [Test]
    public void A_tap_completes_a_step_and_the_next_one_leaves_it()
    {
        End(victory: true, new Reward { softCash = 40 });
        // The first tap only jumps to the end of the step's animation: it is fully shown but not
        // finished, and still plays five frames later. The second tap is what leaves it.
        Press(0.1f);
        Assert.That((Step.IsShowed, Step.IsFinished), Is.EqualTo((true, false)));
        Game.Frames(5);
        var card = World.Root.Find<BattleResultStep>()!.rewardLogic.RewardObjects.Single();
        Assert.That((card.canvasGroup!.Alpha, Step.IsPlaying), Is.EqualTo((1f, true)));
        Press(0.1f);
        Game.Seconds(1.5);
        Assert.That((IsOver, left), Is.EqualTo((true, 1)));
    }

    [Test]
    public void Holding_stops_the_time_and_hurries_nothing()
    {
        End(victory: false);
        Results.OnBackgroundDown();
        Game.Seconds(0.5);
        // Read while the background is already held, so the next five seconds must add nothing to
        // it.
        var at = Step.PlayedTime;
        Game.Seconds(5);
        Assert.That((Step.PlayedTime, Step.IsShowed), Is.EqualTo((at, false)));
        Results.OnBackgroundUp();
        Game.Seconds(0.2);
        // Only the 0.2 seconds after the release may count. Had the held time been added, the
        // difference would be over five seconds, far outside the tolerance.
        Assert.That(Step.PlayedTime, Is.EqualTo(at + 0.2f).Within(0.05));
        Assert.That(Step.IsForceFinishing, Is.False);
    }

    [Test]
    public void A_longer_row_of_victories_and_the_booster_are_shown_before_the_results_end()
    {
        (Player.skirmishNextPredefinedEnemyIndex, Player.skirmishStreakChestAvailableCount, UserProfile.enabledBooster) = (int.MaxValue, 1, "map");
        // The streak of 2 is the one before this battle, so the victory makes it 3 and three
        // markers must be lit.
        End(victory: true, streak: 2, type: BattleType.Skirmish);
        Until(() => Step is RewardsStep { IsShowed: true });
        var shown = (RewardsStep)Step;
        Assert.That((shown.longStreak.CreatedMarkers.Count(marker => marker.IsOn), shown.usedBoosterRT.InUse), Is.EqualTo((3, true)));
        Until(() => IsOver);
    }

    [Test]
    public void A_lost_row_of_victories_can_be_saved_and_a_refused_purchase_leaves_the_offer_open()
    {
        // With no hard currency the purchase below has to be refused.
        Player.hardCash = 0;
        End(victory: false, streak: 2, type: BattleType.Skirmish);
        Press(0.1f);
        Press(0.1f);
        // The offer pauses the results, so they do not run out while the player decides. The two
        // taps before it complete and leave the first step.
        Until(() => Step is RewardsStep && Results.IsPause);
        var offer = (RewardsStep)Step;
        Assert.That(offer.longStreak.CreatedMarkers.Count(marker => marker.IsOn), Is.EqualTo(2));
        Click("buttonSaveStreak");
        Game.Seconds(3);
        // Three seconds after the refused purchase the dialog is still paused on the offer; only
        // the tap that follows lets it go on.
        Assert.That((IsOver, Results.IsPause), Is.EqualTo((false, true)));
        Press(0.1f);
        Game.Frames(5);
        Assert.That(offer.IsFinished, "whoever goes on waits no longer");
        Until(() => IsOver);
        Assert.That(left, Is.EqualTo(1));
    }

    [Test]
    public void Saved_victories_take_the_place_of_the_skulls_one_by_one()
    {
        Player.hardCash = 100;
        End(victory: false, streak: 2, type: BattleType.Skirmish);
        Press(0.1f);
        Press(0.1f);
        Until(() => Step is RewardsStep && Results.IsPause);
        var offer = (RewardsStep)Step;
        // Both markers are lit before the purchase as well, so IsOn alone cannot tell a saved
        // victory from a lost one. The paint of the first disc after the defeat serves as the
        // reference, and Saved counts lit markers that no longer have it.
        var skull = offer.longStreak.CreatedMarkers[0].disc.Paint;
        int Saved() => offer.longStreak.CreatedMarkers.Count(marker => marker.IsOn && marker.disc.Paint != skull);
        Click("buttonSaveStreak");
        Until(() => Saved() > 0);
        // Caught when the first marker changes: the second still has its old paint, which proves
        // that they change in turn, and the offer panel has already gone.
        Assert.That((Saved(), offer.saveStreakPanelRT.InUse), Is.EqualTo((1, false)));
        Until(() => Saved() == 2);
        Until(() => IsOver);
    }

    [Test]
    public void Advice_after_a_defeat_leads_to_the_deck()
    {
        // Leftover values from another visit. The last check expects fresh settings, so it fails
        // if the button opens the deck without replacing these.
        EquipmentScreen.Settings = new() { shipId = "of an earlier visit", backToSkirmish = true };
        End(victory: false, type: BattleType.Skirmish);
        Until(() => Step.IsShowed);
        Game.Seconds(30);
        Assert.That(IsOver, Is.False, "it stays until it has been read");
        Click("deckButton");
        Until(() => IsOver);
        Assert.That((left, UserProfile.lastScreen, EquipmentScreen.Settings),
            Is.EqualTo((1, LobbyScreen.Equipment, new EquipmentScreen.EquipmentSettings())));
    }

    [Test]
    public void Only_tasks_that_the_battle_completed_are_shown()
    {
        // These are the values after the battle, and both tasks stood at 1 before it. One goes
        // from 1 to 3 and is complete, the other only reaches 2, so a single row is expected
        // below.
        UserProfile.DailyTasks = [new() { templateId = "task", value = 3 }, new() { templateId = "other", value = 2 }];
        End(victory: true, oldTasks: [new() { templateId = "task", value = 1 }, new() { templateId = "other", value = 1 }]);
        Press(0.1f);
        Press(0.1f);
        // Waits for the title to become active rather than for the whole step, to catch it in the
        // middle of its fade.
        Until(() => Step is MissionsStep { missionsTitleRT.Active: true });
        var title = ((MissionsStep)Step).missionsTitleRT.Get<Group>()!;
        Assert.That(title.Alpha, Is.LessThan(0.9f), "it fades in");
        Until(() => Step.IsShowed);
        Assert.That(title.Alpha, Is.EqualTo(1));
        var row = World.Root.FindAll<DebriefingDailyTask>().Single();
        Assert.That((row.valueText.Value, row.progressBar.Value), Is.EqualTo((Localization.Instance.Get("label_complete"), 1f)));
    }

    [Test]
    public void A_click_while_a_page_leaves_completes_the_next_one()
    {
        UserProfile.DailyTasks = [new() { templateId = "task", value = 3 }];
        End(victory: true, oldTasks: [new() { templateId = "task", value = 1 }]);
        var first = Step;
        // The first press completes the page, the second starts its departure and the third falls
        // into that departure. The third must not be lost: the next page is complete within two
        // frames without another press.
        for (var i = 0; i < 3; i++) Press(0.02f);
        Assert.That(Step, Is.SameAs(first), "it still leaves");
        Until(() => Step is MissionsStep { IsPlaying: true });
        Game.Frames(2);
        Assert.That((Step.IsShowed, Step.IsFinished), Is.EqualTo((true, false)));
    }

    [Test]
    public void A_chest_opens_within_the_results_and_is_paid_once()
    {
        // The battle gives 4 fragments and the chest 3, which the card adds up to 7. In the same
        // way 40 and 5 make the 45 expected in Waiting; a chest paid twice would give 50.
        End(victory: true, new Reward { softCash = 40, itemFragments = new() { ["gun"] = 4 } },
            chest: new(new Reward { softCash = 5, itemFragments = new() { ["gun"] = 3 } }, "box_rare"));
        Press(0.1f);
        Press(0.1f);
        Until(() => World.Root.FindAll<LootboxAnimation>().Any(chest => chest.openWindow.InUse));
        Press(0.1f);
        World.Root.Find<LootboxAnimationObject>()!.OnOpenLootbox();
        Until(() => World.Root.Find<RewardDialogObject>() is { nextStepButtonContainer.InUse: true });
        Game.Seconds(2);
        Assert.That(World.Root.Find<FragmentSimpleRewardCard>()!.fragmentsCardSlider!.countText.Value, Is.EqualTo("7 / 10"));
        World.Root.Find<RewardDialogObject>()!.ClaimReward();
        Until(() => IsOver);
        Assert.That((Waiting.softCash, Player.softCash, left), Is.EqualTo((45, 100, 1)));
    }

    [Test]
    public void What_a_road_has_reached_is_collected_within_the_results()
    {
        // The rating of 70 has passed the reward at 50 but not the one at 100, so only the first
        // card has its claim border. The 60 collected here joins the 40 from the battle to make
        // 100.
        UserProfile.ArmadaManager = new([]) { TrophyRoadReward = new Reward { softCash = 60 } };
        End(victory: true, new Reward { softCash = 40, armadaRating = 70 }, type: BattleType.Armada);
        Press(0.1f);
        Press(0.1f);
        Until(() => World.Root.Find<RewardDialogObject>() is { nextStepButtonContainer.InUse: true });
        var cards = World.Root.FindAll<CommonTrophyRoadReward>().Select(card => (card.Rating, card.claimBorder.Active));
        Assert.That(cards, Is.EqualTo(new[] { (50, true), (100, false) }));
        World.Root.Find<RewardDialogObject>()!.ClaimReward();
        Until(() => IsOver);
        Assert.That((Waiting.softCash, Waiting.armadaRating, Player.softCash, left), Is.EqualTo((100, 70, 100, 1)));
    }

    /// <summary>
    /// In the first case 50 + 40 ties with Oakum at 90, and the player is placed above him. In the
    /// second 70 - 60 leaves 10, below everyone. Both moves cover two places.
    /// </summary>
    [TestCase(50, 40, "1. Mara 90|2. Oakum 90|3. Tar 60|4. Pell 30")]
    [TestCase(70, -60, "1. Oakum 90|2. Tar 60|3. Pell 30|4. Mara 10")]
    public void The_player_moves_place_by_place_through_his_league(int rating, int change, string expected)
    {
        (Player.name, Player.skirmishRating) = ("Mara", rating);
        SkirmishLeagueData league = new()
        {
            templateId = "cove",
            users = [new() { name = "Pell", rating = 30 }, new() { name = "Oakum", rating = 90 }, new() { name = "Tar", rating = 60 }],
        };
        // Opened only to have a league panel in the world; the panel is then filled by hand with
        // the same league before and after.
        End(victory: true);
        var table = World.Root.Find<SkirmishCurrentLeagueFakePanel>()!;
        table.Init(league, league, rating, rating + change);
        // The distance is read once, before the first move, so the number of moves does not depend
        // on how the panel changes it on the way.
        for (var left = table.DistanceBetweenIndexes; left > 0; left--) table.ChangePlayerIndex();
        Assert.That(string.Join('|', table.list.createdPanels.Select(row => $"{row.userName.Value} {row.rating.Value}")), Is.EqualTo(expected));
    }
}

/*
 * Checks where the button of an achievement card takes the player, and what the task dialog and
 * the notifier show when tasks change. GoToPlaceOf opens the dialog through OpenCardOf and clicks
 * the card's button; the test then reads the current dialog and lobby screen. Where there is no
 * place to go, the task dialog has to stay open.
 */
namespace Brinewake.Game.Tests.Missions;

public class MissionPlaceTests : FleetScreensTest
{
    protected override Services Services() => new Services().Add<IStore, LocalStore>().Add<SalesController>();

    [TestCase("ach_victories", Dialog.Skirmish, LobbyScreen.Home)]
    [TestCase("ach_regions", Dialog.None, LobbyScreen.Campaign)]
    [TestCase("ach_fitter", Dialog.None, LobbyScreen.Equipment)]
    [TestCase("ach_hulls", Dialog.None, LobbyScreen.Ship)]
    [TestCase("ach_fleet", Dialog.Forge, LobbyScreen.Home)]
    [TestCase("ach_shopper", Dialog.Shop, LobbyScreen.Home)]
    [TestCase("ach_fleet", Dialog.DailyTasks, LobbyScreen.Home, Functions.Forge, Description = "the forge opens later")]
    [TestCase("ach_faithful", Dialog.DailyTasks, LobbyScreen.Home, Description = "nobody can go to another day")]
    public void Each_task_leads_to_its_place(string chain, Dialog dialog, LobbyScreen screen, params Functions[] closed)
    {
        // Set before the dialog opens, so that the card already finds the closed functions
        // missing.
        Profile.availableFunctions = Enum.GetValues<Functions>().Except(closed).ToArray();
        GoToPlaceOf(chain);
        // Changing the screen takes time, so dialog, screen and the end of the change are awaited
        // together.
        Until(() => (Dialogs.CurrentDialogName, Lobby.CurrentScreen, Lobby.ScreenChanging) == (dialog, screen, false));
    }

    [Test]
    public void Whoever_cannot_fight_is_told_so_and_keeps_his_tasks()
    {
        // A ship under repair for another hour cannot fight, so the click brings a message instead
        // of the skirmish dialog.
        Profile.GetCurrentShip()!.repairTime = Utils.GetCurrentTime() + Utils.GetTime(TimeSpan.FromHours(1));
        GoToPlaceOf("ach_victories");
        Assert.That((World.Root.Find<PopupFadeMessage>()!.Object.Active, Dialogs.CurrentDialogName), Is.EqualTo((true, Dialog.DailyTasks)));
    }

    [Test]
    public void Who_clicks_through_his_rewards_is_not_led_away()
    {
        var card = OpenCardOf("ach_victories");
        // From here hasty clicks are ignored. Four clicks come 0.3 seconds apart and lead nowhere;
        // the fifth follows the fourth after 0.3 + 0.5 = 0.8 seconds and counts again.
        card.ExpectHaste();
        for (var click = 0; click < 4; click++)
        {
            card.OnClick();
            Game.Seconds(0.3f);
        }
        Assert.That(Dialogs.CurrentDialogName, Is.EqualTo(Dialog.DailyTasks));
        Game.Seconds(0.5f);
        card.OnClick();
        Until(() => Dialogs.CurrentDialogName == Dialog.Skirmish);
    }

    void GoToPlaceOf(string chain)
    {
        var button = OpenCardOf(chain).collectReward.Object;
        // A card that leads nowhere has its button out of use; skipping the click leaves the
        // dialog as it is.
        if (button.InUse) button.Find<Button>()!.OnClick(World.Ui.Pointer);
    }

    /// <summary>
    /// Cards appear some time after the dialog is opened, hence the wait. The chain is a prefix of
    /// the card's id, and a chain without a card makes First throw.
    /// </summary>
    AchievementCard OpenCardOf(string chain)
    {
        Dialogs.OpenDialog(new(Dialog.DailyTasks, new MissionsDialog.Settings(TaskType.Achievement)));
        Until(() => World.Root.FindAll<AchievementCard>().Any());
        Wait();
        return World.Root.FindAll<AchievementCard>().First(card => card.BaseTemplateId.StartsWith(chain, StringComparison.Ordinal));
    }

    [Test]
    public void No_banner_announces_a_stage_that_the_player_has_collected()
    {
        // The player stands at stage 3, so stage 2 is behind him. Both are announced, stage 2
        // first, yet the first text to appear must be that of stage 3.
        UserProfile.OnGetAchievements([new() { templateId = "ach_rating_3" }]);
        foreach (var stage in new[] { "ach_rating_2", "ach_rating_3" }) GlobalEventManager.SendEvent(GlobalEvents.AddAchievementNotification, stage);
        var notifier = World.Root.Find<MissionsNotifier>()!;
        notifier.TriggerDelayedNotifications(MissionsNotifier.Trigger.AcquireRating);
        Until(() => notifier.notificationPanel.Active);
        Assert.That(notifier.text.Value, Is.EqualTo(AchievementTemplateList.Get("ach_rating_3").GetDescription()));
    }

    /// <summary>The profile renews them at midnight, also while the player looks at them.</summary>
    [Test]
    public void An_open_list_shows_the_tasks_of_the_new_day()
    {
        Dialogs.OpenDialog(new(Dialog.DailyTasks));
        Until(() => World.Root.FindAll<DailyTaskPanel>().Any());
        // The dialog stays open while the day changes; its panels must then hold the new tasks, in
        // whatever order.
        Utils.UpdateTimeDiff(UserProfile.RefreshTimeDailyTasks);
        Game.Seconds(3);
        Assert.That(World.Root.FindAll<DailyTaskPanel>().Select(panel => panel.Data), Is.EquivalentTo(UserProfile.DailyTasks));
    }

    /// <summary>
    /// The first chest stands at its points divided by the length of the bar. With 20, 50 and 150
    /// the last chest is left out and the bar ends at 50, giving 20/50. With 20 and 150 that would
    /// leave one chest at 20/20, so the bar keeps its full length and gives 20/150.
    /// </summary>
    [TestCase(20, 50, 150, ExpectedResult = 20f / 50)]
    [TestCase(20, 150, ExpectedResult = 20f / 150, Description = "a bar for only one chest would always look full")]
    public float Chests_stand_at_their_points(params int[] points)
    {
        Dialogs.OpenDialog(new(Dialog.DailyTasks));
        Until(() => World.Root.FindAll<DailyTaskPanel>().Any());
        var parameters = new GameParameterTable();
        parameters.Load(new MemoryStream("""[{"id": "daily_tasks_milestone_for_all_tasks_enabled", "value": "true"}]"""u8.ToArray()));
        // The parameter must be current before Show is called, since the dialog was opened without
        // it.
        parameters.MakeCurrent();
        var panel = World.Root.Find<DailyTasksMilestonesPanel>()!;
        panel.Show(Array.ConvertAll(points, count => new DailyTasksMilestoneData { PointsToEarn = count }));
        return panel.buttonsContainer.FindAll<DailyTasksMilestoneButton>().First().Rect.AnchorMin.X;
    }
}

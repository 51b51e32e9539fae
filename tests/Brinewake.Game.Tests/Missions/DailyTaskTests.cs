/*
 * Compares what the player sees in UserProfile with what the simulated service keeps in Document
 * while days pass, tasks are completed and rewards are claimed. Requests to ServerConnection
 * answer through callbacks, so a test calls Settle before it reads a result that depends on them.
 * AskAt moves the clock and asks for the tasks of that moment, which is how most tests here reach
 * another day. Points exist on both sides, and several tests check that they agree or deliberately
 * differ.
 */
namespace Brinewake.Game.Tests.Missions;

/// <summary>Several days with the game's real daily tasks.</summary>
public class DailyTaskTests : CareerTest
{
    static SimulatorProfileContainer Document => ServerConnection.Instance.simulator.userData;

    [SetUp]
    public void GrowUp()
    {
        // Raises the level in the service's document only; the badge test sets the level of
        // UserProfile.Instance for itself.
        Document.profile.level = 12;
        Device.Current.IsForDevelopers = true;
    }

    void AskAt(long time)
    {
        // The clock has to move first, because the refresh decides by the current time whether a
        // new day has begun.
        Utils.UpdateTimeDiff(time);
        UserProfile.RefreshDailyTasks();
        Settle();
    }

    [Test]
    public void Each_day_brings_six_tasks()
    {
        // Empty at first, so the rule about consecutive days starts to bite on the second pass.
        string[] yesterday = [];
        for (var day = 0; day < 50; day++)
        {
            // Goes exactly to the refresh time stored by the previous pass, so the days follow
            // each other without a gap.
            AskAt(Document.dailyTasks!.refreshTime);
            var tasks = Array.ConvertAll(UserProfile.DailyTasks, task => task.template);
            Assert.Multiple(() =>
            {
                // Order sorts the tags alphabetically, hence hard before medium. The list also
                // fixes the number of tasks: 3 + 1 + 2 = 6.
                Assert.That(tasks.Select(task => task.difficultyTag).Order(),
                    Is.EqualTo(new[] { "easy", "easy", "easy", "hard", "medium", "medium" }));
                Assert.That(tasks, Is.Unique);
                Assert.That(tasks.Count(task => task.activityTags.Contains("battle")), Is.GreaterThanOrEqualTo(2));
                Assert.That(tasks.All(task => task.enabled && task.IsAvailable(Document.profile)));
                // Tasks without preventConsecutiveDays may return on the next day, so they are
                // left out of the comparison.
                Assert.That(tasks.Where(task => task.preventConsecutiveDays).Select(task => task.id).Intersect(yesterday), Is.Empty);
            });
            yesterday = Array.ConvertAll(tasks, task => task.id);
        }
    }

    [Test]
    public void Who_has_upgraded_everything_is_not_asked_to_upgrade()
    {
        var task = DailyTaskTemplateList.Get("daily_upgrade");
        // The task must be available beforehand, or its absence after the upgrades would prove
        // nothing.
        Assert.That(task.IsAvailable(Document.profile));
        foreach (var item in ItemUpgradeTemplateList.GetItemWithUpgrades())
            Document.profile.GetItemUpgradeInfo(item).level = ItemUpgradeTemplateList.GetMaxLevelForItem(item);
        Assert.That(task.IsAvailable(Document.profile), Is.False);
    }

    [Test]
    public void At_the_last_level_no_task_asks_for_experience()
    {
        var task = DailyTaskTemplateList.Get("daily_exp");
        // Tests both sides of the limit: one level below the highest the task is still offered, at
        // the highest it is not.
        Document.profile.level = LevelTemplateList.Instance.GetMaxLevel() - 1;
        Assert.That(task.IsAvailable(Document.profile));
        Document.profile.level++;
        Assert.That(task.IsAvailable(Document.profile), Is.False);
    }

    [Test]
    public void The_day_ends_at_midnight()
    {
        var end = UserProfile.RefreshTimeDailyTasks;
        Assert.That(end % Utils.SECONDS_IN_DAY, Is.Zero);
        (Document.profile.dailyTaskPoints, UserProfile.IsDailyTasksShown) = (30, true);
        // One second before the end a refresh changes nothing. The 30 points were written only to
        // the document, so finding them in UserProfile also shows that the answer has arrived.
        AskAt(end - 1);
        Assert.That((UserProfile.Instance.dailyTaskPoints, UserProfile.IsDailyTasksShown, UserProfile.RefreshTimeDailyTasks),
            Is.EqualTo((30, true, end)));
        // The end itself already belongs to the new day: points and the shown mark are reset and
        // the next end lies one day later.
        AskAt(end);
        Assert.That((UserProfile.Instance.dailyTaskPoints, UserProfile.IsDailyTasksShown, UserProfile.RefreshTimeDailyTasks),
            Is.EqualTo((0, false, end + Utils.SECONDS_IN_DAY)));
    }

    [Test]
    public void Midnight_renews_them_for_a_player_who_is_busy()
    {
        var (end, days) = (UserProfile.RefreshTimeDailyTasks, Document.profile.daysInGame);
        Utils.UpdateTimeDiff(end);
        // Nobody asks for a refresh here, unlike in AskAt; the running game has to notice the
        // passed end by itself within these frames.
        Game.Frames(2);
        Settle();
        Assert.That((UserProfile.RefreshTimeDailyTasks, UserProfile.Instance.daysInGame), Is.EqualTo((end + Utils.SECONDS_IN_DAY, days + 1)));
    }

    /// <summary>Points that are still flying to their counter are part of the service's number.</summary>
    [Test]
    public void Points_on_their_way_are_not_counted_twice()
    {
        // The service knows 20 points and all 20 are still in the deferred reward, so the profile
        // must show 20 - 20 = 0 until they land.
        Document.profile.dailyTaskPoints = UserProfile.DeferredRecourcesReward.dailyTaskPoints = 20;
        AskAt(Utils.GetCurrentTime());
        Assert.That(UserProfile.Instance.dailyTaskPoints, Is.Zero);
    }

    [Test]
    public void Points_seen_after_midnight_do_not_count_for_the_new_day()
    {
        ServerConnection.CheatCompleteRandomDailyTask(UserProfile.OnGetDailyTasks);
        Settle();
        // The reward is held back here and added after midnight, as when its points reach the
        // counter late. They were earned on the old day, so both sides must stay at 0.
        Reward? earned = null;
        ServerConnection.ClaimMissionReward(UserProfile.DailyTasks.First(task => task.isCompleted).templateId, TaskType.DailyTask, reward => earned = reward);
        Settle();
        AskAt(UserProfile.RefreshTimeDailyTasks);
        UserProfile.AddReward(earned, false);
        Assert.That((UserProfile.Instance.dailyTaskPoints, Document.profile.dailyTaskPoints), Is.EqualTo((0, 0)));
    }

    [Test]
    public void A_battle_moves_them()
    {
        Fight(true);
        // Without this the comparison below would also pass if no task had moved on either side.
        Assert.That(UserProfile.DailyTasks.Sum(task => task.value), Is.Positive);
        Assert.That(UserProfile.DailyTasks.Select(task => (task.templateId, task.value)),
            Is.EqualTo(Document.dailyTasks!.tasks!.Select(task => (task.TemplateId, task.Value))));
    }

    [Test]
    public void All_tasks_reach_all_milestones_in_order()
    {
        foreach (var _ in UserProfile.DailyTasks)
        {
            ServerConnection.CheatCompleteRandomDailyTask(UserProfile.OnGetDailyTasks);
            Settle();
        }
        foreach (var task in UserProfile.DailyTasks)
            ServerConnection.ClaimMissionReward(task.templateId, TaskType.DailyTask, reward => UserProfile.AddReward(reward, false));
        Settle();
        Assert.That((UserProfile.Instance.dailyTaskPoints, Document.profile.dailyTaskPoints), Is.EqualTo((140, 140)));
        // A milestone can be claimed only if it follows directly on those already claimed. The
        // first 2 is refused (0 + 1 is not 2), then 1 to 5 succeed, and the second 5 is refused
        // because 5 + 1 is 6.
        foreach (var milestone in new[] { 2, 1, 2, 3, 4, 5, 5 })
        {
            var before = Document.dailyTasks!.milestones!.Count(known => known.IsRewardClaimed);
            ServerConnection.ClaimMilestoneReward(milestone, reward => UserProfile.AddReward(reward, false));
            Settle();
            Assert.That(Document.dailyTasks!.milestones!.Count(known => known.IsRewardClaimed) - before, Is.EqualTo(before + 1 == milestone ? 1 : 0),
                $"milestone {milestone}");
        }
        // Compares the purses after the refused claims too, so a reward paid on one side only
        // would show.
        Assert.That((UserProfile.Instance.softCash, UserProfile.Instance.hardCash),
            Is.EqualTo((Document.profile.softCash, Document.profile.hardCash)));
    }

    [TestCase(12, ExpectedResult = "Hide Show Hide")]
    [TestCase(0, ExpectedResult = "", Description = "he has no tasks yet")]
    public string The_badge_of_the_home_screen(int level)
    {
        UserProfile.Instance.level = level;
        UserProfile.Instance.TryUpdateAvailableFunctions(false);
        Add<LobbyEventManager>();
        var shown = new List<string>();
        LobbyEventManager.Subscribe(LobbyEvents.ShowDailyTasksNotification, () => shown.Add("Show"));
        LobbyEventManager.Subscribe(LobbyEvents.HideDailyTasksNotification, () => shown.Add("Hide"));
        // The three status requests meet the task open, completed and claimed, which gives Hide,
        // Show, Hide. At level 0 the document still has tasks, but the profile's level keeps the
        // badge events from being sent.
        ServerConnection.GetMissionsHighlightStatus();
        var task = Document.dailyTasks!.tasks![0];
        task.CheatSetComplete();
        ServerConnection.GetMissionsHighlightStatus();
        ServerConnection.ClaimMissionReward(task.TemplateId!, TaskType.DailyTask, _ => { });
        ServerConnection.GetMissionsHighlightStatus();
        Settle();
        return string.Join(' ', shown);
    }

    [TestCase(true, ExpectedResult = true)]
    [TestCase(false, ExpectedResult = false)]
    public bool Who_gets_his_first_pass_gets_his_tasks_again(bool isFirst)
    {
        // With no pass in the profile the one that arrives counts as the first and sets
        // ForceRefreshDailyTasks; a pass that was already there leaves it false.
        if (isFirst) UserProfile.Instance.battlePass = null;
        ServerConnection.GetBattlePass(() => { });
        Settle();
        Assert.That(UserProfile.Instance.battlePass!.id, Is.EqualTo(Document.profile.battlePass!.id));
        return UserProfile.ForceRefreshDailyTasks;
    }

    [Test]
    public void Developers_can_have_everything()
    {
        Reward? everything = null;
        ServerConnection.UseCheat(Cheats.GiveAll, reward => everything = reward);
        Settle();
        Assert.That(everything!.craftDataTemplates, Is.Not.Empty);
        // A weapon marked as unavailable passes by itself; any other needs both its craft template
        // and a level the player has reached.
        Assert.That(WeaponTemplateList.Iterator.All(weapon => weapon.isUnavailableForUser
            || Document.profile.GetCraftTemplate(weapon.id) != null && weapon.levelRequired <= Document.profile.level));
        // ToArray forces the lazy Select to run, otherwise FragmentGoal.Of would not be called and
        // nothing could throw.
        Assert.That(() => everything.itemFragments.Keys.Select(FragmentGoal.Of).ToArray(), Throws.Nothing,
            "The reward's cards show how far each thing is from its next level");
    }
}

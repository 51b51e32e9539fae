/*
 * Follows achievements and daily tasks between the client and the rules service. Win reports won
 * battles, Claim asks for a reward over the connection, and Shown prints what the client knows
 * afterwards. The later tests call the selection of tasks, the scaling of targets and the
 * generation of milestones directly. The small tables below supply the numbers that the expected
 * results rest on.
 */
namespace Brinewake.Game.Tests.Missions;

/// <summary>The stages of achievements, and the selection of daily tasks and milestones.</summary>
public class TaskTests : OperationTest
{
    /// <summary>
    /// The stages of "wins" ask for 2, 3 and 5 battles; the later two leave out their base and
    /// still count wins, as their parent does. "raid" is closed below level 3 and "instead" may
    /// take its place. The milestones are out of order on purpose: the results expect them sorted
    /// by points.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("MissionBaseConditionTemplateList", """{"id": "win_battle", "type": "battle"}"""),
        ("MissionRestrictions", """{"id": "user_has_function_restriction"}"""),
        ("FunctionRestrictionsTemplateList", """{"id": "raid", "level_required": "3"}"""),
        ("AchievementTemplateList", """
            {"id": "wins", "parent": "", "base": "win_battle", "base_arg": "2", "category": "battles", "reward": "level_reward", "target_screen": "none", "target_dialog": ""},
            {"id": "wins_2", "parent": "wins", "base_arg": "3", "reward": "level_reward"},
            {"id": "wins_3", "parent": "wins", "base_arg": "5", "reward": "level_reward"}
            """),
        ("DailyTaskTemplateList", string.Join(",", new[]
        {
            Task("shared", "easy", "\"activity_tags\": \"battle,money\""), Task("plain", "easy", "\"activity_tags\": \"\""),
            Task("raid", "hard", "\"restrictions\": \"user_has_function_restriction\", \"restrictions_args\": \"raid\""),
            Task("instead", "hard", "\"replace_for_tasks\": \"raid\""),
            Task("off", "easy", "\"enabled\": \"false\""),
        })),
        ("DailyTasksMilestoneTemplateList", """
            {"id": "m50", "required_points": 50, "reward_tag": "level_reward"},
            {"id": "m20", "required_points": 20, "reward_tag": "level_reward"},
            {"id": "m80", "required_points": 80, "reward_tag": "level_reward"}
            """),
    ];

    /// <summary>
    /// The argument more must hold at least one field, because commas stand on both sides of it and
    /// an empty text would break the JSON.
    /// </summary>
    static string Task(string id, string difficulty, string more) =>
        $$"""{"id": "{{id}}", "base": "win_battle", "base_arg": "10", "difficulty_tag": "{{difficulty}}", {{more}}, "target_screen": "none", "target_dialog": "", "title": "", "description": "", "reward_tag": "level_reward"}""";

    /// <summary>
    /// Reports battles without sending an operation, so the client's list catches up with the
    /// answer to the next one.
    /// </summary>
    static void Win(int times)
    {
        for (var i = 0; i < times; i++) ServerEventsManager.SendBattleEvent(true, new(), ServerBattleType.Skirmish);
    }

    /// <summary>The tasks as the client knows them from the last answer.</summary>
    static string Shown() =>
        string.Join(", ", UserProfile.achievements!.Select(known => $"{known.templateId} {known.value} {known.isCompleted} {known.isRewardClaimed}"));

    /// <summary>
    /// Starts at -1 to tell a callback that never came from a reward of 0. The answer arrives some
    /// frames later, so the result is read after Settle.
    /// </summary>
    string Claim(string id)
    {
        var gems = -1;
        ServerConnection.ClaimMissionReward(id, TaskType.Achievement, reward => gems = reward.hardCash);
        Settle();
        return $"{gems}: {Shown()}";
    }

    [Test]
    public void An_achievement_takes_its_progress_to_the_next_stage()
    {
        LogIn();
        Assert.That(Claim("wins"), Is.EqualTo("0: wins 0 False False"), "asking too early is no failure");
        Win(4);
        Assert.That(MissionsManager.newProgressAchievements.Single().value, Is.EqualTo(4),
            "told once, in the latest state, and counted beyond the target");
        // The 4 wins move on whole to the next stage. They meet its target of 3, so wins_2 is
        // complete at once and can be claimed without another battle; wins_3 asks for 5 and is
        // still open.
        Assert.That(Claim("wins"), Is.EqualTo("5: wins_2 4 True False"));
        Assert.That(Claim("wins_2"), Is.EqualTo("5: wins_3 4 False False"));
        // Makes 6 wins in all, one more than the last target, to show that the value stops at 5.
        Win(2);
        Assert.That(Claim("wins_3"), Is.EqualTo("5: wins_3 5 True True"), "the last stage counts no further than its target");
        // The last stage has no successor and stays in the list as claimed, so a second claim must
        // pay nothing.
        Assert.That(Claim("wins_3"), Does.StartWith("0: "));
        // The three paid claims account for 15 of these gems. The claims that returned 0 must not
        // have added anything.
        Assert.That(Player.hardCash, Is.EqualTo(35));
    }

    /// <summary>Some progress is made in a battle and not by an operation.</summary>
    [Test]
    public void Progress_between_two_operations_comes_with_the_next_answer()
    {
        LogIn();
        Win(2);
        // Any operation would do here. It is sent for its answer, which carries the progress
        // along.
        ServerConnection.SetCurrentShip("1");
        Settle();
        Assert.That(Shown(), Is.EqualTo("wins 2 True False"));
    }

    [Test]
    public void Tasks_are_found_again_at_the_next_login()
    {
        LogIn();
        Win(2);
        // Moves the achievement on to wins_2, so that the stored record has a current stage that
        // differs from its head.
        Claim("wins");
        var day = Document.dailyTasks!.refreshTime;
        // Logs in again with the stored document. Document is read anew below, so what is checked
        // is the state after this login. An unchanged refresh time shows that the daily tasks were
        // not drawn again.
        Rules.InitProfile(ServerDataConverter.Serialize(Document));
        var wins = Document.achievements!.Single();
        Assert.That((wins.TemplateId, wins.CurrentStageId, wins.Value, wins.IsCompleted, Document.dailyTasks!.refreshTime),
            Is.EqualTo(("wins", "wins_2", 2, false, day)));
        // The third win reaches the target of wins_2. It counts only if the loaded achievement
        // listens to battle events again.
        Win(1);
        Assert.That(wins.IsCompleted);
    }

    /// <summary>
    /// At level 1 "raid" is closed and "instead" fills the one hard place; at level 3 "raid" takes
    /// it and the substitute stays out. "off" is disabled and appears in neither.
    /// </summary>
    [TestCase(1, ExpectedResult = "instead plain shared", Description = "raids are out of reach")]
    [TestCase(3, ExpectedResult = "plain raid shared")]
    public string A_task_out_of_reach_is_replaced(int level)
    {
        LogIn(player => player.level = level);
        var settings = DailyTasksSettings.Data;
        // One task belongs to both activities, so the other easy one is added.
        (settings.DifficultySettings, settings.MinTasksByActivitySettings) =
            (new() { ["easy"] = 3, ["hard"] = 1 }, new() { ["battle"] = 1, ["money"] = 1 });
        // Sorted by id because the order of selection is not part of what is tested.
        return string.Join(' ', MissionsManager.SelectDailyTaskTemplates(Player, null).Select(task => task.id).Order());
    }

    /// <summary>
    /// The target is 10 + 5 * level / step, rounded down at the end: level 7 with step 2 gives 10 +
    /// 17.5, so 27. Dividing 7 by 2 in whole numbers first would give 25. A limit of 20 cuts that
    /// to 20 but leaves the 12 of level 1 alone, and a limit of 0 means none.
    /// </summary>
    [TestCase(7, 2, 0, ExpectedResult = 27)]
    [TestCase(7, 2, 20, ExpectedResult = 20)]
    [TestCase(1, 2, 20, ExpectedResult = 12)]
    public int More_is_asked_of_higher_levels(int level, int step, int limit)
    {
        var task = new DailyTask(new()
        {
            baseConditionId = "win_battle",
            baseConditionArg = 10,
            valueLevelDelta = 5,
            valueLevelStep = step,
            valueMax = limit,
        }, new() { level = level });
        task.CheatSetComplete();
        Assert.That(task.IsCompleted);
        return ServerDataConverter.ConvertDailyTaskData(task.ToServerMissionData()).TargetValue;
    }

    /// <summary>
    /// The smaller of total and minimum is divided evenly: 100 in 5 parts gives steps of 20, and 10
    /// in 3 parts gives 3, 6 and 10, rounded down. One for all tasks adds the total of 150 at the
    /// end, but not when the last step is the total already, as with 70. With rows from the table
    /// it replaces the last one, so 80 becomes 150. Without points there are no milestones.
    /// </summary>
    [TestCase(150, 5, 100, false, ExpectedResult = "20 40 60 80 100")]
    [TestCase(150, 5, 100, true, ExpectedResult = "20 40 60 80 100 150")]
    [TestCase(70, 5, 100, true, ExpectedResult = "14 28 42 56 70")]
    [TestCase(150, 3, 10, false, ExpectedResult = "3 6 10")]
    [TestCase(0, 5, 100, true, ExpectedResult = "")]
    [TestCase(150, 0, 0, false, ExpectedResult = "20 50 80", Description = "as written")]
    [TestCase(150, 0, 0, true, ExpectedResult = "20 50 150")]
    public string Milestones(int total, int count, int minimum, bool isOneForAll)
    {
        // A count of 0 stands for switching the calculation off, which makes the rows of the table
        // count.
        Set(("daily_tasks_milestones_auto_calc", count > 0 ? "true" : "false"), ("daily_tasks_milestones_count", $"{count}"),
            ("daily_tasks_milestones_min_points", $"{minimum}"), ("daily_tasks_milestone_for_all_tasks_enabled", isOneForAll ? "true" : "false"));
        var milestones = MissionsManager.GenerateDailyTasksMilestones(total);
        // Ids start at 1, and at the beginning just the first milestone is open, however many
        // there are.
        Assert.That(milestones.Where(milestone => milestone.IsAvailable).Select(milestone => milestone.Id),
            Is.EqualTo(total == 0 ? [] : new[] { 1 }));
        return string.Join(' ', milestones.Select(milestone => milestone.PointsToEarn));
    }
}

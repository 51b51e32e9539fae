/*
 * Checks the template tables behind missions, achievements, daily tasks and the closing of game
 * functions. LoadTables has the game data loaded before a test runs, and some tests query that
 * data directly. Others hand rows of their own to TestTable.Read and then query the same static
 * lists, so a test must read its rows before it asks a list for them.
 */
namespace Brinewake.Game.Tests.Missions;

public class TaskTableTests : GameTest
{
    [SetUp]
    public void LoadTables() => GameDataLoader.Instance.CheckDataIsLoaded();

    /// <summary>
    /// A target of 1 reads "a battle" without a number, and 2000 is written with a thin space
    /// (U+2009), not an ordinary one.
    /// </summary>
    [TestCase("ach_boarder_2", "Win 25 battles by boarding"), TestCase("ach_victories_1", "Win a battle"), TestCase("ach_coins_1", "Earn 2\u2009000 coins"), TestCase("ach_winds_1", "Win a battle against the lord of a fort")]
    public void A_task_describes_itself(string id, string text) => Assert.That(AchievementTemplateList.Get(id).GetDescription(), Is.EqualTo(text));

    [Test]
    public void Places_are_called_by_their_names() =>
        Assert.That(MissionTemplateList.Get("mission_first_region").GetDescription(), Is.EqualTo("Free Palm Bay"));

    [Test]
    public void Several_filters_of_one_kind_are_listed()
    {
        // Conditions and their arguments are matched by position, so both lists need three
        // entries. The repeated "boarding" stays in the sentence instead of being merged.
        TestTable.Read<MissionTemplateList>("""{"id":"m","base":"win_battle","base_arg":"1","conditions":"battle_end_type,battle_end_type,battle_end_type","conditions_args":"boarding,ship_destroyed,boarding","target_screen":"none","reward":"x"}""");
        Assert.That(MissionTemplateList.Get("m").GetDescription(), Is.EqualTo("Win a battle by boarding, by sinking the enemy and by boarding"));
    }

    [Test]
    public void A_task_that_names_what_does_not_exist_is_left_out()
    {
        // The fields that are valid in all three rows. What remains in a row is its base and its
        // filter, so a rejection must come from there.
        const string task = "\"base_arg\":\"1\",\"target_screen\":\"none\",\"reward\":\"x\"";
        // Row b has an unknown base, and row c has a known base but an unknown argument for its
        // filter. A wrong name in either place costs the whole row.
        TestTable.Read<MissionTemplateList>($$"""{"id":"a","base":"win_battle",{{task}}}""", $$"""{"id":"b","base":"win_war",{{task}}}""",
            $$"""{"id":"c","base":"get_experience","conditions":"battle_type","conditions_args":"x",{{task}}}""");
        Assert.That(MissionTemplateList.Iterator.Select(row => row.id), Is.EqualTo(new[] { "a" }));
        // Records are counted from 1, so b, the second row, is reported as record 2. Row a leaves
        // no message.
        Assert.That(Game.TakeErrors(), Is.EqualTo(new[]
        {
            "MissionTemplateList -- Record: 2 invalid data. Id: b",
            "MissionTemplateList -- Record: 3 invalid data. Id: c",
        }));
    }

    [Test]
    public void Stages_of_an_achievement_follow_their_head()
    {
        // Asked for a stage in the middle, the list still returns the chain from its head: 3, 25,
        // 120, 400, 1500. Filter and name are the same in all five.
        var stages = AchievementTemplateList.GetAchievementWithStages("ach_boarder_3");
        Assert.That(stages.Select(stage => (stage.baseConditionArg, stage.conditionsArgs[0], stage.name)),
            Is.EqualTo(new[] { 3, 25, 120, 400, 1500 }.Select(target => (target, "boarding", "boarder"))));
        Assert.That((AchievementTemplateList.GetNextStage("ach_boarder_1")?.id, AchievementTemplateList.GetNextStage("ach_boarder_5"),
            AchievementTemplateList.GetBaseAchievementsCount()), Is.EqualTo(("ach_boarder_2", (AchievementTemplate?)null, 16)));
    }

    [Test]
    public void Daily_tasks_have_defaults_and_stand_in_indexes_while_enabled()
    {
        const string task = "\"base\":\"win_battle\",\"base_arg\":\"1\",\"title\":\"t\",\"description\":\"d\",\"target_screen\":\"none\",\"target_dialog\":\"\",\"activity_tags\":\"fun\"";
        // Row a has a step of 0, which is read as 1, and no difficulty, which counts as easy. Row
        // b is disabled: Contains finds it, but the tag indexes skip it. So "fun" has two tasks (a
        // and c) in two difficulties, and "easy" has one.
        TestTable.Read<DailyTaskTemplateList>($$"""{"id":"a",{{task}},"value_level_step":"0"}""", $$"""{"id":"b",{{task}},"enabled":"false"}""",
            $$"""{"id":"c",{{task}},"difficulty_tag":"hard"}""");
        var first = DailyTaskTemplateList.Get("a");
        Assert.That((first.weight, first.valueLevelStep, first.GetRewardTag(), first.HasScreenToOpen), Is.EqualTo((100, 1, "daily_reward", false)));
        Assert.That((DailyTaskTemplateList.GetTasksByActivityTag("fun")!.Count, DailyTaskTemplateList.GetDifficultiesCountByActivityTag("fun"),
            DailyTaskTemplateList.GetTasksByDifficultyTag("easy")!.Count, DailyTaskTemplateList.Contains("b")), Is.EqualTo((2, 2, 1, true)));
        Assert.That(DailyTasksMilestoneTemplateList.GetClosestByPoints(35).id, Is.EqualTo("mile_1"), "of two equally near the first");
    }

    /// <summary>
    /// The first case fails both level and tutorial and reports the level, so that is checked
    /// first. The tutorial opens the shop at sequence 3, step 5: step 4 is too early, while
    /// sequence 4 suffices even at step 0.
    /// </summary>
    [TestCase("", 0, 0, false, RestrictionsType.Level), TestCase("\"coming_soon\":\"true\",", 9, 9, true, RestrictionsType.ComingSoon), TestCase("", 3, 4, false, RestrictionsType.Tutorial), TestCase("", 3, 5, true, RestrictionsType.None), TestCase("", 4, 0, true, RestrictionsType.None)]
    public void A_part_of_the_game_tells_why_it_is_closed(string more, int sequence, int step, bool grown, RestrictionsType reason)
    {
        // The player has level 2. The required level is 5 in the first case and 1 in the others,
        // where the level must not be the reason.
        TestTable.Read<FunctionRestrictionsTemplateList>($$"""{"id":"shop",{{more}}"level_required":"{{(grown || sequence > 0 ? 1 : 5)}}","tutorial_sequence":"3","tutorial_step":"5"}""");
        var player = new ProfileData { level = 2, tutorialSequenceIndex = sequence, tutorialSequenceStepIndex = step };
        var row = FunctionRestrictionsTemplateList.Get(Functions.Shop);
        Assert.That((row.GetRestrictionReason(player), row.IsAvailableFor(player)), Is.EqualTo((reason, reason == RestrictionsType.None)));
    }
}

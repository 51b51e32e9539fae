/*
 * Holds one daily task row, including what decides who may get it and how its target grows.
 * ReadData fills the columns, puts in defaults and builds the restriction objects that IsAvailable
 * later checks.
 */
using System.Globalization;

namespace Brinewake.Core.Missions.DailyTasks;

public sealed class DailyTaskTemplate : AbstractMissionTemplate
{
    public const int TASK_DEFAULT_WEIGHT = 100;

    /// <summary>
    /// Divides the product of delta and level, rounding down: with delta 2 and step 5, level 13
    /// adds 26 / 5 = 5 to the target.
    /// </summary>
    [Column("value_level_step")] public int valueLevelStep;
    /// <summary>Added to the target for each step of player levels.</summary>
    [Column("value_level_delta")] public int valueLevelDelta;
    /// <summary>0 for no limit.</summary>
    [Column("value_max")] public int valueMax;
    [Needed("target_screen")] public MissionTargetScreen targetScreen;
    [Needed("target_dialog")] public Dialog targetDialog;
    [Needed("title")] public string title = "";
    [Needed("description")] public string description = "";
    [Column("activity_tags")] public string[] activityTags = [];
    [Column("difficulty_tag")] public string difficultyTag = "";
    public int weight = TASK_DEFAULT_WEIGHT;
    [Column("restrictions")] public string[] restrictions = [];
    [Column("restrictions_args")] public string[] restrictionsArgs = [];
    /// <summary>If set, the task is only drawn when one of these is unavailable to the player.</summary>
    [Column("replace_for_tasks")] public string[] replaceForTasks = [];
    [Column("enabled")] public bool enabled = true;
    [Column("prevent_consecutive_days")] public bool preventConsecutiveDays;
    [Column("reward_tag")] public string rewardTag = "";

    public Restriction[] taskRestrictions = [];
    public bool HasScreenToOpen => targetDialog != Dialog.None || targetScreen != MissionTargetScreen.None;

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        base.ReadData(row);
        // The target calculation divides by the step, so zero or less becomes 1.
        valueLevelStep = Math.Max(1, valueLevelStep);
        if (difficultyTag.Length == 0) difficultyTag = "easy";
        if (rewardTag.Length == 0) rewardTag = "daily_reward";
        // The weight has no Column attribute and is read here; without a value it returns to the
        // default.
        if (!Utils.ReadInt(row, "weight", ref weight, isOptional: true)) weight = TASK_DEFAULT_WEIGHT;
        // Pairs ids and arguments by position. Zip drops any surplus, so both lists need the same
        // length, which the template list checks.
        taskRestrictions = [.. restrictions.Zip(restrictionsArgs, MakeRestriction)];
    }

    static Restriction MakeRestriction(string id, string argument)
    {
        var restriction = NamedClasses<Restriction>.Create(id)
            ?? throw new BadDataException($"Restriction with id {id} doesn't exists.{NamedClasses<Restriction>.Hint(id)}")
            {
                Column = "restrictions",
            };
        // A failure in the argument is rethrown with its column, so that the report points to the
        // right cell.
        try { restriction.Setup(argument); }
        catch (Exception fault) { throw new BadDataException(fault.Message, fault) { Column = "restrictions_args" }; }
        return restriction;
    }

    /// <summary>
    /// Every restriction must be met; a task without restrictions is available to everyone.
    /// </summary>
    public bool IsAvailable(ServerProfileData serverProfile) => Array.TrueForAll(taskRestrictions, restriction => restriction.IsMet(serverProfile));
    public override string GetTitleLocalizationKey() => title;
    public override string GetDescription() => GetDescription(baseConditionArg);
    /// <summary>
    /// Takes the target as a parameter because a player's own target can differ from
    /// baseConditionArg; it selects the text form and is also inserted into the text.
    /// </summary>
    public string GetDescription(int target) =>
        MissionText.WithoutOnce(string.Format(CultureInfo.InvariantCulture, MissionText.FormFor(target, Localization.Instance.Get(description)),
            Numerals.Set(target)));
    public string GetRewardTag() => rewardTag;
}

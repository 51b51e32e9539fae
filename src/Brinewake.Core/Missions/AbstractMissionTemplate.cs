namespace Brinewake.Core.Missions;

/// <summary>Common base of missions, achievements, daily tasks and faction missions: what is counted, how much is needed, and filters.</summary>
public abstract class AbstractMissionTemplate : AbstractTemplate
{
    public string baseConditionId = "";
    public int baseConditionArg;
    public string[] conditions = [], conditionsArgs = [];
    public string iconName = "";

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        Utils.ReadString(row, "base", ref baseConditionId);
        Utils.ReadInt(row, "base_arg", ref baseConditionArg);
        ReadConditions(row);
        Utils.ReadString(row, "icon", ref iconName, isOptional: true);
    }

    /// <summary>A single filter that takes no argument may omit it.</summary>
    protected void ReadConditions(IReadOnlyDictionary<string, string> row)
    {
        Utils.ReadStringArray(row, "conditions", ref conditions, isOptional: true);
        Utils.ReadStringArray(row, "conditions_args", ref conditionsArgs, isOptional: true);
        if (conditions.Length == 1 && conditionsArgs.Length == 0
            && MissionConditionTemplateList.TryGetValue(conditions[0], out var only) && !only.hasArg)
            conditionsArgs = [""];
    }

    public virtual string GetTitleLocalizationKey() => "mission_title_" + baseConditionId;
    public virtual string GetDescription() => MissionText.Describe(this);

    // ---- rows with unknown names are left out of their table

    /// <summary>Whether the base condition and all filters exist and fit together, and each filter has its argument.</summary>
    internal static bool IsValid(IReadOnlyDictionary<string, string> row)
    {
        var filters = List(row, "conditions");
        return HasBase(row) && Array.TrueForAll(filters, id =>
            MissionConditionTemplateList.TryGetValue(id, out var filter)
            && filter.baseTypes.Contains(MissionBaseConditionTemplateList.Get(row["base"]).type));
    }

    internal static bool HasBase(IReadOnlyDictionary<string, string> row) =>
        HasArguments(row) && MissionBaseConditionTemplateList.Contains(row.GetValueOrDefault("base"));

    /// <summary>Each condition needs an argument, except a single one that takes none.</summary>
    internal static bool HasArguments(IReadOnlyDictionary<string, string> row)
    {
        var (conditions, arguments) = (List(row, "conditions"), List(row, "conditions_args"));
        return conditions.Length == arguments.Length
            || conditions.Length == 1 && arguments.Length == 0
                && MissionConditionTemplateList.TryGetValue(conditions[0], out var condition) && !condition.hasArg;
    }

    internal static string[] List(IReadOnlyDictionary<string, string> row, string key)
    {
        string[] list = [];
        Utils.ReadStringArray(row, key, ref list, isOptional: true);
        return list;
    }
}

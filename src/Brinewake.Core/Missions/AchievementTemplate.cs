/*
 * Reads a row of the achievement table either as a first stage, with all its columns, or as a
 * later stage that copies from its parent. ReadData branches on parentId, so the columns named by
 * attributes must be filled before it runs.
 */
namespace Brinewake.Core.Missions;

/// <summary>One stage of an achievement. The first stage has no parent; the others name it and only contain what differs.</summary>
public sealed class AchievementTemplate : AbstractMissionTemplate
{
    public AchievementCategory category;
    [Needed("parent")] public string parentId = "";
    [Column("name")] public string name = "";
    [Needed("reward")] public string rewardTag = "";
    public MissionTargetScreen targetScreen;
    public Dialog targetDialog;

    public string BaseId => parentId.Length > 0 ? parentId : id;

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        if (parentId == id) throw new BadDataException($"'{id}' is its own parent");
        if (parentId.Length > 0) ReadStage(row, AchievementTemplateList.Get(parentId));
        else
        {
            base.ReadData(row);
            Utils.ReadEnum(row, "category", ref category);
            Utils.ReadEnum(row, "target_screen", ref targetScreen);
            Utils.ReadEnum(row, "target_dialog", ref targetDialog);
        }
    }

    void ReadStage(IReadOnlyDictionary<string, string> row, AchievementTemplate head)
    {
        if (head == null) throw new BadDataException($"'{parentId}' must stand before its stage '{id}'") { Column = "parent" };
        (baseConditionId, iconName, category) = (head.baseConditionId, head.iconName, head.category);
        (targetScreen, targetDialog) = (head.targetScreen, head.targetDialog);
        (conditions, conditionsArgs) = (head.conditions, head.conditionsArgs);
        // Filters of its own replace the inherited ones instead of adding to them.
        if (!string.IsNullOrWhiteSpace(row.GetValueOrDefault("conditions"))) ReadConditions(row);
        // Not inherited, so each stage states its own target.
        Utils.ReadInt(row, "base_arg", ref baseConditionArg);
        // Takes the name of the latest stage read so far, not of the first: after stages named
        // "hunter" and "slayer", a third without a name becomes "slayer".
        if (name.Length == 0) name = AchievementTemplateList.GetLastStage(parentId)!.name;
    }

    public override string GetTitleLocalizationKey() => name.Length > 0 ? "achievement_title_" + name : base.GetTitleLocalizationKey();
}

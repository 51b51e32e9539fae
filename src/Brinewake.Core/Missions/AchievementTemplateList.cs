/*
 * Finds the stages of an achievement by filtering the whole table for the first stage and the rows
 * that name it as parent. Stage order is row order, so moving rows changes which stage comes next.
 */
namespace Brinewake.Core.Missions;

public sealed class AchievementTemplateList : AbstractTemplateList<AchievementTemplateList, AchievementTemplate>
{
    protected override bool InvalidDataShowError => true;

    public static List<AchievementTemplate> GetBaseAchievements() => [.. Iterator.Where(row => row.parentId.Length == 0)];
    public static int GetBaseAchievementsCount() => GetBaseAchievements().Count;
    public static List<AchievementTemplate> GetAchievementWithStages(string id) => [.. Chain(Get(id).BaseId)];
    /// <summary>
    /// For a chain of a, a2 and a3, the stage after a2 is a3, and after a3 there is none, so the
    /// result is null.
    /// </summary>
    public static AchievementTemplate? GetNextStage(string id) => Chain(Get(id).BaseId).SkipWhile(row => row.id != id).Skip(1).FirstOrDefault();
    public static AchievementTemplate? GetLastStage(string id) => Chain(id).LastOrDefault();

    static IEnumerable<AchievementTemplate> Chain(string head) => Iterator.Where(row => row.id == head || row.parentId == head);

    /// <summary>Later stages take their base condition from the first.</summary>
    protected override bool CheckDataIsValid(IReadOnlyDictionary<string, string> row) =>
        string.IsNullOrEmpty(row.GetValueOrDefault("parent")) ? AbstractMissionTemplate.HasBase(row) : AbstractMissionTemplate.HasArguments(row);
}

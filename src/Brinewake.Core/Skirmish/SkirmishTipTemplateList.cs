/*
 * Design table of skirmish tips; ContainsEnemyTemplate scans the rows for an exact match.
 */
namespace Brinewake.Core.Skirmish;

public sealed class SkirmishTipTemplateList : AbstractTemplateList<SkirmishTipTemplateList, SkirmishTipTemplate>
{
    public static bool ContainsEnemyTemplate(string enemyTemplate) => Iterator.Any(tip => tip.enemyTemplate == enemyTemplate);
}

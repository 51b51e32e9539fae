/*
 * Matches an obstacle's template id or type name against a comma-separated list. Entries are not
 * trimmed, so "a, b" yields " b".
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class SniperAbility(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    readonly string[] ignoredObstacles = template.value1.Split(',');

    public bool ShouldBeIgnoredAsObstacle(AbstractEquipment item) =>
        ignoredObstacles.Contains(item.TemplateId) || ignoredObstacles.Contains(Utils.WriteEnum(item.Data.Type));
}

/*
 * Gives the shared ability table the prefix "booster_" and tells it to ignore the general one.
 */
namespace Brinewake.Data.AbilityTables;

public sealed class BoosterBattleAbilityTemplateList : AbstractAbilityTemplateList<BoosterBattleAbilityTemplateList, BoosterBattleAbility>
{
    protected override bool IgnoreGeneralPrefix => true;
    protected override string GetItemIdPrefix() => "booster_";
}

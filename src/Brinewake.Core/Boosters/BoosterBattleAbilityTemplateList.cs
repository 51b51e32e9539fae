/*
 * Holds the battle abilities of boosters, using "booster_" as the id prefix and ignoring the
 * general one.
 */
namespace Brinewake.Core.Boosters;

public sealed class BoosterBattleAbilityTemplateList : AbstractAbilityTemplateList<BoosterBattleAbilityTemplateList, BoosterBattleAbility>
{
    protected override bool IgnoreGeneralPrefix => true;
    protected override string GetItemIdPrefix() => "booster_";
}

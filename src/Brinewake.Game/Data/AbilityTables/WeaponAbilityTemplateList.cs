/*
 * Gives the shared ability table the item prefix "weapon_" for weapon abilities.
 */
namespace Brinewake.Data.AbilityTables;

public sealed class WeaponAbilityTemplateList : AbstractAbilityTemplateList<WeaponAbilityTemplateList, WeaponAbilityTemplate>
{
    protected override string GetItemIdPrefix() => "weapon_";
}

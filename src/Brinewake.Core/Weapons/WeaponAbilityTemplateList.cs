/*
 * Supplies the "weapon_" item prefix to the shared ability list.
 */
namespace Brinewake.Core.Weapons;

public sealed class WeaponAbilityTemplateList : AbstractAbilityTemplateList<WeaponAbilityTemplateList, WeaponAbilityTemplate>
{
    protected override string GetItemIdPrefix() => "weapon_";
}

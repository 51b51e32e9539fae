/*
 * Turns off UseOldDeserialization for weapon templates and leaves the rest to the base list.
 */
namespace Brinewake.Core.Weapons;

public sealed class WeaponTemplateList : AbstractTemplateList<WeaponTemplateList, WeaponTemplate>
{
    public override bool UseOldDeserialization => false;
}

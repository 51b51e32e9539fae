/*
 * Holds the WeaponTemplate entries and opts out of the old deserialization.
 */
namespace Brinewake.Data.Items;

public sealed class WeaponTemplateList : AbstractTemplateList<WeaponTemplateList, WeaponTemplate>
{
    public override bool UseOldDeserialization => false;
}

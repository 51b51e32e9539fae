/*
 * Ties equipment data to the weapon slot and looks up its template by templateId in
 * WeaponTemplateList.
 */
namespace Brinewake.Core.Weapons;

public sealed class WeaponData : EquipmentData<WeaponTemplate>
{
    public WeaponData() { }
    /// <summary>
    /// Goes through InitNew, unlike the parameterless constructor, which sets no id.
    /// </summary>
    public WeaponData(string templateId) => InitNew(templateId);

    public override float NodeRadius => 0.6f;
    protected override EquipmentType SlotType => EquipmentType.Weapon;
    protected override WeaponTemplate? FindTemplate() => WeaponTemplateList.Get(templateId);
}

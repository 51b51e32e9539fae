/*
 * Merges a zone made from value1 into the zone of the weapon's AOE ability; a weapon without that
 * ability stays as it is.
 */
namespace Brinewake.Abilities;

/// <summary>Widens the blast of a gun.</summary>
public sealed class AOEModAbility(AbstractBaseAbilityTemplate template) : AbstractInstantAbility(template)
{
    public override void ApplyTo(AbstractEquipment equipment)
    {
        // Only weapons are accepted; other equipment throws.
        if (equipment is not Weapon weapon) throw new InvalidOperationException($"Не поддерживаемый тип экипировки {equipment.Data.Type}");
        (weapon.GetAbility(WeaponAbilityType.AOE) as AOE)?.Zone.Merge(new(template.value1));
    }

    public override string[] GetValuesForLocalization() => [];
}

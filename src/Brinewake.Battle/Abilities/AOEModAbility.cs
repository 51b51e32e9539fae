/*
 * Merges the zone from the template's first value into that of the weapon's AOE ability; a weapon
 * without one stays as it is, and other equipment throws.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Enlarges the blast zone of a gun.</summary>
public sealed class AOEModAbility(AbstractBaseAbilityTemplate template) : AbstractInstantAbility(template)
{
    readonly string zone = template.value1;

    public override void ApplyTo(AbstractEquipment equipment)
    {
        if (equipment is not Weapon weapon) throw new InvalidOperationException($"Не поддерживаемый тип экипировки {equipment.Data.Type}");
        weapon.GetBattleAbility<AOE>()?.Zone.Merge(new(zone));
    }

    public override string[] GetValuesForLocalization() => [];
}

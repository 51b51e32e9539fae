/*
 * Reports its type; everything else comes from CountedWeaponAbility.
 */
namespace Brinewake.Abilities.Weapons;

public sealed class DoubleSummon(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template)
{
    public override WeaponAbilityType Type => WeaponAbilityType.DoubleSummon;
}

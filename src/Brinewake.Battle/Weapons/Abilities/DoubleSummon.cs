/*
 * Adds nothing to the shot counting of its base.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class DoubleSummon(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template);

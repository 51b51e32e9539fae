/*
 * Derives an ability's type from the object itself through AbilityKind, unless an implementer
 * overrides it.
 */
namespace Brinewake.Battle.Weapons;

public interface IWeaponAbility { WeaponAbilityType Type => AbilityKind<WeaponAbilityType>.Of(this); }

/*
 * Lets weapon abilities be told apart by a WeaponAbilityType.
 */
namespace Brinewake.Abilities;

public interface IWeaponAbility { WeaponAbilityType Type { get; } }

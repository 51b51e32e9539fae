namespace Brinewake.Battle.Weapons;

public interface IWeaponAbility { WeaponAbilityType Type { get; } }

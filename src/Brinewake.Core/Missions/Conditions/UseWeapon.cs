namespace Brinewake.Core.Missions.Conditions;

/// <summary>Battles do not tell which guns were fired, so no battle is let through.</summary>
public sealed class UseWeapon() : ArgumentCondition<WeaponType>(Utils.ParseEnum<WeaponType>);

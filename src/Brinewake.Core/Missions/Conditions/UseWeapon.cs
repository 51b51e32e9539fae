namespace Brinewake.Core.Missions.Conditions;

/// <summary>Never met: battles do not report which guns were fired.</summary>
public sealed class UseWeapon() : ArgumentCondition<WeaponType>(Utils.ParseEnum<WeaponType>);

namespace Brinewake.Battle.Weapons;

/// <summary>The state shown on a gun's panel.</summary>
public enum WeaponState { NoCrew, CantShoot, Reloading }

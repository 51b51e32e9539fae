namespace Brinewake.Battle.Spare;

/// <summary>A shot that bursts where it lands.</summary>
public sealed class CannonballAttackEffect : RangeWeaponAttackEffects;

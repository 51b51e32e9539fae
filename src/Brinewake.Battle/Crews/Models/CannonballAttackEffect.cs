namespace Brinewake.Battle.Crews.Models;

/// <summary>A shot that bursts where it lands.</summary>
public sealed class CannonballAttackEffect : RangeWeaponAttackEffects;

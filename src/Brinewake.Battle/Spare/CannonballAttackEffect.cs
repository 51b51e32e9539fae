namespace Brinewake.Battle.Spare;

/// <summary>A shot with an explosion where it lands.</summary>
public sealed class CannonballAttackEffect : RangeWeaponAttackEffects;

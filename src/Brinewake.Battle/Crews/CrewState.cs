namespace Brinewake.Battle.Crews;

/// <summary>What a sailor is doing. The numeric values are used by the animations.</summary>
public enum CrewState
{
    Standing, AttackMelee, AttackRange, ReloadRange, Moving, Repairing, CannonReloading, CannonAiming, Die, Win, Surrender, Hide, Aim,
    AimWithoutTarget, Dead, Jump, Stun, Heal, CannonRepair, FakeDeath, Freeze, KnockBack, CastAbility,
}

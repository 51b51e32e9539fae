namespace Brinewake.Battle.Weapons.States;

public sealed class FlamethrowerRotationState : RotationState
{
    public override void OnEnter(Weapon weapon)
    {
        if (weapon.GetAbility(WeaponAbilityType.DeepFried) is DeepFried deep && deep.TryApply()) ((Flamethrower)weapon).ActivatePierceAttack();
        base.OnEnter(weapon);
    }
}

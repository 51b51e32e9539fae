/*
 * Tries DeepFried before the turning starts, so that a piercing attack is already active by then.
 */
namespace Brinewake.Battle.Weapons.States;

public sealed class FlamethrowerRotationState : RotationState
{
    public override void OnEnter(Weapon weapon)
    {
        if (weapon.GetBattleAbility<DeepFried>()?.TryApply() == true) ((Flamethrower)weapon).ActivatePierceAttack();
        base.OnEnter(weapon);
    }
}

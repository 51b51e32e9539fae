/*
 * Tries to apply DeepFried before the rotation starts; a weapon without it just rotates.
 */
namespace Brinewake.Battle.WeaponStates;

public sealed class FlamethrowerRotationState : RotationState
{
    public override void OnEnter(Weapon weapon)
    {
        (weapon.GetAbility(WeaponAbilityType.DeepFried) as DeepFried)?.TryApply();
        base.OnEnter(weapon);
    }
}

/*
 * Holds a gun in a stunned state with its effect shown until the time has run out, then hands over
 * to idle.
 */
namespace Brinewake.Battle.Weapons.States;

public sealed class FreezeState(float time) : AbstractWeaponState
{
    readonly FreezeEffect effect = new();
    float stunLeftTime = time;

    /// <summary>
    /// Extends the running stun: 1 second left plus 2 more makes 3.
    /// </summary>
    public void IncreaseTime(float time) => stunLeftTime += time;

    public override void OnEnter(Weapon weapon)
    {
        base.OnEnter(weapon);
        effect.Show(weapon.Model);
    }

    public override AbstractWeaponState? Update(Weapon weapon, float deltaTime)
    {
        stunLeftTime -= deltaTime;
        return stunLeftTime <= 0 ? new IdleState() : null;
    }

    public override void OnExit(Weapon weapon) => effect.Hide();
}

/*
 * Shows the jet of a flamethrower. OnWeaponFired places a copy of the flame at the barrel and
 * starts it; DisableFire ends it and also runs when the gun is destroyed.
 */
namespace Brinewake.Battle.Weapons.Models;

public sealed class FlamethrowerBattleModel : WeaponBattleModel
{
    public FlamethrowerFire? Flame { get; private set; }

    protected override void OnWeaponFired(AbstractAttack attack)
    {
        // Attacks fired by other guns are ignored.
        if (attack is not FlamethrowerAttack shot || shot.weaponNode.weapon != weapon) return;
        battleSoundFX?.PlaySound(weapon.template.weaponType, Object.WorldPosition);
        // Without a flame effect the hit is reported at once, which needs a target with a model.
        if (projectileEffect == null)
        {
            OnCannonballHit(shot.target!.Item.Model!.AimTargetPoint.WorldPosition, attack);
            return;
        }
        Flame = projectileEffect.Copy(shootPoints[0]).Get<FlamethrowerFire>()!;
        Flame.Play(shot);
    }

    /// <summary>Stops the jet; the flame removes itself once its last particles are gone.</summary>
    public void DisableFire()
    {
        if (Flame.Exists())
        {
            // Moved off the barrel without a change of place, so the fading jet no longer follows
            // the barrel.
            Flame.Object.MoveTo(Object, keepPlace: true);
            Flame.Stop();
        }
        // Forgotten at once, even while the old flame fades; the next shot makes its own copy.
        Flame = null;
    }

    protected override void OnWeaponDestroyed()
    {
        base.OnWeaponDestroyed();
        DisableFire();
    }

    /// <summary>
    /// A failed load of the hit effect is deliberately given no handling here.
    /// </summary>
    protected override void OnHitEffectLoadError() { }
}

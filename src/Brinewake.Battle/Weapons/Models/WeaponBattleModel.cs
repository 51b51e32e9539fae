/*
 * Shows a weapon's shots and applies their damage when they land. Init ties the model to its
 * weapon and, in battle, starts loading the effects. A WeaponFired event for this weapon plays the
 * shot and launches a pooled projectile, at the target or, for a miss, at a fake target; its onHit
 * leads to OnCannonballHit. If there is no projectile template, LandAtOnce goes there directly.
 * OnCannonballHit performs the attack, announces ProjectileHit and then plays the sound and effect
 * of the impact.
 */
namespace Brinewake.Battle.Weapons.Models;

/// <summary>The model of a weapon. Shots start here, and the attack is performed only when they land.</summary>
public class WeaponBattleModel : EquipmentVisualizationModel
{
    public enum WeaponAnimationState { Idle, BaseShoot }

    public Animator? modelAnimator;
    public required SceneObject cannonballHolder;
    /// <summary>Each shot starts from a random one.</summary>
    public required SceneObject[] shootPoints;
    /// <summary>Where sailors stand to serve the weapon, by index.</summary>
    public SceneObject[] reloadPoints = [];
    public Effect? shootEffect;
    public SceneObject? specialPointsObject, asymmetricRootObject;
    /// <summary>The part that turns towards the target; null if the weapon does not turn.</summary>
    public SceneObject? objectForRotation;

    protected Weapon weapon = null!;
    protected Template<SceneObject>? projectileEffect, projectileHitEffect, waterHitEffect;
    protected BattleSoundFX? battleSoundFX;
    void Construct(BattleSoundFX? battleSoundFX) => this.battleSoundFX = battleSoundFX;

    public SceneObject? ObjectForRotation => objectForRotation;

    protected override void OnCreated()
    {
        base.OnCreated();
        this.Listen(BattleEvents.WeaponFired, OnWeaponFired);
    }

    public virtual void Init(Weapon weapon)
    {
        base.Init(weapon);
        this.weapon = weapon;
        // The weapon states find the turning part through this reference.
        weapon.model = this;
        if (InBattle)
        {
            // A projectile effect that fails to load is only logged, and projectileEffect stays
            // null, which sends shots through LandAtOnce. A missing hit effect throws unless a
            // subclass overrides OnHitEffectLoadError.
            Load("projectile_" + weapon.template.fxPrefix, template => projectileEffect = template);
            Load("hit_" + weapon.template.fxPrefix, template => projectileHitEffect = template, OnHitEffectLoadError);
            Load(weapon.template.fxPrefix == "bullet" ? "hit_Water_small" : "hit_Water", template => waterHitEffect = template);
        }
    }

    /// <summary>Loads an effect. The battle waits for it, or for its failure, so that no shot is without effects.</summary>
    void Load(string id, Action<Template<SceneObject>> arrived, Action? failed = null)
    {
        EffectLoads.Begin();
        ResourcesManager.EffectsFactory.GetOriginalAssetAsync(id, template =>
        {
            EffectLoads.End();
            ObjectPool.Prepare(template);
            arrived(template);
        }, () =>
        {
            // The load is closed before failed is called, because failed may throw, as
            // OnHitEffectLoadError does, and the load would then stay open.
            EffectLoads.End();
            if (failed != null) failed();
            else World.Log.Info($"{Object}: no effect '{id}'");
        });
    }

    protected virtual void OnHitEffectLoadError() =>
        throw new InvalidOperationException(weapon.TemplateId + " has no effect for its hits");

    void OnWeaponFired(object? eventData)
    {
        // The event is sent to all weapons, whoever fired.
        if (eventData is AbstractAttack { owner: { } owner } attack && owner.Item == weapon) OnWeaponFired(attack);
    }

    /// <summary>
    /// The attack must be a CannonAttack, or the cast throws; a subclass whose weapon fires another
    /// kind has to override this. A shot that does not miss needs a targetNode, unless it is a
    /// MachinegunAttack with a target of its own.
    /// </summary>
    protected virtual void OnWeaponFired(AbstractAttack attack)
    {
        ShowShot();
        var shot = (CannonAttack)attack;
        if (CreateProjectile() is not { } projectile) LandAtOnce(shot);
        else if (shot.IsMiss) LaunchProjectileToFakeTarget(projectile, attack);
        else
        {
            var source = ShootPoint();
            if (shot is MachinegunAttack { target: { } item }) projectile.Launch(source, item, attack, true);
            else projectile.Launch(source, shot.targetNode!, attack, true);
            projectile.onHit += OnCannonballHit;
            TryAddExtensionsToProjectile(projectile, shot.baseCannonballAbility, attack);
            TryAddExtensionsToProjectile(projectile, shot.cannonballAbility, attack);
        }
    }

    protected void ShowShot()
    {
        PlayAnimation(WeaponAnimationState.BaseShoot);
        battleSoundFX?.PlaySound(weapon.template.weaponType, Object.WorldPosition);
        // Stopping first lets the effect start afresh when the previous shot's effect is still
        // playing.
        shootEffect?.Stop();
        shootEffect?.Play();
    }

    /// <summary>
    /// Picks anew on each call, so a caller that needs the same point twice must keep the result.
    /// </summary>
    protected Vector3 ShootPoint() => ClipTracks.PlaceOf(World.Random.Engine.Pick(shootPoints));

    /// <summary>Null if the projectile's template could not be loaded.</summary>
    protected AbstractProjectile? CreateProjectile()
    {
        if (projectileEffect == null) return null;
        var projectile = ObjectPool.Spawn(projectileEffect, cannonballHolder.WorldPosition, Quaternion.Identity,
            cannonballHolder).Get<AbstractProjectile>()!;
        projectile.onFinish += OnCannonballFinish;
        // The weapon keeps the projectile in its list until onFinish, when OnCannonballFinish
        // takes it out again.
        weapon.AddProjectile(projectile);
        return projectile;
    }

    void OnCannonballFinish(AbstractProjectile projectile)
    {
        // The handler removes itself because the projectile comes from a pool and may be spawned
        // again; a handler left behind would then run twice.
        projectile.onFinish -= OnCannonballFinish;
        weapon.RemoveProjectile(projectile);
    }

    void LandAtOnce(CannonAttack shot)
    {
        if (!shot.IsMiss)
        {
            OnCannonballHit(shot is MachinegunAttack { target: { } item } ? item.Item.Model!.AimTargetPoint.WorldPosition : shot.targetNode!.Position,
                shot);
            return;
        }
        var fake = CreateFakeTarget(shot);
        // The fake target is needed only for its position, which is read before the object goes
        // back to the pool.
        var place = fake.WorldPosition;
        ObjectPool.Return(fake);
        OnCannonballHit(place, shot);
    }

    /// <summary>
    /// A null ability adds nothing. The pierce flag is set on the attack itself and takes effect
    /// because the damage is worked out only on landing.
    /// </summary>
    public static void TryAddExtensionsToProjectile(AbstractProjectile projectile, WeaponBattleAbility? ability, AbstractAttack attack)
    {
        if (ability?.CreateFlight() is { } flight) projectile.AddExtension(flight);
        if (ability is IPierceShotAbility) attack.disableAllAOE = true;
    }

    protected virtual void LaunchProjectileToFakeTarget(AbstractProjectile projectile, AbstractAttack attack)
    {
        projectile.LaunchAstray(ShootPoint(), CreateFakeTarget(attack), attack, true);
        projectile.onHit += OnCannonballHit;
    }

    protected virtual SceneObject CreateFakeTarget(AbstractAttack attack) => attack.targetShip.shipObject!.CreateFakeTarget();

    /// <summary>Only now is the attack performed and the damage done.</summary>
    protected void OnCannonballHit(Vector3 hitPosition, AbstractAttack attack)
    {
        // The attack is performed first, because the event carries its result and the handling of
        // the impact reads fullyBlocked from the attack afterwards.
        var data = new ProjectileHitData(attack, DamageManager.PerformeAttack(attack), hitPosition);
        BattleEventManager.SendEvent(BattleEvents.ProjectileHit, data);
        OnCannonballHit(data);
    }

    protected virtual void OnCannonballHit(ProjectileHitData data)
    {
        // A fully blocked hit gets only its own sound, with no impact effect.
        if (data.attack.fullyBlocked)
        {
            audioPlayer.Play("weapon_set", data.hitCoords);
            return;
        }
        var missed = data.attack is CannonAttack { IsMiss: true };
        audioPlayer.Play(missed ? "effect_hit_water" : "cannon_crush", data.hitCoords);
        // A miss splashes at height 0: an impact at (3, 1.5, 7) shows its effect at (3, 0, 7). If
        // the template has not been loaded, only the sound is played.
        if ((missed ? waterHitEffect : projectileHitEffect) is { } effect)
            ObjectPool.Spawn(effect, missed ? data.hitCoords with { Y = 0 } : data.hitCoords, Quaternion.Identity);
    }

    /// <summary>
    /// Sealed so that subclasses change the reaction through OnWeaponDestroyed.
    /// </summary>
    protected sealed override void OnItemDestroyed() => OnWeaponDestroyed();

    protected virtual void OnWeaponDestroyed()
    {
        SetModelBroken(true);
        audioPlayer.Play("cannon_crush", Object.WorldPosition);
    }

    public override void ReflectForOpponent(bool isAsymmetric)
    {
        if (isAsymmetric) ReflectObject(asymmetricRootObject, true, false);
        ReflectObject(specialPointsObject, false, true);
    }

    /// <summary>
    /// Valid indices run from 0 to one below the number of reloadPoints; with two points, index 2
    /// logs an error and gives null, which callers must handle.
    /// </summary>
    public SceneObject? GetSpecialNode(int index)
    {
        if (index >= 0 && index < reloadPoints.Length) return reloadPoints[index];
        World.Log.Error($"{Object.Name} has too few places for those who serve it");
        return null;
    }

    /// <summary>
    /// The name of the enum member is the name passed to the animator, so renaming a member changes
    /// which animation is requested.
    /// </summary>
    public void PlayAnimation(WeaponAnimationState animationState) => modelAnimator?.Show(animationState.ToString());
}

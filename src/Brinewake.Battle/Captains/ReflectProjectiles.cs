/*
 * Runs one timer through alternating cooldown and shield phases, and returns enemy shots that
 * enter the shield. Switch starts a phase, while the shield object itself comes from an asset
 * callback, so isActive keeps the wanted state until CreateCollider can act on it. A projectile
 * reported by the collider goes through OnProjectileEnter, which tests chance, shooter and damage
 * type, turns the attack against its owner and relaunches it through the SendBack overload for its
 * kind.
 */
namespace Brinewake.Battle.Captains;

/// <summary>A glowing shield around the ship reflects shots to where they came from.</summary>
public sealed class ReflectProjectiles : AbstractCaptainAbility
{
    const string ColliderKey = "reflect_collider";

    readonly DataParameter cooldown, duration, chance, dispersionRadius;
    readonly bool affectsCannonballs, affectsBullets;
    readonly BulletTargetSelector bulletTargetSelector = new();
    ReflectCollider? collider;
    /// <summary>
    /// The wanted state. It differs from Active while the asset is still loading and while the
    /// shield fades out.
    /// </summary>
    bool isActive;
    float timer;

    public ReflectProjectiles(AbstractBaseAbilityTemplate template) : base(template)
    {
        (cooldown, duration, chance, dispersionRadius) =
            (Upgradable("cooldown"), Upgradable("duration"), Upgradable("chance"), Upgradable("dispersion_radius"));
        (affectsCannonballs, affectsBullets) = (values.Bool("affects_cannonballs"), values.Bool("affects_bullets"));
    }

    /// <summary>The shield still reflects while it fades out.</summary>
    public bool Active => collider.Exists() && collider.Object.Active;
    public int DispersionRadius => dispersionRadius.GetRounded();
    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BoardingStarted | AbilityHooks.BattleEnded;

    protected override void OnInit()
    {
        base.OnInit();
        timer = WaitOf(cooldown);
        if (OwnShip.shipObject is { } ship) AbilityEffect.Load(ColliderKey, asset => CreateCollider(asset, ship));
    }

    void CreateCollider(Template<SceneObject> asset, ShipObject ship)
    {
        // By the time the asset arrives, the ship may be gone or a collider may already exist. A
        // second one would report the same projectile twice.
        if (!ship.Exists() || collider.Exists()) return;
        collider = asset.Copy(ship.Object).Get<ReflectCollider>();
        if (collider == null) return;
        collider.Init(ship);
        collider.onProjectileEnter += OnProjectileEnter;
        collider.Object.Active = false;
        // Switch may have run before the collider existed, when its EnableShield call had no
        // object to reach.
        if (isActive) collider.EnableShield();
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        timer -= deltaTime;
        if (timer <= 0) Switch(!Active);
        // Falls from 1 to 0 during the cooldown: with 5 of 20 seconds left it shows 0.25. While
        // the shield fades, the cooldown already runs but isn't shown.
        if (!Active) abilityView?.UpdateProgress(timer / WaitOf(cooldown));
    }

    void Switch(bool active)
    {
        (isActive, timer) = (active, active ? duration.Get() : WaitOf(cooldown));
        if (!active)
        {
            collider?.DisableShield();
            return;
        }
        abilityView?.UpdateProgress(0);
        collider?.EnableShield();
        Cast();
    }

    protected override void OnBoardingStarted() => OnBattleEnded();

    protected override void OnBattleEnded()
    {
        // Also serves the start of boarding. Clearing isActive keeps a collider that loads
        // afterwards switched off.
        StopListening();
        isActive = false;
        collider?.DisableShield();
    }

    void OnProjectileEnter(AbstractProjectile projectile)
    {
        if (!Luck.Strikes(chance.Get())) return;
        var attack = projectile.attack;
        // The shooter must belong to the other side and also stand on the other ship, so shots by
        // boarders on this ship pass through.
        if (attack.IsMiss || attack.owner is not { } shooter || shooter.isPlayer == IsPlayer || shooter.CurrentNode.OnPlayerShip == IsPlayer) return;
        if (!(attack.damageType switch { DamageType.Cannonball => affectsCannonballs, DamageType.Bullet => affectsBullets, _ => false })) return;
        collider?.OnHit();
        Reflection.TurnAgainstOwner(attack, BattleLogic);
        if (attack is CrewRangeAttack shot) SendBack(projectile, shot, shooter);
        else if (attack is CannonAttack cannonShot && shooter.Item is Weapon) SendBack(projectile, cannonShot, shooter.CurrentNode);
    }

    void SendBack(AbstractProjectile projectile, CrewRangeAttack shot, AbstractItemNode shooter)
    {
        // The random node may be null, and then the shot goes straight for the shooter, as it does
        // with a radius of 0.
        var aim = DispersionRadius > 0 ? Graph.GetRandomItemNodeInRadius(shooter.CurrentNode, DispersionRadius) ?? shooter : shooter;
        shot.targetNode = bulletTargetSelector.FindHitTarget(shot.targetNode!, aim);
        // FindHitTarget may return no target. The shot then flies at a fake target on the
        // opponent's ship instead of vanishing.
        if (shot.targetNode != null) projectile.Launch(projectile.Position, shot.targetNode, shot, false);
        else projectile.LaunchAstray(projectile.Position, OpponentShip.shipObject!.CreateFakeTarget(), shot, false);
    }

    void SendBack(AbstractProjectile projectile, CannonAttack shot, GraphNode shooter)
    {
        var place = DispersionRadius > 0 ? Graph.GetRandomNodeInRadius(shooter, DispersionRadius) ?? shooter : shooter;
        // A burst has a target item besides its targetNode, and both have to follow the new place.
        if (shot is MachinegunAttack burst) burst.target = Graph.GetItemNode(place);
        shot.targetNode = place;
        projectile.Launch(projectile.Position, place, shot, false);
    }

    public override string[] GetValuesForLocalization() =>
        [AbilityValues.WholePercent(chance.Get()), duration.GetString(), cooldown.GetString(), dispersionRadius.GetString()];
}

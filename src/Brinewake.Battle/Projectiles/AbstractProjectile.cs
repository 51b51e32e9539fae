/*
 * Flies shots from launch to landing. The Launch overloads reset the object through Reinit, set
 * one target and call the virtual Launch, which starts the clock and enters the shot in the list
 * for its world. MoveAll then flies it once per step: the subclass moves it in UpdatePosition, the
 * detector reports hits to InvokeOnHit, and NeedFinish decides whether ForceFinish ends the
 * flight. Extensions can replace the detector, the finish mode and the flight time. A hit may
 * launch the same shot again in mid-air, so Launch must also work without a finish before it.
 */
namespace Brinewake.Battle.Projectiles;

/// <summary>Carries one attack through the air and decides when it lands. The damage itself is done by whoever launched it.</summary>
public abstract class AbstractProjectile : Component
{
    sealed class Flights
    {
        /// <summary>
        /// Now is a copy of InAir for the running step, because hits add and remove shots in InAir
        /// while MoveAll is looping.
        /// </summary>
        public readonly List<AbstractProjectile> InAir = [], Now = [];
        public long Step;
    }
    static readonly PerWorld<Flights> flights = new();

    /// <summary>A little farther than the camera ever shows, so that nobody sees a shot vanish.</summary>
    const float SightDistance = 30, DeepestShot = -2;

    public ParticleSystemEffect? particles;
    /// <summary>Flight time in seconds at the greatest distance of the ships, and when they touch.</summary>
    public float flightTime = 1.5f, minFlightTime = 0.5f;
    public required CapsuleVolume collider;

    public GraphNode? nodeTarget { get; private set; }
    public AbstractItemNode? itemNodeTarget { get; private set; }
    protected Vector3 source;
    SceneObject? objectTarget;
    Vector3 objectTargetOffset;
    ICollisionDetecter? collisionDetecter;
    FinishMode finishMode;
    readonly List<IExtension> extensions = [];
    long launchedAt;

    public AbstractAttack attack { get; private set; } = null!;
    /// <summary>Raised when the attack can be applied. Handlers are removed after each flight.</summary>
    public event Action<Vector3, AbstractAttack>? onHit;
    public event Action<AbstractProjectile>? onFinish;

    public bool IsLaunched { get; private set; }
    public float FlightTime { get; private set; }
    public float CurrentFlightTime { get; private set; }
    public Vector3 PrevPosition { get; private set; }
    /// <summary>Whether guns that intercept projectiles can target it.</summary>
    public bool CanBeAttacked { get; set; } = true;
    /// <summary>
    /// Passes 1 when the finish mode lets a shot fly on: 1.8 s of a 1.5 s flight gives 1.2. With
    /// FinishMode.TargetReached, Fly stops the clock at 1.
    /// </summary>
    public float FlightProgress => CurrentFlightTime / FlightTime;
    public Vector3 Position => Object.WorldPosition;
    public AbstractAttack Attack => attack;
    public CapsuleVolume Collider => collider;
    public ICollisionDetecter? CD => collisionDetecter;
    public float Radius => collider.Radius;
    public virtual bool FinishWithTrail => true;

    /// <summary>
    /// Launching sets one of the three targets and Reinit clears the others, so the order here
    /// seldom matters. A destroyed scene object counts as no target, and reading the position then
    /// throws.
    /// </summary>
    public Vector3 TargetPosition =>
        nodeTarget?.Position
        ?? (objectTarget is { Destroyed: false } ? objectTarget.WorldPosition + objectTargetOffset : (Vector3?)null)
        ?? itemNodeTarget?.Item.Model?.AimTargetPoint.WorldPosition
        ?? throw new InvalidOperationException("Missing target for projectile " + Object.Name);

    /// <summary>
    /// MoveAll skips shots launched in the current step, so if this is true during a shot's own
    /// collision check, a hit has just relaunched it. CollidersDetector relies on that to drop the
    /// old path.
    /// </summary>
    internal bool JustLaunched => launchedAt == World.StepCount;
    internal bool TargetReached => CurrentFlightTime >= FlightTime || Vector3.Distance(Position, TargetPosition) <= Radius;
    protected static float Range => Math.Clamp(ShipsMovementController.RangeProgress, 0, 1);

    protected override void OnCreated() => particles ??= Object.Get<ParticleSystemEffect>();
    protected override void OnDestroyed() => flights.Value.InAir.Remove(this);

    // ---- launching

    public void Launch(Vector3 source, SceneObject target, AbstractAttack attack, bool cleanExtensions, IEnumerable<IExtension>? extensions = null) =>
        Launch(source, target, Vector3.Zero, attack, cleanExtensions, extensions);

    public void Launch(Vector3 source, SceneObject target, Vector3 offset, AbstractAttack attack, bool cleanExtensions,
        IEnumerable<IExtension>? extensions = null)
    {
        // Must come before the target is set, since it clears all targets.
        Reinit(source, attack, cleanExtensions, extensions);
        (objectTarget, objectTargetOffset) = (target, offset);
        Launch();
    }

    public void Launch(Vector3 source, GraphNode target, AbstractAttack attack, bool cleanExtensions, IEnumerable<IExtension>? extensions = null)
    {
        Reinit(source, attack, cleanExtensions, extensions);
        nodeTarget = target;
        Launch();
    }

    public void Launch(Vector3 source, AbstractItemNode target, AbstractAttack attack, bool cleanExtensions,
        IEnumerable<IExtension>? extensions = null)
    {
        Reinit(source, attack, cleanExtensions, extensions);
        itemNodeTarget = target;
        Launch();
    }

    /// <summary>Launches at a false target, which returns to the pool with the projectile, even if the flight is interrupted.</summary>
    public void LaunchAstray(Vector3 source, SceneObject falseTarget, AbstractAttack attack, bool cleanExtensions)
    {
        Launch(source, falseTarget, attack, cleanExtensions);
        onFinish += GiveBack;

        void GiveBack(AbstractProjectile _)
        {
            // ForceFinish clears onHit but not onFinish, so the handler has to remove itself.
            // Otherwise the next flight of this projectile would return the same target again.
            onFinish -= GiveBack;
            ObjectPool.Return(falseTarget);
        }
    }

    void Reinit(Vector3 source, AbstractAttack attack, bool cleanExtensions, IEnumerable<IExtension>? added)
    {
        (this.source, this.attack) = (source, attack);
        Object.WorldPosition = source;
        // Taken after the move to the source, so that the first sweep doesn't start where the
        // object lay before.
        PrevPosition = Position;
        (nodeTarget, objectTarget, itemNodeTarget) = (null, null, null);
        // A relaunch without cleaning keeps the extensions, detector and finish mode of the last
        // flight. The first launch has no detector yet and gets the defaults in any case.
        if (cleanExtensions || collisionDetecter == null)
        {
            extensions.Clear();
            collisionDetecter = new OnlyTargetDetector(this);
            finishMode = FinishMode.TargetReached;
        }
        foreach (var extension in added ?? []) AddExtension(extension);
        // A kept detector still remembers its hits, and without this it would ignore the same
        // items on the new flight.
        collisionDetecter.Reset();
    }

    /// <summary>
    /// Needs the target and source to be set. Overrides call this to get FlightTime, and what they
    /// calculate after that call isn't ready yet when the launch event is sent.
    /// </summary>
    protected virtual void Launch()
    {
        var reflected = IsLaunched;
        IsLaunched = true;
        // A reflected shot is still in the list. It keeps its place there, and adding it again
        // would leave a second entry after the finish.
        if (!reflected) flights.Value.InAir.Add(this);
        launchedAt = World.StepCount;
        CurrentFlightTime = 0;
        // Without a suitable extension the time grows with the ships' distance: at a Range of 0.25
        // the default limits give 0.5 + 0.25 * (1.5 - 0.5) = 0.75 s.
        FlightTime = extensions.Find(extension => extension is IFlightTimeExtension time
            && time.CanBeUsedForTimeCalculation(this)) is IFlightTimeExtension chosen
            ? chosen.CalcFlightTime(this) : float.Lerp(minFlightTime, flightTime, Range);
        BattleEventManager.SendEvent(BattleEvents.ProjectileLaunched, new ProjectileLaunchData(this, reflected));
    }

    /// <summary>
    /// Takes effect at once. If several extensions set the detector or finish mode, the last one
    /// added wins, and a new detector starts with no hits remembered.
    /// </summary>
    public void AddExtension(IExtension extension)
    {
        extensions.Add(extension);
        if (extension is ICollisionModeExtension collision)
            collisionDetecter = collision.CollisionMode switch
            {
                CollisionMode.OnlyTarget => new OnlyTargetDetector(this),
                CollisionMode.Colliders => new CollidersDetector(this),
                var mode => throw new InvalidOperationException($"Unsupported collision mode {mode}"),
            };
        if (extension is IFinishModeExtension finish) finishMode = finish.FinishMode;
    }

    public T? GetExtension<T>() where T : class, IExtension
    {
        foreach (var extension in extensions) if (extension is T found) return found;
        return null;
    }

    // ---- flying

    protected override void OnStep(float seconds) => MoveAll();

    /// <summary>
    /// The first projectile called in a step moves all of them in the order of launch, since the order of pooled objects depends on the graphics.
    /// </summary>
    internal static void MoveAll()
    {
        var (all, now) = (flights.Value, World.Current.StepCount);
        // Each projectile calls this in its own OnStep, but only the first call in a step gets
        // past here.
        if (all.Step == now) return;
        all.Step = now;
        all.Now.Clear();
        all.Now.AddRange(all.InAir);
        // Checked for each shot just before its move, because an earlier one in the loop may have
        // finished or relaunched it. A shot launched in step 100 first moves in step 101.
        foreach (var projectile in all.Now)
            if (projectile is { Running: true, IsLaunched: true } && projectile.launchedAt < now) projectile.Fly(World.StepSeconds);
    }

    void Fly(float seconds)
    {
        // The order matters: CollidersDetector sweeps from PrevPosition to the new position, and
        // UpdatePosition reads the time already advanced.
        PrevPosition = Position;
        CurrentFlightTime += seconds;
        // Lets the last step end exactly at the target: 1.48 + 0.05 s of a 1.5 s flight becomes
        // 1.5, not 1.53.
        if (finishMode == FinishMode.TargetReached) CurrentFlightTime = Math.Min(CurrentFlightTime, FlightTime);
        UpdatePosition(seconds);
        collisionDetecter!.TryCollideFor();
        // A hit handler may have finished the flight already, and a second ForceFinish would raise
        // onFinish twice.
        if (IsLaunched && NeedFinish()) ForceFinish();
    }

    protected abstract void UpdatePosition(float deltaTime);

    /// <summary>
    /// A request from the detector ends the flight in every mode. FinitePierce counts hits only
    /// with CollidersDetector; with OnlyTargetDetector just the distance ends it.
    /// </summary>
    bool NeedFinish() => collisionDetecter!.ForceFinishRequested || finishMode switch
    {
        FinishMode.TargetReached => TargetReached,
        FinishMode.OutCamera => OutOfSight(),
        FinishMode.FinitePierce => OutOfSight() || collisionDetecter is CollidersDetector { LackOfCollisions: true },
        FinishMode.ItemsDamaged => collisionDetecter.DamageAllItems || OutOfSight(),
        _ => throw new InvalidOperationException($"Unsupported finish mode {finishMode}"),
    };

    /// <summary>
    /// Measured from the middle between the ships. The camera must not decide this, because shots that end later may still hit something.
    /// </summary>
    bool OutOfSight() => Position.Y < DeepestShot
        || Vector3.DistanceSquared(Position, BattleLogic.Instance.movementController.Object.WorldPosition) > SightDistance * SightDistance;

    /// <summary>False if a shield or sailor has handled the shot, usually by reflecting it.</summary>
    protected virtual bool CanAttackBeApplied(AbstractAttack attack) =>
        attack.TargetUnitNode?.Item.InTurn<AbstractBattleAbility>().Any(ability => ability.SendsBack(this)) != true;

    /// <summary>
    /// A refused attack reaches neither the handlers nor the extensions. The attack may be a copy
    /// that CollidersDetector has aimed at another item, so use the parameter and not the field.
    /// </summary>
    public void InvokeOnHit(Vector3 hitPosition, AbstractAttack attack)
    {
        if (!CanAttackBeApplied(attack)) return;
        onHit?.Invoke(hitPosition, attack);
        // Goes by index because an extension may relaunch the shot and so change the list, which
        // would make a foreach throw.
        for (var i = 0; i < extensions.Count; i++) (extensions[i] as IAttackApplyExtension)?.AfterAttackApplied(this, attack);
    }

    public void ForceFinish()
    {
        IsLaunched = false;
        flights.Value.InAir.Remove(this);
        particles?.Finish(FinishWithTrail);
        // Cleared before onFinish, so that handlers added by a launch from there are kept.
        onHit = null;
        onFinish?.Invoke(this);
    }
}

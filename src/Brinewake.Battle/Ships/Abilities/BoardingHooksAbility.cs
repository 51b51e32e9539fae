/*
 * Fires one volley of hooks when the ships are close enough. OnInit shows the hooks and subscribes
 * to them, OnBattleUpdate waits for the range, and Shoot counts the hits, changes the own speed
 * and starts the flight. Damage and stuns follow from the callbacks of the visual: OnCollide
 * handles a single item, OnHooksCollided the enemy crew together.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>Grappling hooks: each one that hits pulls the ships together faster.</summary>
public sealed class BoardingHooksAbility : AbstractShipBattleAbility
{
    readonly DataParameter speedModPerShot, collideDamage;
    readonly int shotsCount, animationIndex;
    readonly float activationDistance, stunTime;
    readonly bool hideForBoarding, nearestSide, randomPoint, collideWithItems, stunOnlyCollided, isIgnoreResist;
    readonly TargetFilter? instantKillFilter;
    BoardingHooks? hooks;

    public BoardingHooksAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (speedModPerShot, shotsCount, activationDistance) =
            (values.Parameter("speed_bonus_per_shot"), values.Int("shots_count"), values.Float("activation_distance"));
        (nearestSide, randomPoint, hideForBoarding) =
            (values.Bool("nearest_side"), values.Bool("random_point"), values.Bool("hide_for_boarding", false));
        (collideWithItems, collideDamage, isIgnoreResist) =
            (values.Bool("collide_with_items"), values.Parameter("collide_damage"), values.Bool("ignore_resist", false));
        (stunTime, stunOnlyCollided, animationIndex) =
            (values.Float("stun_time"), values.Bool("stun_only_collided"), values.Int("animation_index", 0));
        // Without this key the filter stays null and OnCollide kills nothing outright.
        if (values.Has("instant_kill")) instantKillFilter = new(values.List("instant_kill"));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded | AbilityHooks.BoardingStarted;

    protected override void OnInit()
    {
        hooks = OwnShip.shipObject?.GetAbilityVisualLogic<BoardingHooks>();
        // Without a visual there are no collision callbacks, but Shoot still changes the speed.
        if (hooks == null) return;
        hooks.ShowAll();
        hooks.onHooksCollided += OnHooksCollided;
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        // Waits until the progress is below the distance: with 0.5, a progress of 0.5 still waits
        // and 0.49 fires.
        if (activationDistance <= ShipsMovementController.RangeProgress) return;
        // Drops just the update hook, so the start of boarding can still hide the hooks.
        StopListening(AbilityHooks.BattleUpdate);
        if (shotsCount > 0) Shoot();
    }

    void Shoot()
    {
        // The chance that one hook holds: a ReflectChance of 0.3 leaves 0.7, and an opponent
        // without AntiHooksAbility leaves 1.
        var holds = 1 - ((OpponentShip.GetAbility(ShipAbilityType.AntiHooks) as AntiHooksAbility)?.ReflectChance ?? 0);
        var successfulShots = 0;
        for (var i = 0; i < shotsCount; i++) if (holds >= Luck.Value) successfulShots++;
        var bonus = speedModPerShot.DeepCopy();
        // The copy already carries the bonus of one shot, so 3 hits add 2 levels. Working on a
        // copy keeps speedModPerShot unchanged for the texts.
        bonus.LevelUp(speedModPerShot, successfulShots - 1);
        OwnShip.ModifyParameter(Parameter.Speed, bonus);
        // The cast avoids whole-number division: 2 hits of 4 give 0.5, not 0. OnCollide is passed
        // on just when collideWithItems is set, so without it no item is damaged or stunned
        // singly.
        if (OpponentShip.shipObject is { } target)
            hooks?.Shoot(target, successfulShots / (float)shotsCount, new(false, nearestSide, randomPoint, collideWithItems ? OnCollide : null));
    }

    /// <summary>Hooks also fly over the own deck, and the own boarders pass them.</summary>
    void OnCollide(AbstractEquipment item)
    {
        if (item.GraphNode is not { } node || node.isPlayer == IsPlayer) return;
        var kills = instantKillFilter?.CanBeAppliedTo(item) == true;
        // A kill deals twice the total health and ignores resistance: an item with 150 gets 300.
        var damage = kills ? 2 * item.TotalHp : collideDamage.ShareOf(item.TotalHp);
        if (damage != 0)
            DamageManager.PerformeAttack(new ItemsFixedDamageAttack
            {
                damage = damage,
                damageType = DamageType.ItemBreak,
                targets = [item.GraphNode],
                owner = item.GraphNode,
                targetShip = OpponentShip,
                ignoreResist = kills || isIgnoreResist,
            });
        if (stunOnlyCollided && item is Crew crew) Stun(crew);
    }

    void OnHooksCollided()
    {
        // With stunOnlyCollided set, stuns come from OnCollide instead, one crew member at a time.
        if (stunOnlyCollided) return;
        foreach (var node in Graph.crewNodes.ToArray()) if (node.isPlayer != IsPlayer) Stun(node.crew);
    }

    /// <summary>
    /// Both ways of stunning end here, so a stunTime of 0 turns them both off.
    /// </summary>
    void Stun(Crew crew) { if (stunTime > 0 && targetFilter.CanBeAppliedTo(crew)) crew.Stun(stunTime, animationIndex); }

    protected override void OnBoardingStarted() { if (hideForBoarding) hooks?.HideAll(); }
    protected override void OnBattleEnded() => StopListening();

    public override string[] GetValuesForLocalization() =>
        [AbilityValues.Shown(shotsCount), AbilityValues.WholePercent(speedModPerShot.Get()), AbilityValues.Shown(activationDistance)];
}

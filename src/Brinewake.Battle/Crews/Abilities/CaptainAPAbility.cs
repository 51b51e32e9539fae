/*
 * Provides the price check, the visual effect and the area helpers for abilities paid with action
 * points. CanBeApplied tests the price and WithdrawUseCost takes it without testing, so the caller
 * has to ask first. EnableEffect shows the effect and starts its minimum time, and the battle
 * update carries out a hiding request that came too early. Death and battle end hide the effect at
 * once.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>An ability for which a captain spends the action points earned by hits and kills.</summary>
public abstract class CaptainAPAbility : CrewBattleAbility
{
    protected const float CastTime = 1.5f;

    readonly DataParameter pointsToActivate;
    readonly AbilityEffect effect;
    /// <summary>Negative while no minimum time is running.</summary>
    float effectTimer = -1;
    bool disableEffectWithTimer;

    protected CaptainAPAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        pointsToActivate = values.Parameter("ap");
        // Runs before the subclass constructor body, so an override must not rely on fields set
        // there.
        ReadParameters(values);
        effect = new(values.Text("fx"));
    }

    public Captain Captain { get; private set; } = null!;
    public int PointsToActivate => pointsToActivate.GetRounded();
    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded;
    protected override bool WatchesHealth => true;
    protected abstract void ReadParameters(AbilityValues values);

    public override void SetCrew(Crew crew)
    {
        base.SetCrew(crew);
        // The cast throws for a crew member who is not a Captain.
        Captain = (Captain)crew;
        effect.Attach(crew.Model?.Object);
    }

    /// <summary>
    /// A price that rounds to zero or less makes the ability unusable, not free.
    /// </summary>
    public bool CanBeApplied() => PointsToActivate > 0 && Captain.AbilityPoints >= PointsToActivate && !Captain.IsDestroyed;
    public void WithdrawUseCost() => Captain.DecreaseAbilityPoints(PointsToActivate);

    public void EnableEffect()
    {
        (effectTimer, disableEffectWithTimer) = (GameParameters.apEffectMinTime, false);
        effect.Show();
    }

    /// <summary>Keeps the effect for its minimum time, unless forced.</summary>
    public void DisableEffect(bool force)
    {
        // If the minimum were 2 seconds, a request after 0.5 would hide the effect 1.5 seconds
        // later.
        if (effectTimer > 0 && !force)
        {
            disableEffectWithTimer = true;
            return;
        }
        effect.Hide();
        (effectTimer, disableEffectWithTimer) = (-1, false);
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        if (effectTimer <= 0) return;
        effectTimer -= deltaTime;
        if (effectTimer > 0) return;
        effectTimer = -1;
        // Without a pending request the effect stays visible, and the next DisableEffect hides it
        // at once.
        if (disableEffectWithTimer) DisableEffect(true);
    }

    protected override void OnHealthChanged(DamageInfo damageInfo) { if (crew.IsDestroyed) DisableEffect(true); }
    protected override void OnBattleEnded() => Disable();

    protected virtual void Disable()
    {
        StopListening();
        DisableEffect(true);
    }

    public override DataParameter? GetParameter(string paramName) => paramName == "ap" ? pointsToActivate : base.GetParameter(paramName);

    // ---- shared by abilities that affect an area

    /// <summary>The radius is given in steps.</summary>
    protected static bool Within(AbstractItemNode node, GraphNode centre, float radius) =>
        node.CurrentNode.ChebyshevDistance(centre) <= radius * BattleGraph.Step;

    /// <summary>
    /// The ship is found from the node's current position, so a unit that has crossed over is hit
    /// where it stands.
    /// </summary>
    protected void Hit(AbstractItemNode node, float damage, DamageType type, params DamageTag[] tags) =>
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            damage = damage,
            damageType = type,
            targets = [node],
            owner = Node,
            targetShip = BattleLogic.ShipAt(node.CurrentNode),
            FromAPAbility = true,
            DamageTags = tags,
        });

    /// <summary>The stun begins when the push has ended.</summary>
    protected void PushAndStun(Crew target, GraphNode origin, int distance, float stunTime, int animationIndex) =>
        target.KnockBack(origin, distance, pushed =>
        {
            if (pushed.IsDestroyed) return;
            pushed.onStateChanged += StunOnce;

            void StunOnce(Crew crew)
            {
                // Unsubscribes before stunning, because a state change caused by Stun would
                // otherwise call this handler again.
                crew.onStateChanged -= StunOnce;
                crew.Stun(stunTime, animationIndex);
            }
        });
}

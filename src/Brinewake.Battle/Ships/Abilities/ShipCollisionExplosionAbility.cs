/*
 * Does everything in one pass when boarding starts: hull damage, kills near the edge, crew damage,
 * burning items, deck fires and stuns. OnBoardingStarted first finds out whether the opponent has
 * the same ability, and ForBoth then scales damage and stuns by that answer. DamageHull and Hit
 * turn the amounts into attacks.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>Powder bags along the rail explode when boarding starts.</summary>
public sealed class ShipCollisionExplosionAbility : AbstractShipBattleAbility
{
    readonly DataParameter shipDamage, crewDamage;
    readonly bool damageOwnShip;
    readonly string[] instantKillFilter;
    readonly int instantKillDistance, shipFireCount, animationIndex;
    readonly string itemsFireDotId;
    readonly IgniteAbilityData igniteData;
    readonly float stunTime, stunRatio;
    readonly float bothShipsDamageMult, bothShipsStunRatioMult, bothShipsStunTimeMult, bothShipsFireCountMult;
    bool bothShipsHasAbility;

    public ShipCollisionExplosionAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (shipDamage, crewDamage, damageOwnShip) = (values.Parameter("ship_damage"), values.Parameter("crew_damage"), values.Bool("damage_own_ship"));
        (instantKillFilter, instantKillDistance) = (values.List("instant_kill_filter", ','), values.Int("instant_kill_distance"));
        (itemsFireDotId, shipFireCount, igniteData) =
            (values.Text("fire_items_dot", ""), values.Int("ship_fire_count"), new(values.Nested("ship_fire_data")));
        (stunTime, stunRatio, animationIndex) = (values.Float("stun_time"), values.Float("stun_ratio"), values.Int("animation_index", 0));
        (bothShipsDamageMult, bothShipsStunRatioMult) = (values.Float("both_ships_damage_mult"), values.Float("both_ships_stun_ratio_mult"));
        (bothShipsStunTimeMult, bothShipsFireCountMult) = (values.Float("both_ships_stun_time_mult"), values.Float("both_ships_fire_count_mult"));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BoardingStarted | AbilityHooks.BattleEnded;

    protected override void OnInit()
    {
        if (Bags is { } bags) bags.Object.Active = true;
    }

    protected override void OnBattleEnded() => StopListening();

    ExplosionBagsContainer? Bags => OwnShip.shipObject?.GetAbilityVisualLogic<ExplosionBagsContainer>();

    float ForBoth(float mult) => bothShipsHasAbility ? mult : 1;
    /// <summary>
    /// Goes by the deck a node stands on, not by its owner, so own crew over there count as well.
    /// </summary>
    bool OnTargetDeck(AbstractItemNode node) => node.CurrentNode.OnPlayerShip != IsPlayer;

    protected override void OnBoardingStarted()
    {
        StopListening();
        // Must be set before the first DamageHull, since ForBoth reads it.
        bothShipsHasAbility = OpponentShip.HasAbility(ShipAbilityType.ShipCollisionExplosion);
        DamageHull(OpponentShip);
        if (damageOwnShip) DamageHull(OwnShip);
        // Comes before DamageCrew, which skips crew that are already destroyed.
        KillInstantly();
        DamageCrew();
        Bags?.Explode(IsPlayer);
        if (itemsFireDotId.Length > 0)
            foreach (var node in Graph.itemNodes.FindAll(OnTargetDeck)) AbilityHelper.GiveBuff(node.Item, itemsFireDotId);
        SetFires();
        StunCrew();
    }

    /// <summary>
    /// Takes a share of that ship's own total health: a share of 200 with a multiplier of 0.5 deals
    /// 100.
    /// </summary>
    void DamageHull(Ship ship) => DamageManager.PerformeAttack(new ShipFixedDamageAttack
    {
        damage = shipDamage.ShareOf(ship.TotalHp) * ForBoth(bothShipsDamageMult),
        damageType = DamageType.Explosion,
        targetShip = ship,
    });

    void Hit(AbstractItemNode node, float damage, bool ignoreResist) => DamageManager.PerformeAttack(new ItemsFixedDamageAttack
    {
        damage = damage,
        damageType = DamageType.Explosion,
        ignoreResist = ignoreResist,
        targets = [node],
        targetShip = OpponentShip,
    });

    void KillInstantly()
    {
        // FindAll builds a new list, so items removed by the hits do not disturb the loop.
        foreach (var node in Graph.itemNodes.FindAll(node => OnTargetDeck(node) && IsNearEdge(node)
            && Utils.FiltersCheck(node.Item, instantKillFilter, false)))
            Hit(node, node.Item.TotalHp, true);
    }

    /// <summary>
    /// A negative distance lifts the limit. With 1, an X of 0.5 gives 0.5 and passes, while an X of
    /// 1 gives 1.5 and does not; Abs treats both sides of the middle alike.
    /// </summary>
    bool IsNearEdge(AbstractItemNode node) => instantKillDistance < 0 || 2 * MathF.Abs(node.CurrentNode.coords.X) - 0.5f <= instantKillDistance;

    void DamageCrew()
    {
        // Picks crew by owner, so enemies are hit on either deck, and resistance counts here.
        foreach (var node in Graph.crewNodes.FindAll(node => node.isPlayer != IsPlayer && !node.crew.IsDestroyed))
            Hit(node, crewDamage.ShareOf(node.crew.TotalHp) * ForBoth(bothShipsDamageMult), false);
    }

    void SetFires()
    {
        if (shipFireCount < 1) return;
        // Rounds the scaled count but keeps at least one fire: 3 fires at 0.5 make 1.5, which
        // becomes 2, and 1 fire at 0.2 still gives 1.
        var count = bothShipsHasAbility ? Math.Max(1, (int)Math.Round(bothShipsFireCountMult * shipFireCount)) : shipFireCount;
        var places = Graph.nodes.FindAll(node => node.OnPlayerShip != IsPlayer && !node.isSink);
        for (var i = 0; i < count; i++)
        {
            // Checked again before each fire, because the last one has taken a place. When no free
            // place is left, fewer fires than count are lit.
            places.RemoveAll(Graph.NodeInFire);
            if (places.Count == 0) return;
            BattleLogic.CreateFire(OpponentShip, Luck.Pick(places), 0, igniteData, IsPlayer);
        }
    }

    void StunCrew()
    {
        // A stunTime of zero or less turns the stun off.
        if (stunTime <= 0) return;
        var targets = Graph.crewNodes.FindAll(node => OnTargetDeck(node) && targetFilter.CanBeAppliedTo(node.crew));
        // The share and the duration are scaled separately: a ratio of 0.4 with a multiplier of
        // 0.5 draws with 0.2.
        foreach (var node in AbilityHelper.DrawShare(targets, stunRatio * ForBoth(bothShipsStunRatioMult)))
            node.crew.Stun(stunTime * ForBoth(bothShipsStunTimeMult), animationIndex);
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.PercentOrNumber(shipDamage), AbilityValues.PercentOrNumber(crewDamage)];
}

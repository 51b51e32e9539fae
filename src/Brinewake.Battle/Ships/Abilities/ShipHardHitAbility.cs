/*
 * Stuns a share of the sailors on the opposing deck once, after the hulls have started to align
 * and if no bounce is under way. The constructor reads the tuning values, each battle update
 * watches ShipsMovementController, and listening stops before Apply runs. If the opponent has the
 * same ability, both the share and the stun time are scaled.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>The collision stuns part of the enemy crew. There is no effect if the ships bounce off each other.</summary>
public sealed class ShipHardHitAbility : AbstractShipBattleAbility
{
    readonly float ratio, stunMinTime, stunMaxTime, bothShipsRatioMult, bothShipsTimeMult;
    readonly int animationIndex;
    bool alignStarted;

    public ShipHardHitAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (ratio, stunMinTime, stunMaxTime) = (values.Float("ratio"), values.Float("min_time"), values.Float("max_time"));
        (bothShipsRatioMult, bothShipsTimeMult, animationIndex) =
            (values.Float("both_ships_ratio_mult"), values.Float("both_ships_time_mult"), values.Int("animation_index", 0));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate;
    protected override void OnInit() => alignStarted = false;

    /// <summary>Waits one step after the ships have touched, by which time a bounce would have started.</summary>
    protected override void OnBattleUpdate(float deltaTime)
    {
        // The flag is set only at the end of this method, so here it still tells what earlier
        // updates saw.
        if (alignStarted && !ShipsMovementController.Bounced)
        {
            StopListening();
            Apply();
        }
        alignStarted |= ShipsMovementController.StartAlign;
    }

    void Apply()
    {
        var both = OpponentShip.HasAbility(ShipAbilityType.HardHit);
        // Goes by the deck a sailor stands on; his owner is not compared here.
        var targets = Graph.crewNodes.FindAll(node => node.CurrentNode.OnPlayerShip != IsPlayer && targetFilter.CanBeAppliedTo(node.crew));
        // With a ratio of 0.4 and a bothShipsRatioMult of 0.5, DrawShare gets 0.2. The stun time
        // is rolled separately for each sailor drawn.
        foreach (var node in AbilityHelper.DrawShare(targets, ratio * (both ? bothShipsRatioMult : 1)))
            node.crew.Stun(Luck.Range(stunMinTime, stunMaxTime) * (both ? bothShipsTimeMult : 1), animationIndex);
    }

    public override string[] GetValuesForLocalization() =>
        [AbilityValues.Shown(stunMinTime), AbilityValues.Shown(stunMaxTime), AbilityValues.Shown(ratio)];
}

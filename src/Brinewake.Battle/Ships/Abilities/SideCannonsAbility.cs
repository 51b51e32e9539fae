/*
 * Gives the guns in a ship's side their common settings when the battle starts, and withdraws them
 * once the ships are close. The guns are reached through a SideCannonsContainer, which OnInit
 * looks up on the ship's model. After activation this class only watches the distance. Without a
 * model or container, the calls to the guns are skipped.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>Guns in the ship's side, which need no crew and stop firing at close range.</summary>
public sealed class SideCannonsAbility : AbstractShipBattleAbility
{
    readonly DataParameter damage, stunTargetsCount;
    readonly FloatRange reloadTime;
    readonly float stunTime, minRadius;
    readonly int animationIndex;
    SideCannonsContainer? cannons;

    public SideCannonsAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (damage, stunTargetsCount, reloadTime) = (values.Parameter("damage"), values.Parameter("stun_targets_per_shot"), values.Range("reload_time"));
        (stunTime, minRadius, animationIndex) = (values.Float("stun_time"), values.Float("min_radius"), values.Int("animation_index", 0));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleStarted | AbilityHooks.BattleUpdate;
    protected override void OnInit() => cannons = OwnShip.shipObject?.GetAbilityVisualLogic<SideCannonsContainer>();
    /// <summary>
    /// Levels leave the values of this ability unchanged.
    /// </summary>
    public override void ApplyLevelBonus(int level) { }

    /// <summary>
    /// Without cannons the settings are not even built, because the conditional call skips its
    /// arguments; the opponent's model is needed only when there are guns.
    /// </summary>
    protected override void OnBattleStarted() => cannons?.Activate(new SideCannon.Settings
    {
        targetFilter = targetFilter,
        damage = damage,
        stunTargetsCount = stunTargetsCount,
        reloadTime = reloadTime,
        stunTime = stunTime,
        animationIndex = animationIndex,
        targetShipModel = OpponentShip.shipObject!,
        graph = Graph,
    });

    protected override void OnBattleUpdate(float deltaTime)
    {
        // With a minRadius of 0.3, the guns are withdrawn on the first update at 0.3 or less.
        // Listening then stops, so they do not come back if the distance grows again.
        if (minRadius < ShipsMovementController.RangeProgress) return;
        cannons?.Deactivate();
        StopListening();
    }

    public override string[] GetValuesForLocalization() =>
        [damage.GetString(), reloadTime.ToString(), stunTargetsCount.GetString(), AbilityValues.Shown(stunTime), AbilityValues.Shown(minRadius)];
}

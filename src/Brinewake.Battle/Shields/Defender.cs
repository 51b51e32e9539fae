/*
 * Checks each cannon shot before it is fired and redirects every n-th arcing one from the sailor's
 * node to the shield's. The redirected attack also gets a different damage multiplier and may lose
 * its area damage. The count starts again whenever the ability is initialised.
 */
namespace Brinewake.Battle.Shields;

/// <summary>Some shots at the sailor in cover hit the shield instead.</summary>
public sealed class Defender : ShieldBattleAbility
{
    readonly ShotCounter counter;
    readonly float damageMult;
    readonly bool blockAOE;

    public Defender(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (counter, damageMult, blockAOE) = (new(values.Int("cooldown")), values.Float("damage_mult"), values.Bool("block_aoe"));
    }

    public void Reset() => counter.Reset();

    protected override void OnInit()
    {
        Reset();
        Listen(BattleEvents.BeforeWeaponFired, BeforeWeaponFired);
    }

    void BeforeWeaponFired(object? shot)
    {
        if (shield.IsDestroyed || shot is not CannonAttack { targetNode: { } target } attack
            || AttackPatternHelper.IsStraight(attack.weaponNode.weapon.AttackPattern))
            return;
        var node = (DirectArmorNode)shield.GraphNode;
        // The counter comes last, so only shots at an occupied place behind this shield are
        // counted.
        if (target != node.taskNode.node || Graph.GetItemNode(target) == null || !counter.TryApply()) return;
        attack.targetNode = node.CurrentNode;
        // Multiplies what is already there: with 0.5, a multiplier of 1.2 becomes 0.6.
        attack.damageMultiplier *= damageMult;
        attack.disableAllAOE = blockAOE;
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(counter.Cooldown), AbilityValues.Shown(damageMult)];
}

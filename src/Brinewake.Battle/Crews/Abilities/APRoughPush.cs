/*
 * Stuns the target, then walks on from him in a straight line, hitting and stunning sailors with
 * damage that falls by step. The walk ends at the depth, the edge of the ship, or the first item
 * that can't be hit.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Pushes the enemy in front into those behind him.</summary>
public sealed class APRoughPush(AbstractBaseAbilityTemplate template) : CaptainAPAbility(template)
{
    DataParameter depth = null!, stunTime = null!, damageReduction = null!;
    int animationIndex;
    bool applyOnAlly;

    protected override void ReadParameters(AbilityValues values)
    {
        (depth, stunTime, damageReduction) = (values.Parameter("depth"), values.Parameter("stun_time"), values.Parameter("damage_reduction"));
        (applyOnAlly, animationIndex) = (values.Bool("apply_on_ally"), values.Int("animation_index", 0));
    }

    public void Apply(CrewNode? target)
    {
        // Paid before the target is checked, so a push at nobody still costs points.
        WithdrawUseCost();
        if (target == null) return;
        Stun(target);
        var at = target.CurrentNode.coords;
        // The step from captain to target is repeated behind the target: from (2,3) to (3,3), the
        // next places are (4,3) and (5,3).
        var direction = at - Node.CurrentNode.coords;
        for (var step = 1; step <= depth.GetRounded(); step++)
        {
            at += direction;
            if (Graph.GetNode(at) is not { } place || !GraphNode.OnSameShip(place, Node.CurrentNode)) break;
            // An empty place doesn't stop the push, but it uses up a step.
            if (Graph.GetItemNode(place) is not { } hit) continue;
            // Any item that isn't a sailor blocks the rest of the line, and so does an ally unless
            // applyOnAlly is set.
            if (hit is not CrewNode next || next.isPlayer == Node.isPlayer && !applyOnAlly) break;
            // With a reduction of 0.3 the steps deal 0.7, 0.4 and 0.1 of the melee damage. From
            // the fourth on there is no hit, only the stun.
            var mult = 1 - damageReduction.Get() * step;
            if (mult > 0) Hit(next, mult * crew.GetMeleeAttackDamage(next.crew), crew.MeleeDamageType, DamageTag.Melee);
            Stun(next);
        }
        DisableEffect(false);
    }

    void Stun(CrewNode node) { if (targetFilter.CanBeAppliedTo(node.crew)) node.crew.Stun(stunTime.Get(), animationIndex); }

    public override DataParameter? GetParameter(string paramName) => paramName switch
    {
        "depth" => depth,
        "stun_time" => stunTime,
        "damage_reduction" => damageReduction,
        _ => base.GetParameter(paramName),
    };

    public override string[] GetValuesForLocalization() =>
        [depth.GetString(), AbilityValues.Shown(depth.GetRounded() - 1), stunTime.GetString(), AbilityValues.WholePercent(damageReduction.Get())];
}

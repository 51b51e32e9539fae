/*
 * Turns the captain's thrown shot into an area hit. When the attack takes effect, the sailors near
 * the target node on the same ship are damaged, and those the target filter accepts are also
 * pushed and stunned.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class APCannonballPowerThrow(AbstractBaseAbilityTemplate template) : APProjectileAbility(template)
{
    DataParameter knockBackDistance = null!, stunTime = null!, radius = null!, damageMult = null!;
    int animationIndex;
    bool applyToAlly;

    protected override void ReadParameters(AbilityValues values)
    {
        (knockBackDistance, stunTime) = (values.Parameter("knock_back_distance"), values.Parameter("stun_time"));
        (radius, damageMult) = (values.Parameter("radius"), values.Parameter("damage_mult"));
        (animationIndex, applyToAlly) = (values.Int("animation_index", 0), values.Bool("apply_to_ally"));
    }

    public override void AfterAttackApplied(AbstractProjectile projectile, AbstractAttack attack)
    {
        // No target node means no centre, so nothing happens.
        if (attack.TargetNode is not { } centre) return;
        // FindAll builds its own list before the first hit, so sailors who die or are moved don't
        // upset the loop.
        foreach (var node in Graph.crewNodes.FindAll(node => (applyToAlly || node.isPlayer != Node.isPlayer)
            && GraphNode.OnSameShip(node.CurrentNode, centre) && Within(node, centre, radius.Get())))
        {
            // Damage is worked out for each victim: a ranged damage of 40 with a multiplier of 1.5
            // gives 60. The target filter doesn't limit it.
            Hit(node, crew.GetRangeAttackDamage(node.crew) * damageMult.Get(), crew.RangeDamageType);
            // The push refers to the impact node, not to the captain's place.
            if (targetFilter.CanBeAppliedTo(node.crew))
                PushAndStun(node.crew, centre, knockBackDistance.GetRounded(), stunTime.Get(), animationIndex);
        }
    }

    public override DataParameter? GetParameter(string paramName) => paramName switch
    {
        "knock_back_distance" => knockBackDistance,
        "stun_time" => stunTime,
        "radius" => radius,
        "damage_mult" => damageMult,
        _ => base.GetParameter(paramName),
    };

    public override string[] GetValuesForLocalization() =>
        [AbilityValues.WholePercent(damageMult.Get()), stunTime.GetString(), knockBackDistance.GetString(), radius.GetString()];
}

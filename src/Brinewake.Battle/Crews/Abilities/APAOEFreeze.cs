/*
 * Freezes the items around the place where the captain's projectile took effect. The centre comes
 * from the attack's target unit, and side, distance and target filter decide who is frozen.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class APAOEFreeze(AbstractBaseAbilityTemplate template) : APProjectileAbility(template)
{
    DataParameter radius = null!, freezeTime = null!;
    bool applyOnAlly;

    protected override void ReadParameters(AbilityValues values) =>
        (radius, freezeTime, applyOnAlly) = (values.Parameter("radius"), values.Parameter("freeze_time"), values.Bool("apply_on_ally"));

    public override void AfterAttackApplied(AbstractProjectile projectile, AbstractAttack attack)
    {
        // An attack without a target unit has no centre and freezes nothing.
        if (attack.TargetUnitNode?.CurrentNode is not { } centre) return;
        // The copy keeps the loop valid if freezing changes the graph's list. Allies are included
        // only with applyOnAlly.
        foreach (var node in Graph.itemNodes.ToArray())
            if ((applyOnAlly || node.isPlayer != Node.isPlayer) && Within(node, centre, radius.Get()) && targetFilter.CanBeAppliedTo(node.Item))
                Freezing.Freeze(node.Item, freezeTime.Get());
    }

    public override DataParameter? GetParameter(string paramName) => paramName switch
    {
        "radius" => radius,
        "freeze_time" => freezeTime,
        _ => base.GetParameter(paramName),
    };

    public override string[] GetValuesForLocalization() => [freezeTime.GetString(), radius.GetString()];
}

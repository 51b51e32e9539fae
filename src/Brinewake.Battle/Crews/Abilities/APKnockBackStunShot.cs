/*
 * Pushes back and stuns the sailor hit by the captain's ranged attack. The action points are spent
 * only in AfterAttackApplied, once a valid target has been hit.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class APKnockBackStunShot(AbstractBaseAbilityTemplate template) : APProjectileAbility(template)
{
    DataParameter knockBackDistance = null!, stunTime = null!;
    int animationIndex;

    protected override void ReadParameters(AbilityValues values) =>
        (knockBackDistance, stunTime, animationIndex) =
        (values.Parameter("knock_back_distance"), values.Parameter("stun_time"), values.Int("animation_index", 0));

    public override void AfterAttackApplied(AbstractProjectile projectile, AbstractAttack attack)
    {
        // A destroyed or filtered target, or another kind of attack, leaves before the cost is
        // withdrawn, so the points are kept.
        if (attack is not CrewRangeAttack { targetNode: { Item: { IsDestroyed: false } target } } || !targetFilter.CanBeAppliedTo(target)) return;
        // Only sailors can be pushed, yet any other accepted item still costs points and triggers
        // the cast.
        if (target is Crew pushed) PushAndStun(pushed, Node.CurrentNode, knockBackDistance.GetRounded(), stunTime.Get(), animationIndex);
        WithdrawUseCost();
        Captain.CastAbility(CastTime);
        EnableEffect();
    }

    public void OnExit() => DisableEffect(false);

    public override DataParameter? GetParameter(string paramName) => paramName switch
    {
        "knock_back_distance" => knockBackDistance,
        "stun_time" => stunTime,
        _ => base.GetParameter(paramName),
    };

    public override string[] GetValuesForLocalization() => [knockBackDistance.GetString(), stunTime.GetString()];
}

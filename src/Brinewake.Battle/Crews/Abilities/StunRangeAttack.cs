/*
 * Stuns sailors hit by this sailor's projectiles, listening to hit events from the start of battle
 * to its end.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class StunRangeAttack(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    float stunTime;
    int animationIndex;

    protected override AbilityHooks Hooks => AbilityHooks.BattleStarted | AbilityHooks.BattleEnded;
    protected override void Read(AbilityValues values) => (stunTime, animationIndex) = (values.Float("stun_time"), values.Int("animation_index", 0));
    protected override void OnBattleStarted() => Listen(BattleEvents.ProjectileHit, OnProjectileHit);
    protected override void OnBattleEnded() => StopListening();

    void OnProjectileHit(object? data)
    {
        var attack = ((ProjectileHitData)data!).attack;
        if (attack.owner != Node || attack.IsMiss || attack.TargetNode is not { } place) return;
        // The unit recorded in the attack comes first, and only without one whatever stands on the
        // target node. Equipment and destroyed sailors drop out here.
        if ((attack.TargetUnitNode ?? Graph.GetItemNode(place)) is not CrewNode { crew: { IsDestroyed: false } target }) return;
        // The filter comes before TryApply, so an excluded target does not touch the counter.
        // Crew.Stun can still refuse, for instance because of immunity, after the counter was
        // asked.
        if (targetFilter.CanBeAppliedTo(target) && TryApply()) target.Stun(stunTime, animationIndex);
    }

    public override string[] GetValuesForLocalization() => [CooldownText, AbilityValues.Shown(stunTime)];
}

/*
 * Fires shot after shot at the target found on entry. The cost is taken once for the whole burst,
 * not for each shot. Update starts a new shot only when the previous attack is no longer in
 * progress, and CreateAttack gives each one the ability's damage multiplier.
 */
namespace Brinewake.Battle.Crews.States;

/// <summary>Fires at one target until it is destroyed.</summary>
public sealed class BurstAttackState(APBurst ability, List<AbstractItemNode> targets) : RangeAttackState(targets)
{
    AbstractItemNode? target;

    protected override bool isAbility => true;
    protected override CrewBattleAbility? CheckProjectileMods(Crew crew) => null;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        target = FindHitTarget(GetTarget(crew, 0));
        ability.WithdrawUseCost();
        ability.EnableEffect();
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        // The pattern also fails on null, so a burst that found no target ends at its first
        // Update.
        if (target is not { Item.IsDestroyed: false }) return new IdleState();
        if (attackInProgress) return null;
        crew.AddProjectileHandleAttack(CreateAttack(target), null);
        BeginAttack(crew);
        return null;
    }

    protected override AbstractAttack CreateAttack(AbstractItemNode? target)
    {
        var attack = base.CreateAttack(target);
        attack.FromAPAbility = true;
        attack.damageMultiplier = ability.DamageMult;
        return attack;
    }

    /// <summary>
    /// Ends the effect that OnEnter switched on.
    /// </summary>
    public override void OnExit(Crew crew) => ability.DisableEffect(false);
}

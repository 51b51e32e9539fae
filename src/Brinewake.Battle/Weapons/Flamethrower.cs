/*
 * Runs a jet whose range, duration and speed come from FlamethrowerAbility, and supplies its own
 * aim, rotation and attack states. Two flags, UsePierceAttack and DamageAll, steer the attack and
 * stay set until ResetAllAttackFlags.
 */
namespace Brinewake.Battle.Weapons;

public sealed class Flamethrower(Slot? slot, WeaponData data, ItemUpgradeInfo? upgrades) : Weapon(slot, data, upgrades)
{
    /// <summary>
    /// Holds 1 until AfterInit puts in the ability's distance.
    /// </summary>
    DynamicParameter attackDistance = new(1, false, true);

    public float AttackDistance => attackDistance.Get();
    public float AttackTime { get; private set; } = 1;
    public float FireSpeed { get; private set; } = 1;
    public bool UsePierceAttack { get; private set; }
    public bool DamageAll { get; private set; }

    protected override void AfterInit()
    {
        var ability = GetBattleAbility<FlamethrowerAbility>()
            ?? throw new InvalidOperationException($"{TemplateId} is a flamethrower without its ability");
        attackDistance = new(ability.AttackDistance, false, true);
        (AttackTime, FireSpeed) = (ability.AttackTime, ability.FireSpeed);
    }

    /// <summary>
    /// The limit itself is in range: with a distance of 0.6 the gun works at 0.6 but not at 0.61.
    /// </summary>
    public override bool CanBeUsed() => base.CanBeUsed() && ShipsMovementController.RangeProgress <= AttackDistance;

    public override List<AbstractItemNode>? SelectAimTargetItems()
    {
        var targets = base.SelectAimTargetItems();
        // A piercing jet takes the farthest target first; a null list stays null.
        return UsePierceAttack && targets != null
            ? [.. targets.OrderByDescending(target => Distances.Between(GraphNode.CurrentNode, target.CurrentNode))] : targets;
    }

    /// <summary>
    /// TryApply is asked before the pierce flag, so the Crematory counter is consulted during
    /// pierce attacks too, though these get the ordinary state.
    /// </summary>
    public override AbstractWeaponState GetAttackState(List<AbstractItemNode> targets) =>
        GetBattleAbility<Crematory>()?.TryApply() == true && !UsePierceAttack
            ? new States.FlamethrowerWideAttackState(targets) : new States.FlamethrowerAttackState(targets);

    public override AbstractWeaponState GetAimState(List<AbstractItemNode> targets) => new States.FlamethrowerAimState(targets);
    public override AbstractWeaponState GetAimState(List<GraphNode> targets) => new States.FlamethrowerAimState(targets);
    public override AbstractWeaponState GetRotationState() => new States.FlamethrowerRotationState();
    /// <summary>
    /// During an ordinary attack the target comes from the state itself, not from the base's aim.
    /// </summary>
    public override AbstractItemNode? GetAimTarget() => CurrentState is States.FlamethrowerAttackState attack ? attack.target : base.GetAimTarget();

    /// <summary>
    /// Piercing also turns on DamageAll, whereas ActivateDamageAll leaves the pierce flag as it is.
    /// </summary>
    public void ActivatePierceAttack() => (UsePierceAttack, DamageAll) = (true, true);
    public void ActivateDamageAll() => DamageAll = true;
    public void ResetAllAttackFlags() => (UsePierceAttack, DamageAll) = (false, false);
}

/*
 * Checks each shot before it is fired. If the pattern says so, an enemy's arcing cannon attack is
 * marked as fully blocked and redirected to the shield's own node.
 */
namespace Brinewake.Battle.Shields;

/// <summary>Blocks arcing shots at the shield or the sailor behind it, in a fixed pattern.</summary>
public sealed class AttackNull(AbstractBaseAbilityTemplate template) : ShieldBattleAbility(template)
{
    readonly DodgePattern pattern = new(template.value1);

    protected override void OnInit()
    {
        pattern.Reset();
        Listen(BattleEvents.BeforeWeaponFired, BeforeWeaponFired);
    }

    void BeforeWeaponFired(object? shot)
    {
        // A shot that is already blocked is skipped, so two abilities do not both spend a turn on
        // it.
        if (shield.IsDestroyed || shot is not CannonAttack { fullyBlocked: false, TargetNode: { } target } attack
            || attack.owner!.isPlayer == IsPlayer)
            return;
        var node = (DirectArmorNode)shield.GraphNode;
        if (target != node.CurrentNode && target != node.taskNode.node || AttackPatternHelper.IsStraight(attack.weaponNode.weapon.AttackPattern))
            return;
        // Asked last, so that shots which do not qualify leave the pattern alone.
        if (!pattern.Dodges()) return;
        attack.fullyBlocked = true;
        attack.targetNode = node.CurrentNode;
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(pattern.DodgeShare)];
}

/*
 * After a blow that hit, strikes further sailors beside the target, without accuracy checks of
 * their own.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class WideMeleeAttackState(WideAttack ability) : MeleeAttackState
{
    protected override void CrewMeleeAttackLogic()
    {
        base.CrewMeleeAttackLogic();
        if (LastAttackMissed || attackTarget == null) return;
        var others = Graph.crewNodes.FindAll(other => other != attackTarget && crewNode.CanAttackInMelee(other) && IsBesideTarget(other));
        // With three candidates and two multipliers, chance picks the two who are struck and who
        // gets which multiplier.
        Utils.Shuffle(others);
        for (var i = 0; i < Math.Min(others.Count, ability.DamageMults.Length); i++)
        {
            // False keeps the skills from acting again on every extra blow.
            var attack = (CrewMeleeAttack)CreateAttack(false);
            (attack.targetNode, attack.damageMultiplier) = (others[i], ability.DamageMults[i]);
            PerformAttack(attack);
        }
    }

    bool IsBesideTarget(CrewNode other)
    {
        var (place, target) = (other.CurrentNode, attackTarget!.CurrentNode);
        // One step in Manhattan distance excludes diagonal neighbours; in Chebyshev distance it
        // includes them.
        return (ability.UseChecbyshev ? place.ChebyshevDistance(target) : place.ManhattanDistance(target)) == BattleGraph.Step;
    }
}

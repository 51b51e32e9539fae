/*
 * Replaces the single blow with one fixed-damage attack on the standing enemies nearby, still
 * subject to the hit check against the main target.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class RoundMeleeAttackState(RoundAttack ability) : MeleeAttackState
{
    protected override AbstractAttack CreateAttack(bool applyMods) => new ItemsFixedDamageAttack
    {
        targets = [.. Graph.crewNodes.Where(IsStruck)],
        owner = crewNode,
        targetShip = Attacker.BattleLogic.OpponentOf(crewNode.isPlayer),
        damageType = Attacker.MeleeDamageType,
        damage = ability.DamageMult * Attacker.GetParameter(Parameter.MeleeDamage)!.Get(),
        DamageTags = [DamageTag.Melee],
    };

    /// <summary>
    /// AttackersOnly spares just those enemies whose melee task has another target; one without a
    /// melee task is still struck.
    /// </summary>
    bool IsStruck(CrewNode other) =>
        other.isPlayer != crewNode.isPlayer && other.CurrentNode.IsNear(crewNode.CurrentNode) && !other.crew.IsMoving
        && (!ability.AttackersOnly || other.crew.currentTask is not MeleeAttackTask fight || fight.target == crewNode);
}

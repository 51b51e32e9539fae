/*
 * Throws at the node where the target stands when the attack is created, rather than at the target
 * itself.
 */
namespace Brinewake.Battle.Crews.States;

public class ThrowableAttackState(List<AbstractItemNode> targets) : RangeAttackState(targets)
{
    protected override AbstractAttack CreateAttack(AbstractItemNode? target)
    {
        var crew = crewNode.crew;
        var attack = new ThrowableAttack
        {
            crewNode = crewNode,
            targetNode = target?.CurrentNode,
            owner = crewNode,
            targetShip = ShipUnder(target),
            damageType = crew.RangeDamageType,
            projectileAbility = CheckProjectileMods(crew),
        };
        ApplyAttackMods(crew, attack);
        return attack;
    }

    /// <summary>
    /// The ship is looked up from the target's node; a miss has no node and goes to the opponent's
    /// ship.
    /// </summary>
    Ship ShipUnder(AbstractItemNode? target) => target == null
        ? crewNode.crew.BattleLogic.OpponentOf(crewNode.isPlayer) : crewNode.crew.BattleLogic.ShipAt(target.CurrentNode);
}

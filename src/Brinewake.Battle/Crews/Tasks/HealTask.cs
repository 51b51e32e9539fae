/*
 * Brings a sailor to his patient and heals him over time. The target is the patient's current
 * node, read anew on each use, so it moves along with him.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class HealTask(HealTaskTemplate template, Crew crew) : AbstractMovingCrewTask(template, crew)
{
    public Crew Patient => template.target;
    public override GraphNode TargetNode => Patient.CrewNode.CurrentNode;
    protected override bool TargetCanBeOccupied => true;
    bool PatientNeedsHelp => !Patient.IsDestroyed && !Patient.IsFullyRepaired;

    /// <summary>
    /// To begin, the healer needs a node without company. Once he has started, others may join him
    /// there.
    /// </summary>
    public override bool TargetNodeReached() => TargetNode.IsNear(Node.CurrentNode) && (Started || Node.CurrentNode.CrewCountInNode == 1);
    public override bool TargetNodeReachable() => PatientNeedsHelp && base.TargetNodeReachable();
    public override bool CanBeExecuted() => PatientNeedsHelp && !Graph.HasEnemyCrewInNeighbourNodes(Node) && base.CanBeExecuted();

    public void Perform(float deltaTime)
    {
        var speedup = Crew.GetBattleAbility<SpeedupHeal>() is { } ability && ability.TryApply() ? ability.Multiplier : 1;
        // Heal is a share of the patient's total hit points per unit of time. Without a speedup,
        // 200 points, a Heal of 0.1 and a deltaTime of 0.5 give 10.
        var amount = speedup * Patient.TotalHp * Crew.Heal * deltaTime;
        Patient.ApplyDamage(new DamageInfo(-amount, DamageType.Heal, Crew));
        BattleEventManager.SendEvent(BattleEvents.ItemHealthRepaired, (Crew, (AbstractItemNode)Patient.CrewNode, amount));
    }
}

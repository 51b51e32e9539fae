namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class HealTaskTemplate(Crew target) : AbstractCrewTaskTemplate
{
    public readonly Crew target = target;

    public override CrewTaskType Type => CrewTaskType.Heal;
    public override bool ShouldBeRemoved() => target.IsDestroyed || target.IsFullyRepaired;
    public override AbstractCrewTask GenerateTask(Crew crew) => new HealTask(this, crew);
    public override bool IsSameOffer(AbstractCrewTaskTemplate other) => other is HealTaskTemplate its && its.target == target;

    /// <summary>A healer keeps the patient he has chosen. Otherwise he would turn to everybody he passes and help nobody.</summary>
    public override float CalcWeight(Crew crew) => crew.currentTask?.Template == this
        ? float.PositiveInfinity : MathF.Min(1 / target.CrewNode.ChebyshevDistance(crew.CrewNode), float.MaxValue);

    protected override bool ExecuteAdditionalCheck(Crew crew)
    {
        var (node, patient) = (crew.CrewNode, target.CrewNode);
        // A sailor beside the patient needs no path to him.
        return crew.CanHeal && target != crew && patient.isPlayer == node.isPlayer
            && (patient.CurrentNode.IsNear(node.CurrentNode) || node.graph.NodeReachable(node.CurrentNode, patient.CurrentNode, true, node.isPlayer));
    }
}

namespace Brinewake.Battle.Crews.Tasks;

public sealed class ShieldRebuildTask : AbstractMovingCrewTask
{
    readonly ShieldRebuildTaskTemplate template;
    readonly ShieldRebuildAbility ability;
    float timer;

    public ShieldRebuildTask(ShieldRebuildTaskTemplate template, Crew crew) : base(template, crew)
    {
        this.template = template;
        template.IsInProgress = true;
        TargetNode = FindTargetNode();
        ability = crew.GetBattleAbility<ShieldRebuildAbility>()!;
        timer = ability.RebuildDuration;
        Start();
    }

    public override GraphNode? TargetNode { get; }
    public bool IsCompleted => !template.shieldNode.armor.IsDestroyed;
    public override bool CanBeExecuted() => TargetNode != null && !IsCompleted && base.CanBeExecuted();
    public override void Stop() => template.IsInProgress = false;

    public void Execute(float deltaTime)
    {
        if (IsCompleted) return;
        timer -= deltaTime;
        if (timer <= 0) ability.RebuildShield(template.shieldNode);
    }

    /// <summary>Prefers a place behind the shield, then beside it, then in front of it.</summary>
    GraphNode? FindTargetNode()
    {
        var shield = template.shieldNode.CurrentNode;
        var scale = new Vector2(shield.OnPlayerShip ? BattleGraph.Step : -BattleGraph.Step, BattleGraph.Step);
        GraphNode? best = null;
        var row = float.MaxValue;
        foreach (var offset in BattleGraph.slotBorderOffsets)
        {
            if (offset.X > row || Graph.GetNode(shield.coords + offset * scale) is not { } node) continue;
            if (best != null && Node.ChebyshevDistance(node) >= Node.ChebyshevDistance(best)) continue;
            if (!Graph.NodeReachable(Node.CurrentNode, node, false, template.shieldNode.isPlayer)) continue;
            (best, row) = (node, offset.X);
        }
        return best;
    }
}

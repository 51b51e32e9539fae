/*
 * Sends a frightened sailor to random neighbouring nodes until StopFear is called. Plain fear is
 * over then. Horror goes on: the next UpdateTargetNode picks a node at the far side of his own
 * ship, and the task lasts until he gets there. Stop then deals the damage of the jump.
 */
namespace Brinewake.Battle.Crews.Tasks;

/// <summary>Runs around in fear. A horrified sailor then runs to the far rail and jumps overboard.</summary>
public sealed class FearAndHorrorTask : AbstractMovingCrewTask
{
    readonly bool isHorror;
    readonly List<GraphNode> nodesCache = [];
    /// <summary>
    /// Start sets it from within the constructor, so it is not null afterwards.
    /// </summary>
    GraphNode targetNode = null!;
    bool horrorNodeSet, fearActive = true;

    public FearAndHorrorTask(FearAndHorrorTaskTemplate template, Crew crew, bool isHorror) : base(template, crew)
    {
        this.isHorror = isHorror;
        Start();
    }

    public override GraphNode TargetNode => targetNode;
    public void StopFear() => fearActive = false;

    public override void Start()
    {
        base.Start();
        UpdateTargetNode();
    }

    /// <summary>
    /// Until horrorNodeSet is true, arriving somewhere does not end horror, because the target is
    /// still one from the time of fear.
    /// </summary>
    public override bool CanBeExecuted() => fearActive || isHorror && !(horrorNodeSet && TargetNodeReached());

    public void UpdateTargetNode()
    {
        horrorNodeSet = isHorror && !fearActive;
        targetNode = horrorNodeSet ? GetNearestFarSideNode() : GetFreeNeughbourNode();
    }

    bool CanWalkTo(GraphNode node) => Graph.NodeReachable(Node.CurrentNode, node, false, Node.isPlayer);

    GraphNode GetFreeNeughbourNode()
    {
        nodesCache.Clear();
        foreach (var next in Node.CurrentNode.Neighbours) if (CanWalkTo(next)) nodesCache.Add(next);
        return Utils.Random(nodesCache) ?? Node.CurrentNode;
    }

    GraphNode GetNearestFarSideNode()
    {
        var own = Node.CurrentNode;
        // The search starts from his own depth and a distance of 0, so he does not turn back
        // towards X 0 or change to another node of equal depth.
        var (depth, distance) = (MathF.Abs(own.coords.X), 0f);
        nodesCache.Clear();
        foreach (var node in Graph.nodes)
        {
            if (node.isSink || node.OnPlayerShip != Node.isPlayer) continue;
            var (x, way) = (MathF.Abs(node.coords.X), node.ManhattanDistance(own));
            if (x < depth || x == depth && way > distance || !CanWalkTo(node)) continue;
            // A deeper node, or an equally deep but nearer one, drops the earlier finds. From
            // depth 2, nodes of depth 3 at distances 4, 2, 2 leave the last two.
            if (x > depth || way < distance) nodesCache.Clear();
            (depth, distance) = (x, way);
            nodesCache.Add(node);
        }
        // If no node qualifies, he stays where he is and counts as arrived.
        return Utils.Random(nodesCache) ?? own;
    }

    public override void Stop()
    {
        // Plain fear leaves him unhurt. With horror each Stop deals the damage, wherever he is.
        if (!isHorror) return;
        var ship = Crew.BaseSlot!.ship;
        var position = (ship.shipObject?.Object.WorldPosition ?? default) with { Z = Node.ModelObject?.WorldPosition.Z ?? 0 };
        // The damage is twice his total hit points, so 100 points give 200.
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            owner = Node,
            targets = [Node],
            damage = 2 * Crew.TotalHp,
            damageType = DamageType.Fear,
            targetShip = ship,
            source = new AttackSource(position, AttackSourceType.JumpOverboard),
        });
    }
}

/*
 * Ties a sailor to the node he occupies and keeps the graph, his model and his assigned item in
 * step with him. MoveTo changes his logical place, PlaceModel moves the model, and DoneMoving
 * reports the arrival to the graph; ForceModelPosition does the last two at once. Without an
 * existing model, the model steps are skipped.
 */
namespace Brinewake.Battle.Graph;

public sealed class CrewNode(Crew crew, GraphNode currentNode, BattleGraph graph) : AbstractItemNode(crew, currentNode, graph)
{
    public readonly Crew crew = crew;
    public override AbstractEquipment Item => crew;
    public override List<GraphNode> NearNodes => CurrentNode.Neighbours;
    public override GraphNode ShootNode => CurrentNode;
    /// <summary>The gun, shield or other item that the sailor is assigned to.</summary>
    public AbstractItemNode? LinkedItemNode { get; private set; }
    public bool IsAboardEnemy => CurrentNode.OnPlayerShip != isPlayer;
    internal SceneObject? ModelObject => crew.Model.Exists() ? crew.Model.Object : null;

    public void MoveTo(GraphNode node)
    {
        // Must be compared before SetPosition gives him the new node.
        var changesShip = !GraphNode.OnSameShip(CurrentNode, node);
        SetPosition(node);
        if (!changesShip) return;
        graph.Changed();
        ModelObject?.MoveTo(node.Anchor, keepPlace: true);
    }

    public void DoneMoving() => graph.OnCrewDoneMovement(this);

    public void ForceModelPosition()
    {
        PlaceModel(CurrentNode.Position);
        DoneMoving();
    }

    /// <summary>Places the model at a point near the current node and attaches it to that part of the deck.</summary>
    internal void PlaceModel(Vector3 position)
    {
        if (ModelObject is not { } model) return;
        if (model.Parent != CurrentNode.Anchor) model.MoveTo(CurrentNode.Anchor, keepPlace: true);
        model.WorldPosition = position;
    }

    public bool InDirectArmorSpecialNode() => crew.currentTask is AbstractArmorTask task && task.TargetNodeReached();
    public bool InWeaponSpecialNode() => crew.currentTask is WeaponSpecialTask task && task.TargetNodeReached();

    /// <summary>
    /// With IgnoreItemLink set even null is refused, so an existing link stays; otherwise null
    /// clears it and disables the forced task type.
    /// </summary>
    public void SetLinkedItemNode(AbstractItemNode? itemNode)
    {
        if (crew.IgnoreItemLink || itemNode is { Item.CanBeUsedAsLinkedItem: false }) return;
        LinkedItemNode = itemNode;
        if (itemNode == null) crew.DisableForcedTaskType();
    }

    /// <summary>
    /// Nodes at X -0.25 and 0.25 are near each other but on different ships, hence the extra ship
    /// check.
    /// </summary>
    public bool CanAttackInMelee(CrewNode target) =>
        target.isPlayer != isPlayer && CurrentNode.IsNear(target.CurrentNode) && GraphNode.OnSameShip(CurrentNode, target.CurrentNode)
        && !target.crew.IgnoreAsTargetForMeleeAttacks;

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        // A sailor lost on the enemy deck before boarding gives his home ship a boarding rope
        // back, unless ropes are single-use.
        if (!graph.boardingStarted && IsAboardEnemy && !GameParameters.singleUseBoardingRopes)
            crew.BaseSlot!.ship.IncreaseBoardingRopes();
    }
}

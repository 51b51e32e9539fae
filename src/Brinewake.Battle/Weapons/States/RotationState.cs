/*
 * Chooses targets on entering, turns the gun to the first one and then hands the whole list to the
 * aim state. Item patterns fill the item list and other patterns the node list, so only one of
 * them is in use.
 */
namespace Brinewake.Battle.Weapons.States;

public class RotationState : AbstractWeaponState
{
    List<AbstractItemNode>? targets;
    List<GraphNode>? nodeTargets;
    GraphNode? aimNode;
    bool rotationDone;

    public AbstractItemNode? aimTarget { get; private set; }
    /// <summary>
    /// An item is followed through its current node, while a chosen node stays fixed.
    /// </summary>
    GraphNode? AimNode => aimTarget?.CurrentNode ?? aimNode;

    public override void OnEnter(Weapon weapon)
    {
        base.OnEnter(weapon);
        if (AttackPatternHelper.IsItemRelated(weapon.AttackPattern))
        {
            targets = weapon.SelectAimTargetItems();
            aimTarget = targets?.FirstOrDefault();
        }
        else
        {
            nodeTargets = weapon.SelectAimTargetNodes();
            aimNode = nodeTargets.FirstOrDefault();
        }
        // A gun with no turning part counts as already turned.
        rotationDone = TurningPart == null;
    }

    public override AbstractWeaponState? Update(Weapon weapon, float deltaTime)
    {
        if (!weapon.HasCrew || AimNode is not { } node) return new IdleState();
        if (rotationDone) return aimTarget != null ? weapon.GetAimState(targets!) : weapon.GetAimState(nodeTargets!);
        if (aimTarget?.Item.IsDestroyed == true) return new IdleState();
        rotationDone = RotateToPosition(node.Position, deltaTime);
        return null;
    }
}

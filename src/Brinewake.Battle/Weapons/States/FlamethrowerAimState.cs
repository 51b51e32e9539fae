/*
 * Aims just as AimState does, under a type of its own.
 */
namespace Brinewake.Battle.Weapons.States;

public sealed class FlamethrowerAimState : AimState
{
    public FlamethrowerAimState(List<AbstractItemNode> targets) : base(targets) { }
    public FlamethrowerAimState(List<GraphNode> nodeTargets) : base(nodeTargets) { }
}

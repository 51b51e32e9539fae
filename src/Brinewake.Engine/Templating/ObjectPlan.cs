/*
 * Holds what one object is made from; Parent is an index into Plan.Objects, -1 for the root.
 */
namespace Brinewake.Engine.Templating;

sealed class ObjectPlan
{
    public required string Name;
    public required int Parent;
    public Rect? Rect;
    public readonly List<(Member Member, Value Value)> Values = [];
    public readonly List<ComponentPlan> Components = [];
}

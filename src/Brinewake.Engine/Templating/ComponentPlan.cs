/*
 * Pairs a component's Kind and index with its members' values.
 */
namespace Brinewake.Engine.Templating;

sealed record ComponentPlan(Kind Kind, int Index)
{
    public readonly List<(Member Member, Value Value)> Values = [];
}

/*
 * Counts events of every type while DaysSinceUpdate is not zero.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class OncePerDay : Condition
{
    public override bool IsMet(ServerEvent happened) => Mission!.DaysSinceUpdate != 0;
}

/*
 * Prints a sailor's new state, task and targets, and merges a later step only if all of these
 * agree.
 */
namespace Brinewake.Battle.TextLog;

/// <summary>A sailor has changed his task or state.</summary>
public sealed class CrewStep(float time, Entity self, CrewTaskType? task, CrewState state, Entity[] targets) : LogStep(time)
{
    Entity self = self;
    Entity[] targets = targets;
    readonly (CrewTaskType? Task, CrewState State) doing = (task, state);

    protected override string Value =>
        $"{self} изменил состояние на [{doing.State}{(doing.Task is { } task ? $"({task})" : "")}]{(targets.Length > 0 ? " " + string.Join(", ", targets) : "")}";

    protected override bool TakeOver(LogStep later)
    {
        // TryCombine has compared the exact types before, so the cast holds.
        var other = (CrewStep)later;
        // Lengths are compared first because Zip stops at the shorter list and would overlook
        // extra targets.
        if (doing != other.doing || !self.IsSame(other.self) || targets.Length != other.targets.Length
            || !targets.Zip(other.targets).All(pair => pair.First.IsSame(pair.Second)))
            return false;
        (self, targets) = (other.self, other.targets);
        combinedCount++;
        return true;
    }
}

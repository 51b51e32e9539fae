/*
 * Creates conditions by the name in a task row; an unknown name throws, with a hint.
 */
using Brinewake.Core.Missions.Conditions;
using Brinewake.Core.Missions.Goals;

namespace Brinewake.Core.Missions;

/// <summary>Creates the conditions that task rows name.</summary>
public static class ConditionFactory
{
    public static Condition CreateCondition(string id) => Create<Condition>(id);
    public static BaseCondition CreateBaseCondition(string id) => Create<BaseCondition>(id);

    /// <summary>
    /// The cast throws InvalidCastException if the name belongs to a condition that is not a T.
    /// </summary>
    static T Create<T>(string id) where T : Condition => (T)(NamedClasses<Condition>.Create(id)
        ?? throw new InvalidOperationException($"Condition with id {id} doesn't exists.{NamedClasses<Condition>.Hint(id)}"));
}

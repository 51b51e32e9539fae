/*
 * Allows the start when all listed conditions hold; an empty list also passes.
 */
namespace Brinewake.Lobby.Tutorial.Starts;

public sealed class ConditionsTutorualTrigger : BaseTutorialTrigger
{
    public IRunCondition[] conditions = [];

    public override bool Evaluate() => Array.TrueForAll(conditions, condition => condition.Check());
}

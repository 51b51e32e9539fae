/*
 * Joins conditions into one trigger. All have to pass, and an empty list passes.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class ConditionsTutorualTrigger : BaseTutorialTrigger
{
    public IRunCondition[] conditions = [];

    public override bool Evaluate() => Array.TrueForAll(conditions, condition => condition.Check());
}

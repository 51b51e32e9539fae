/*
 * Allows the start when all listed triggers agree; an empty list also passes.
 */
namespace Brinewake.Lobby.Tutorial.Starts;

public sealed class AndTutorialTrigger : BaseTutorialTrigger
{
    public BaseTutorialTrigger[] triggers = [];

    public override bool Evaluate() => Array.TrueForAll(triggers, trigger => trigger.Evaluate());
}

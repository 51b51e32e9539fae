/*
 * Passes once the profile has the function selected for this hint.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class FunctionUnlockCondition : Component, IRunCondition
{
    public Functions function;

    public bool Check() => UserProfile.HasFunction(function);
}

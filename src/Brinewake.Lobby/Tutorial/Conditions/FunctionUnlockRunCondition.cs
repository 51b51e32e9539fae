/*
 * Passes once the player's profile has the function chosen here.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

public sealed class FunctionUnlockRunCondition : Component, IRunCondition
{
    public Functions function;

    public bool Check() => UserProfile.HasFunction(function);
}

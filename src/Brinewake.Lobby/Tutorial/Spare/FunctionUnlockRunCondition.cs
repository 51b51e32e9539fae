/*
 * Holds when the player's profile has the chosen function.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class FunctionUnlockRunCondition : Component, IRunCondition
{
    public Functions function;

    public bool Check() => UserProfile.HasFunction(function);
}

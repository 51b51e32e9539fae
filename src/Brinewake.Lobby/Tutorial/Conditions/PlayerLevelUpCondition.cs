/*
 * Passes as long as the profile's level-up flag is set.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

public sealed class PlayerLevelUpCondition : Component, IRunCondition
{
    public bool Check() => UserProfile.isPlayerLevelUp;
}

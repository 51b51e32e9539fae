/*
 * Holds while the profile's level-up flag is set.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class PlayerLevelUpCondition : Component, IRunCondition
{
    public bool Check() => UserProfile.isPlayerLevelUp;
}

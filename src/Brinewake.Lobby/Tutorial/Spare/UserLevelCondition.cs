/*
 * Holds only at exactly this level, not above it.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class UserLevelCondition : Component, IRunCondition
{
    public int level;

    public bool Check() => UserProfile.Instance.level == level;
}

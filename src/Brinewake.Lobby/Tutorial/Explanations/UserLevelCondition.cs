/*
 * Holds at exactly this player level and fails again above it.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class UserLevelCondition : Component, IRunCondition
{
    public int level;

    public bool Check() => UserProfile.Instance.level == level;
}

/*
 * Leaves the decision to the profile, which is asked again on every check.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class AnyBoosterAvailable : Component, IRunCondition
{
    public bool Check() => UserProfile.Instance.IsAnyBoosterAvailable();
}

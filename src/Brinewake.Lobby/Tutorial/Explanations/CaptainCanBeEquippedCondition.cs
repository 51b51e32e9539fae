/*
 * True if the profile has the captain and the current ship does not carry him; having no current
 * ship passes too.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class CaptainCanBeEquippedCondition : Component, IRunCondition
{
    public string captainId = "";

    public bool Check() => UserProfile.Instance.GetCaptain(captainId) != null && UserProfile.Instance.GetCurrentShip()?.captain != captainId;
}

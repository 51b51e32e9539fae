/*
 * Matches the lobby's current screen without waiting for a screen change to end; false without a
 * lobby.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class ActiveScreenCondition : Component, IRunCondition
{
    public LobbyScreen screen;

    public bool Check() => LobbyUI.DoesInstanceExist() && LobbyUI.Instance.CurrentScreen == screen;
}

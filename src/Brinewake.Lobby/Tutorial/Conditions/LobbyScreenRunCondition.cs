/*
 * Tests the current lobby screen, but is false without a lobby or during a screen change, even if
 * elsewhere is set.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

public sealed class LobbyScreenRunCondition : Component, IRunCondition
{
    public LobbyScreen lobbyScreen;
    /// <summary>Requires any other screen instead.</summary>
    public bool elsewhere;

    /// <summary>
    /// The comparison groups as (CurrentScreen == lobbyScreen) != elsewhere, so on the named screen
    /// with elsewhere set, true != true gives false.
    /// </summary>
    public bool Check() => LobbyUI.DoesInstanceExist() && LobbyUI.Instance is { ScreenChanging: false } lobby && lobby.CurrentScreen == lobbyScreen != elsewhere;
}

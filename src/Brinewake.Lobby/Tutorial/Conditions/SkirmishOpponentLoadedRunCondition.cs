/*
 * Holds on the FindEnemy screen once that screen reports ShipOnScreen; it is false without a lobby
 * or during a screen change.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

public sealed class SkirmishOpponentLoadedRunCondition : Component, IRunCondition
{
    public bool Check() =>
        LobbyUI.DoesInstanceExist() && LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: LobbyScreen.FindEnemy } lobby
        && lobby.GetCurrentScreen() is FindEnemyScreen { ShipOnScreen: true };
}

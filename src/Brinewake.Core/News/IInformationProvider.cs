namespace Brinewake.Core.News;

/// <summary>
/// Somebody who sometimes has news for the player. He registers with the <see cref="InformationController"/>, which asks him when the time has come.
/// </summary>
public interface IInformationProvider
{
    /// <summary>His place in the order of news. Several may share one.</summary>
    InformationType InfoType { get; }
    /// <summary>Nobody else is asked until he calls <see cref="InformationController.Unblock"/>.</summary>
    bool BlockController { get; }

    /// <summary>What makes him be asked: unless he says otherwise, a screen or a dialog that has left the view free.</summary>
    IReadOnlyList<GlobalEvents>? GlobalEvents => [Events.GlobalEvents.ScreenFadeOut, Events.GlobalEvents.DialogClosed];
    IReadOnlyList<BattleEvents>? BattleEvents => null;
    IReadOnlyList<LobbyEvents>? LobbyEvents => null;

    bool HasInfoToShow();
    void ShowInfo();
}

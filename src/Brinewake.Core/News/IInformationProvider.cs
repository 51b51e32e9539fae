namespace Brinewake.Core.News;

/// <summary>
/// A source of occasional news for the player. It registers with the <see cref="InformationController"/>, which asks it at the right moment.
/// </summary>
public interface IInformationProvider
{
    /// <summary>Determines its place in the order of news; several providers may share a type.</summary>
    InformationType InfoType { get; }
    /// <summary>If true, no other provider is asked until this one calls <see cref="InformationController.Unblock"/>.</summary>
    bool BlockController { get; }

    /// <summary>The events after which it is asked: by default, when a screen or dialog has made room.</summary>
    IReadOnlyList<GlobalEvents>? GlobalEvents => [Events.GlobalEvents.ScreenFadeOut, Events.GlobalEvents.DialogClosed];
    IReadOnlyList<BattleEvents>? BattleEvents => null;
    IReadOnlyList<LobbyEvents>? LobbyEvents => null;

    bool HasInfoToShow();
    void ShowInfo();
}

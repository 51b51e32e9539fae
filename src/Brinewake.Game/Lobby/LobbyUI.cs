namespace Brinewake.Lobby;

/// <summary>Switches between the lobby's screens.</summary>
public sealed partial class LobbyUI : SingletonBehaviour<LobbyUI>
{
    static readonly PerWorld<Remembered> remembered = new();

    /// <summary>The screen to show when the lobby opens next.</summary>
    public static LobbyScreen lastScreen { get => remembered.Value.lastScreen; set => remembered.Value.lastScreen = value; }

    public LobbyScreen CurrentScreen { get; private set; }

    sealed class Remembered { public LobbyScreen lastScreen; }
}

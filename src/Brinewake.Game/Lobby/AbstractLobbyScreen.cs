namespace Brinewake.Lobby;

/// <summary>A screen of the lobby. Its template is "Screen_" and the name of its <see cref="LobbyScreen"/>.</summary>
public abstract partial class AbstractLobbyScreen : Component;

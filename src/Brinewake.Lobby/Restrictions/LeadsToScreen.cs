namespace Brinewake.Lobby.Restrictions;

/// <summary>Says which screen a button's click opens.</summary>
public sealed class LeadsToScreen : Component, IDestination
{
    public LobbyScreen screen;

    public bool Exists => ResourcesManager.ScreensFactory.Has(screen);
}

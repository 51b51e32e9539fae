namespace Brinewake.Lobby.Restrictions;

/// <summary>Names the screen that a button opens.</summary>
public sealed class LeadsToScreen : Component, IDestination
{
    public LobbyScreen screen;

    public bool Exists => ResourcesManager.ScreensFactory.Has(screen);
}

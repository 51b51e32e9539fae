namespace Brinewake.Lobby.ShortEvents;

/// <summary>The short events on the home screen.</summary>
public sealed partial class ShortEventsPanel : Component
{
    /// <summary>Where the points of an event land.</summary>
    public required TopDataPanel.ResourceContainer EndPointForResourceAnimation;
}

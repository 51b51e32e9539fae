namespace Brinewake.Lobby.Fleet.Equipping;

/// <summary>One cell under a dragged item: free, taken by something that would make way, or impossible.</summary>
public sealed class ItemEffectHighlight : Component
{
    public required Model image;
    public Colour availableColor, notAvailableColor, intersectionSlotsColor;

    public Side Side { get; set; }

    public void SetAvailableColor() => image.Colour = availableColor;
    public void SetNotAvailableColor() => image.Colour = notAvailableColor;
    public void SetIntersectionColor() => image.Colour = intersectionSlotsColor;
}

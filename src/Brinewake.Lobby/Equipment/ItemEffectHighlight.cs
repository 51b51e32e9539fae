/*
 * Holds a model for ships and an image for flat decks, of which Show displays at most one.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>Marks one cell under a dragged item as free, occupied by something replaceable, or impossible.</summary>
public sealed class ItemEffectHighlight : Component
{
    bool isFlat;

    public required Model image;
    public required Image flatImage;
    public Colour availableColor, notAvailableColor, intersectionSlotsColor;

    public Side Side { get; set; }

    /// <summary>
    /// Only stores the choice, so it must be called before Show: an already visible mark keeps its
    /// old look until the next Show.
    /// </summary>
    public void SetBackground(ItemViewType viewType) => isFlat = viewType == ItemViewType.TwoDimensional;
    public void Show(bool value) => (image.Object.Active, flatImage.Object.Active) = (value && !isFlat, value && isFlat);

    public void SetAvailableColor() => SetColor(availableColor);
    public void SetNotAvailableColor() => SetColor(notAvailableColor);
    public void SetIntersectionColor() => SetColor(intersectionSlotsColor);
    /// <summary>
    /// Colours both variants, so the colour is right whichever of them is displayed.
    /// </summary>
    void SetColor(Colour colour) => image.Colour = flatImage.Colour = colour;
}

/*
 * SetActive paints the element in image, or the component's own rectangle if none is set there.
 */
namespace Brinewake.Lobby.Widgets;

/// <summary>Switches an element between two backgrounds.</summary>
public sealed class SpriteSwitcher : Component
{
    public Rect? image;
    public PaintKey activeSprite = "button.primary", disabledSprite = "button.off";

    public void SetActive(bool value) => (image ?? Rect).Paint = value ? activeSprite : disabledSprite;
}

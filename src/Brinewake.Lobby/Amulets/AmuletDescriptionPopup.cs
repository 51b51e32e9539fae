namespace Brinewake.Lobby.Amulets;

/// <summary>Describes an amulet.</summary>
public sealed class AmuletDescriptionPopup : Bubble
{
    const float ScreenMargin = 32;

    public required LocalizationKey nameKey, descriptionKey;

    public void Show(AmuletTemplate template, Rect anchor)
    {
        if (!Toggle(anchor.Object)) return;
        nameKey.SetTextId(template.NameKey);
        descriptionKey.SetTextId(template.DescriptionKey);
        Rect.Offset += Place(anchor);
    }

    /// <summary>Distance from its pivot to the upper left corner of the anchor, or less far right if the screen ends there.</summary>
    Vector2 Place(Rect anchor)
    {
        var (corner, edge) = (ToParent(anchor.Corners.TopLeft), ToParent(Object.FindAbove<Surface>()!.Rect.Corners.TopRight));
        return new Vector2(Math.Min(corner.X, edge.X - Rect.Size.X - ScreenMargin), corner.Y) - new Vector2(Object.Position.X, Object.Position.Y);
    }

    Vector3 ToParent(Vector3 point) => Object.Parent!.ToLocal(point);
}

namespace Brinewake.Lobby.Amulets;

/// <summary>Describes an amulet until the next click.</summary>
public sealed class AmuletDescriptionPopup : Component
{
    /// <summary>The click that opened it must not close it again.</summary>
    bool isFresh;

    public required LocalizationKey nameKey, descriptionKey;

    public void Show(AmuletTemplate template, Rect anchor)
    {
        nameKey.SetTextId(template.NameKey);
        descriptionKey.SetTextId(template.DescriptionKey);
        Object.Active = isFresh = true;
        Rect.Offset += Place(anchor);
    }

    /// <summary>Distance from its pivot to the upper left corner of the anchor.</summary>
    Vector2 Place(Rect anchor)
    {
        var way = Object.Parent!.ToLocal(anchor.Corners.TopLeft) - Object.Position;
        return new(way.X, way.Y);
    }

    public void Hide() => Object.Active = false;

    protected override void OnFrame(float seconds)
    {
        if (!World.Ui.PressedThisFrame) isFresh = false;
        else if (!isFresh) Hide();
    }
}

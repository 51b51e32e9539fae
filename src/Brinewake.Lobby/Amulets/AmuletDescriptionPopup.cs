namespace Brinewake.Lobby.Amulets;

/// <summary>Tells what an amulet does, until the next press.</summary>
public sealed class AmuletDescriptionPopup : Component
{
    /// <summary>The press that opened it may still count.</summary>
    bool isFresh;

    public required LocalizationKey nameKey, descriptionKey;

    public void Show(AmuletTemplate template, Rect anchor)
    {
        nameKey.SetTextId(template.NameKey);
        descriptionKey.SetTextId(template.DescriptionKey);
        Object.Active = isFresh = true;
        Rect.Offset += Place(anchor);
    }

    /// <summary>How far its pivot still is from the upper left corner of what it explains.</summary>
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

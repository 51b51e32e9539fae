namespace Brinewake.Lobby.Fleet.Shipyard;

/// <summary>The shape of a deck as a small picture: one square for each place that a ship has from the start, a paler one for those that its upgrades open.</summary>
public sealed class FixedShipGrid : Component
{
    public Colour openColour = Colour.White, lockedColour = new(255, 255, 255, 90);
    public float gap = 2;

    public void Init(ShipTemplate template)
    {
        Object.DestroyChildren();
        var size = template.gridSize;
        // A card that is filled before it shows has no size yet, only the wish for one.
        var room = new Vector2(float.IsNaN(Rect.Width) ? Rect.Size.X : Rect.Width, float.IsNaN(Rect.Height) ? Rect.Size.Y : Rect.Height);
        var cell = Math.Min((room.X + gap) / size.y, (room.Y + gap) / size.x) - gap;
        foreach (var slot in new ShipData(template.id).slots)
        {
            if (slot.LockedForEquip) continue;
            var square = new SceneObject(World, $"{slot.coords.x} {slot.coords.y}", Object);
            var rect = square.AddRect();
            (rect.Place, rect.Width, rect.Height) = (Place.Parse("left top", null), cell, cell);
            rect.Offset = new(slot.coords.y * (cell + gap), -slot.coords.x * (cell + gap));
            var mark = square.Add<Image>();
            (mark.Sprite, mark.Colour) = (new("icon/square-rounded"), slot.requiredUpgrade == 0 ? openColour : lockedColour);
        }
    }
}

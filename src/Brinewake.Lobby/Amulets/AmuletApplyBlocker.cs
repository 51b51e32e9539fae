namespace Brinewake.Lobby.Amulets;

/// <summary>Shown while the player chooses a ship for an amulet: darkens everything except the ships and blocks clicks there.</summary>
public sealed class AmuletApplyBlocker : Component
{
    /// <summary>The area that stays bright.</summary>
    public Rect? anchor;
    public required Rect hole, top, right, bottom, left;
    public required Image selectedAmuletIcon;

    /// <summary>The player clicked into the dark area.</summary>
    public event Action? Dismissed;

    public bool IsActive => Object.Active;

    public void Show(string amuletId)
    {
        AmuletsTemplateList.Get(amuletId).LoadIconAsync(sprite => { if (this.Exists()) selectedAmuletIcon.Sprite = sprite; });
        Object.Active = true;
    }

    public void Hide() => Object.Active = false;
    public void OnDarkClick() => Dismissed?.Invoke();

    protected override void OnFrame(float seconds)
    {
        if (anchor is { Object.Destroyed: false }) FollowAnchor(anchor);
        var (room, at, gap) = (Rect.Size, hole.Offset, hole.Size);
        Lay(top, new(room.X, room.Y / 2 - at.Y - gap.Y / 2), (0, 1), 0);
        Lay(bottom, new(room.X, room.Y / 2 + at.Y - gap.Y / 2), (0, -1), 0);
        Lay(right, new(room.X / 2 - at.X - gap.X / 2, gap.Y), (1, 0), at.Y);
        Lay(left, new(room.X / 2 + at.X - gap.X / 2, gap.Y), (-1, 0), at.Y);

        void Lay(Rect band, Vector2 size, (int X, int Y) side, float height)
        {
            (band.Width, band.Height) = (Math.Max(0, size.X), Math.Max(0, size.Y));
            band.Offset = new(side.X * (room.X - size.X) / 2, side.Y == 0 ? height : side.Y * (room.Y - size.Y) / 2);
        }
    }

    /// <summary>Aligned to whole pixels, since a bright line would show at half a pixel.</summary>
    void FollowAnchor(Rect target)
    {
        var (low, high) = (Object.ToLocal(Vector3.Round(target.Corners.BottomLeft)), Object.ToLocal(Vector3.Round(target.Corners.TopRight)));
        (hole.Width, hole.Height) = (high.X - low.X, high.Y - low.Y);
        hole.Offset = new((low.X + high.X) / 2, (low.Y + high.Y) / 2);
    }
}

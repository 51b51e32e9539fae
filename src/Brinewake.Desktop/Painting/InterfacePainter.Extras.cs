/*
 * Draws the tooltip, the key badge, the closed hand, the pulse ring and the gleam. The tooltip and
 * the hand come once per frame, after the surfaces; the other three are painted for a single
 * object during the walk through the tree. During that walk PaintText leaves a shortened text in
 * cutText, which PaintTip reads and clears afterwards, so this order must stay. Pulse and gleam
 * keep no state, since their phase follows from the real time alone.
 */
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The part for details that no template specifies.</summary>
public sealed partial class InterfacePainter
{
    const float ReadingDelay = 0.35f, ReadingFade = 0.12f, GleamEvery = 6, GleamSeconds = 0.7f, PulseEvery = 1.6f;
    static readonly SKColor gleam = new(255, 255, 255, 110);

    /// <summary>
    /// In screen pixels with y pointing down; Paint flips it at the start of each frame.
    /// </summary>
    Vector2 pointer;
    /// <summary>A shortened text under the pointer.</summary>
    Text? cutText;
    string? readTip;
    double readSince;

    /// <summary>When the pointer rests on a shortened text, shows all of it; on a disabled button, shows the reason.</summary>
    void PaintTip()
    {
        var tip = world.Ui.PointerShape == PointerShape.Grip
            ? null : hovered?.Get<Button>() is { Interactable: false, Why.Name: { Length: > 0 } why } ? world.Translate(why) : cutText?.Value;
        // Null is remembered too, so leaving a text and returning to it starts the delay again.
        if (tip != readTip) (readTip, readSince) = (tip, world.RealTime);
        cutText = null;
        if (readTip == null || world.RealTime - readSince < ReadingDelay || backgrounds.Find("tooltip") is not { } background) return;
        var block = Letters.Set(readTip, 22, Weight.Bold, 440, wrap: true, Align.Start);
        var (width, height) = (block.Width + 40, block.Height + 24);
        var unit = brush.Scale;
        var (x, y) = (Math.Clamp(pointer.X - width * unit / 2, 8, world.Ui.Screen.X - width * unit - 8), pointer.Y - (height + 20) * unit);
        // Too close to the top, it moves below: at scale 1, a pointer at 50 and a height of 50
        // give -20, so y becomes 82.
        if (y < 8) y = pointer.Y + 32 * unit;
        var spot = new Spot(Matrix3x2.CreateScale(unit) * Matrix3x2.CreateTranslation(MathF.Round(x), MathF.Round(y)), width, height, true);
        // Half opaque after 0.41 seconds: (0.41 - 0.35) / 0.12. Only values below 1 open a layer,
        // so Restore needs the same condition.
        var shown = (float)Math.Min(1, (world.RealTime - readSince - ReadingDelay) / ReadingFade);
        if (shown < 1) brush.Layer(Screen(spot, Overhang), shown);
        brush.Background(spot, spot.Box, slices, background);
        brush.InUnits(spot);
        brush.Letters(block, 20, 12, background.Ink!.Text);
        if (shown < 1) canvas.Restore();
    }

    /// <summary>Shown after the player has used the keyboard. It leaves the right corner of the button before it to a badge.</summary>
    void PaintKeyCap(in Spot spot, string letter)
    {
        const float size = 34;
        if (backgrounds.Find("key") is not { } background) return;
        // The shift stands first in the product and so counts in the button's own units: the cap
        // rises about 11 above the top left corner.
        var cap = spot with { ToScreen = Matrix3x2.CreateTranslation(0, -size / 3) * spot.ToScreen, Width = size, Height = size };
        brush.Background(cap, cap.Box, slices, background);
        var block = Letters.Set(letter.ToUpperInvariant(), 18, Weight.Bold, size, wrap: false, Align.Center);
        brush.InUnits(cap);
        brush.Letters(block, size / 2, (size - background.LipOf(size) - block.Height) / 2, background.Ink!.Text);
    }

    /// <summary>The closed hand shown while dragging.</summary>
    void PaintGrip()
    {
        if (icons.Find("grip") is not { } hand) return;
        var size = 1.5f * brush.Scale;
        brush.InUnits(new(Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(pointer.X - 12 * size, pointer.Y - 12 * size), 24, 24, false));
        brush.Path(hand, backgrounds.Needed("grip").Bottom, 1);
        brush.Path(hand, backgrounds.Needed("grip").Top);
    }

    /// <summary>A ring that expands and fades.</summary>
    void PaintPulse(in Spot spot, Background background)
    {
        var way = (float)(world.RealTime % PulseEvery) / PulseEvery;
        // Halfway, after 0.8 seconds, the ring is 15 units outside the box with an alpha of 100.
        // The radius grows equally, which keeps the corners parallel.
        var grown = 4 + 22 * way;
        brush.Ring(spot, SKRect.Inflate(spot.Box, grown, grown), background.RadiusOf(spot.Width, spot.Height) + grown, 4,
            background.Ring.WithAlpha((byte)(200 * (1 - way))));
    }

    /// <summary>From time to time a light moves across the button.</summary>
    void PaintGleam(in Spot spot, Background background)
    {
        var time = (float)(world.RealTime % GleamEvery) / GleamSeconds;
        if (time >= 1 || !spot.Straight) return;
        var edge = background.Line;
        var face = new SKRect(edge, edge, spot.Width - edge, spot.Height - background.LipOf(spot.Height) - edge);
        brush.Clip(spot, face, background.RadiusOf(spot.Width, spot.Height) - edge);
        var (width, lean) = (spot.Height * 0.5f, spot.Height * 0.4f);
        // Starts and ends just outside: at 200 by 60 units, left runs from -54 to 200.
        var left = float.Lerp(-width - lean, spot.Width, time);
        PaintPolygon(spot, gleam, [new(left + lean, 0), new(left + lean + width, 0), new(left + width, spot.Height), new(left, spot.Height)]);
        canvas.Restore();
    }
}

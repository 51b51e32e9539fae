/*
 * Paints what a single object shows: its background, picture, text, caret, bar, switch, highlight,
 * focus ring and scroll thumb. Visit first calls PaintBackground with the variant chosen by
 * BackgroundOf, then PaintContent, and PaintFocus before the children; PaintThumb follows once the
 * children's clip is gone. Sizes are units of the spot, and PixelsOf turns them into real pixels
 * where a cached picture is requested. Movements such as counting, hovering and sliding are kept
 * in motions, not here.
 */
using System.Globalization;
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

public sealed partial class InterfacePainter
{
    const float KnobSize = 40, SliderHeight = 18, LeastWithArrow = 18, CountSeconds = 0.5f;

    /// <summary>
    /// Off wins over on, and a missing variant falls back to the normal background. Null means that
    /// nothing is painted behind the object.
    /// </summary>
    Background? BackgroundOf(Rect rect, in Parts parts)
    {
        var background = backgrounds.Find(rect.Paint);
        return parts.IsOff && background?.Off != null ? background.Off : parts.IsOn && background?.On != null ? background.On : background;
    }

    void PaintBackground(in Spot spot, Background background, in Parts parts, float hover, float press, bool throughGlass)
    {
        // A bar with a plain box replaces the whole background. With another shape, such as a
        // sweep, it only supplies the value.
        if (parts.Bar != null && background.Shape == BackgroundShape.Box)
        {
            if (parts.Bar is Slider slider) PaintSlider(spot, background, slider);
            else PaintBar(spot, spot.Box, background, parts.Bar);
            return;
        }
        // Cases that return replace the box. The ribbon breaks instead, so that the box is drawn
        // over the inner parts of its ends.
        switch (background.Shape)
        {
            case BackgroundShape.Glow: brush.Glow(spot, spot.Box, background.Top); return;
            case BackgroundShape.Rays: brush.Rays(spot, spot.Box, background.Top); return;
            case BackgroundShape.Sweep: PaintSweep(spot, background, parts.Bar?.Value ?? parts.Image?.Fill ?? 1); return;
            case BackgroundShape.Tail: PaintTail(spot, background); return;
            case BackgroundShape.Ribbon: PaintRibbon(spot, background); break;
        }
        var glass = throughGlass ? backdrop.Glass(canvas, brush.Scale) : null;
        // The blurred image has to lie beneath the background. If there is none, the background is
        // asked to be solid instead.
        if (glass != null && plane == null) brush.Screen(spot, background.RadiusOf(spot.Width, spot.Height), glass);
        brush.Background(spot, spot.Box, slices, background, hover, press, solid: throughGlass && glass == null);
        if (background.Pulses && !ReducedMotion) PaintPulse(spot, background);
        if (background.Glow.Alpha > 0) PaintGlowWithin(spot, background);
        if (background.Shape == BackgroundShape.Switch && parts.Toggle != null) PaintKnob(spot, background, parts.Toggle);
    }

    void PaintContent(in Spot spot, in Parts parts, in Around around)
    {
        var ink = around.Ink;
        // Only the picture zooms. Larger marks its result as not straight, so an unzoomed spot is
        // passed on untouched.
        if (parts.Image is { } image) PaintImage(around.Zoom == 1 ? spot : Larger(spot, around.Zoom), image, ink);
        if (parts.Text is { Written.Length: > 0 } text) PaintText(spot, text, ink);
        if (parts.Input is { Focused: true } input) PaintCaret(input, ink);
        if (parts.Highlight is { } highlight) PaintHighlight(spot, highlight);
        if (parts.Sketch is { } sketch) PaintSketch(spot, sketch.Object);
    }

    // ---- text

    void PaintText(in Spot spot, Text text, Ink ink)
    {
        var size = text.FittedSize;
        var written = text.Counts ? Counted(text) : text.Written;
        var block = Letters.Set(written, size, text.Weight, spot.Width, text.Wrap, text.Align,
            mayHaveTwoLines: text.MayWrap(size), isTyped: text.Typed);
        // A later text overwrites an earlier one, so the last painted under the pointer is the one
        // PaintTip shows.
        if (block.IsCut && spot.Straight && Screen(spot, 0).Contains(pointer.X, pointer.Y)) cutText = text;
        brush.InUnits(spot);
        // This is the anchor that the alignment refers to, not always the left edge.
        var x = text.Align switch { Align.Center => spot.Width / 2, Align.End => spot.Width, _ => 0 };
        var y = (spot.Height - block.Height) / 2;
        var colour = Colour(text.Colour, ink.Text);
        // The text's own outline wins. The one from the ink applies only to texts without their
        // own colour, and is 1.5 up to size 25, then grows to 3 at size 50.
        var rim = text.Outline > 0 ? text.Outline : ink.Outline.Alpha > 0 && text.Colour == default ? Math.Max(1.5f, size * 0.06f) : 0;
        if (rim > 0)
        {
            var dark = Colour(text.OutlineColour, ink.Outline.Alpha > 0 ? ink.Outline : new SKColor(0x0A, 0x1C, 0x48, 235));
            // The shadow is the same rim moved down, and it must precede the rim and the letters
            // to stay beneath them.
            if (ink.Drop.Alpha > 0 || rim >= 3) brush.Letters(block, x, y + Math.Max(2, rim * 0.6f), dark, rim);
            brush.Letters(block, x, y, dark, rim);
        }
        else if (ink.Drop.Alpha > 0) brush.Letters(block, x, y + 2, ink.Drop, plain: true);
        brush.Letters(block, x, y, colour);
        if (text.Strike) PaintStrike(spot, text, size, colour);
    }

    void PaintStrike(in Spot spot, Text text, float size, SKColor colour)
    {
        // The line extends 4 units beyond the text on both sides: a centred text of 100 in a width
        // of 200 gets a line of 108 starting at 46.
        var length = Math.Min(spot.Width, Letters.Length(text.Written, size, text.Weight)) + 8;
        var left = text.Align switch { Align.Center => (spot.Width - length) / 2, Align.End => spot.Width - length + 4, _ => -4 };
        brush.Box(spot, SKRect.Create(left, spot.Height / 2 - 1, length, 3), 0, colour);
    }

    string Counted(Text text)
    {
        // Texts that are not whole numbers are shown as written. So is the final number, which
        // keeps whatever form Written gives it; only the steps between are formatted here.
        if (!int.TryParse(text.Value, CultureInfo.InvariantCulture, out var number)) return text.Written;
        var shown = (int)MathF.Round(motions.Count(text, number, CountSeconds));
        return shown == number ? text.Written : Numerals.Set($"{shown}");
    }

    static SKColor Colour(Colour own, SKColor otherwise) => own == default ? otherwise : new(own.R, own.G, own.B, own.A);

    void PaintCaret(TextInput input, Ink ink)
    {
        // Visible for the first 0.6 of each second.
        if (world.RealTime % 1 > 0.6 || input.Shown.Rect is not { } rect) return;
        var text = input.Shown;
        var spot = SpotOf(text.Object, rect, Matrix3x2.Identity);
        // The caret may lie beyond the written text, and slicing past its end would throw.
        var caret = Math.Min(input.Caret, text.Written.Length);
        var at = text.Wrap ? Letters.CaretIn(text.Written, caret, text.FittedSize, text.Weight, spot.Width)
            : new(Letters.Length(text.Written[..caret], text.FittedSize, text.Weight), spot.Height / 2);
        brush.Box(spot, SKRect.Create(Math.Min(at.X + 1, spot.Width), at.Y - 16, 3, 32), 0, ink.Text);
    }

    // ---- pictures

    void PaintImage(in Spot spot, Image image, Ink ink)
    {
        if (image.Sprite is not { } sprite) return;
        var size = PixelsOf(new(spot.Width, spot.Height));
        // A size that rounds to zero or a picture that is not found draws nothing.
        if (size < 1 || pictures.Find(sprite.Key, size, image.Grey > 0) is not { } picture) return;
        var part = image.Fill < 1;
        if (part)
        {
            canvas.Save();
            brush.InUnits(spot);
            // Cuts from the right: at a Fill of 0.3, a width of 100 shows its left 30 units.
            canvas.ClipRect(new(0, 0, spot.Width * image.Fill, spot.Height));
        }
        var (x, y) = (spot.Width / 2, spot.Height / 2);
        if (picture.IsMask && ink.Outline.Alpha > 0 && image.Colour == default) PaintOutline(spot, picture.Image, x, y, ink.Outline);
        if (picture.IsMask && ink.Drop.Alpha > 0) brush.Image(spot, picture.Image, x, y + 2, ink.Drop);
        var colour = Colour(image.Colour, picture.IsMask ? ink.Icon : SKColors.White);
        // A mask takes its colour from the tint, so the tint itself has to lose its hue.
        brush.Image(spot, picture.Image, x, y, picture.IsMask && image.Grey > 0 ? WithoutHue(colour) : colour);
        if (part) canvas.Restore();
    }

    /// <summary>
    /// The shorter side decides: 64 by 48 units at scale 1.5 give 72.
    /// </summary>
    int PixelsOf(Vector2 size) => (int)MathF.Round(Math.Min(size.X, size.Y) * brush.Scale);

    /// <summary>
    /// Visit holds back a group marked Complete while this is true. Key, size and grey have to
    /// match those in PaintImage, or it would wait for other pictures than the ones drawn.
    /// </summary>
    bool AwaitsPictures(SceneObject thing)
    {
        if (thing is not { Active: true, Rect: { } rect }) return false;
        var awaits = thing.Get<Image>() is { Enabled: true, Sprite: { } sprite } image && PixelsOf(rect.Size) is > 0 and var size
            && pictures.Awaits(sprite.Key, size, image.Grey > 0);
        // Also after the first one, so that all are requested together.
        foreach (var child in thing.Children) awaits |= AwaitsPictures(child);
        return awaits;
    }

    /// <summary>As thin as that of small texts, and in whole pixels, so that it is equally wide on all sides.</summary>
    void PaintOutline(in Spot spot, SKImage icon, float x, float y, SKColor colour)
    {
        var rim = Math.Max(1, MathF.Round(1.5f * brush.Scale));
        // Eight copies at steps of 45 degrees form the rim. At scale 1 it is 2 pixels, and the
        // diagonal copies move by 1 pixel each way.
        for (var side = 0; side < 8; side++)
        {
            var (down, right) = MathF.SinCos(side * MathF.PI / 4);
            brush.Image(spot, icon, x + MathF.Round(rim * right) / brush.Scale, y + MathF.Round(rim * down) / brush.Scale, colour);
        }
    }

    static SKColor WithoutHue(SKColor colour)
    {
        // Weighted by how bright each channel appears: pure red becomes 76.
        var light = (byte)(0.3f * colour.Red + 0.59f * colour.Green + 0.11f * colour.Blue);
        return new(light, light, light, colour.Alpha);
    }

    void PaintGlowWithin(in Spot spot, Background background)
    {
        // The largest square inside the border, centred and starting at the top: 200 by 80 with a
        // line of 2 gives 76 at x 62.
        var size = Math.Min(spot.Width, spot.Height) - 2 * background.Line;
        brush.Glow(spot, SKRect.Create((spot.Width - size) / 2, background.Line, size, size),
            background.Glow.WithAlpha((byte)(background.Glow.Alpha * 0.4f)));
    }

    // ---- bars and switches

    void PaintBar(in Spot spot, SKRect box, Background background, Bar bar)
    {
        brush.Background(spot, box, slices, backgrounds.Needed("bar.trough"));
        // Drawn before the value, so only the part beyond it remains visible: with 0.4 and 0.6,
        // the stretch between them.
        if (bar.Preview > bar.Value) Fill(spot, bar.Preview, backgrounds.Needed("bar.change"));
        if (bar.Value > 0) Fill(spot, bar.Value, background);
        if (background.Arrow && bar.Value >= 1 && box.Height >= LeastWithArrow) PaintArrow(spot, box);

        void Fill(in Spot spot, float part, Background with)
        {
            var inner = SKRect.Inflate(box, -2, -2);
            // Never narrower than high, so that the rounded ends keep their shape: in a box of 200
            // by 18, a part of 0.05 gives 14 instead of 9.8.
            var width = Math.Max(inner.Height, inner.Width * part);
            brush.Background(spot, SKRect.Create(background.FromRight ? inner.Right - width : inner.Left, inner.Top, width, inner.Height), slices,
                with);
        }
    }

    void PaintArrow(in Spot spot, SKRect box)
    {
        // Leaves 3 units above and below; the size is then converted to pixels for the cache.
        var size = box.Height - 6;
        if (pictures.Find("icon/arrow-up-thick", (int)MathF.Round(size * brush.Scale), grey: false) is { } arrow)
            brush.Image(spot, arrow.Image, box.Right - box.Height * 0.7f, box.MidY, SKColors.White);
    }

    void PaintSlider(in Spot spot, Background background, Slider slider)
    {
        PaintBar(spot, SKRect.Create(0, (spot.Height - SliderHeight) / 2, spot.Width, SliderHeight), background, slider);
        // Visit passes no hover for bars, so the slider follows the pointer itself. Its knob grows
        // from a radius of 20 to 22.
        var hover = motions.FollowFromRest(slider, Motion.Hover, slider.Object == hovered && slider.Interactable ? 1 : 0, 0.1f);
        PaintDisc(spot, spot.Width * slider.Value, spot.Height / 2, KnobSize / 2 * (1 + 0.1f * hover), 4, background.Knob);
        if (slider.Object == focused) brush.Ring(spot, Around(spot.Width * slider.Value, spot.Height / 2, 27), 27, 4, SKColors.White);
    }

    void PaintKnob(in Spot spot, Background background, Toggle toggle)
    {
        var place = motions.Follow(toggle, Motion.Knob, toggle.Value ? 1 : 0, 0.12f);
        // The centre stays 24 units from both ends, so at a width of 100 it moves from 24 to 76.
        PaintDisc(spot, float.Lerp(24, spot.Width - 24, place), spot.Height / 2, 18, 0, background.Knob);
    }

    void PaintDisc(in Spot spot, float x, float y, float radius, float rim, SKColor colour)
    {
        // Shadow, white disc and coloured disc are stacked in this order; a radius of 20 with a
        // rim of 4 leaves 16 for the colour.
        brush.Glow(spot, Around(x, y + 3, radius * 1.35f), new SKColor(4, 12, 34, 200));
        brush.Box(spot, Around(x, y, radius), radius, SKColors.White);
        if (rim > 0) brush.Box(spot, Around(x, y, radius - rim), radius - rim, colour);
    }

    static SKRect Around(float x, float y, float radius) => new(x - radius, y - radius, x + radius, y + radius);

    // ---- on top of the contents

    void PaintFocus(in Spot spot, Background? background)
    {
        // PaintSlider already draws a ring around the knob of a focused slider.
        if (focused?.Get<Slider>() != null) return;
        var radius = background?.RadiusOf(spot.Width, spot.Height) ?? 12;
        brush.Ring(spot, SKRect.Inflate(spot.Box, 6, 6), radius + 6, 4, SKColors.White);
    }

    void PaintThumb(in Spot spot, Rect rect, Scroll scroll)
    {
        var down = rect.FreeY;
        var (room, all) = down ? (spot.Height, rect.ContentSize.Y) : (spot.Width, rect.ContentSize.X);
        // Guarantees that the divisor below exceeds 1 and that a thumb of the least length fits.
        if (!down || all <= room + 1 || room < 48) return;
        // A room of 400 for contents of 1600 gives a thumb of 100, which moves through the
        // remaining 300.
        var length = Math.Max(48, room * room / all);
        var at = (room - length) * Math.Clamp(scroll.At.Y / (all - room), 0, 1);
        // Only the strip to the right of the list counts, up to 16 units wide, where the thumb
        // lies.
        var near = spot.Straight && Screen(spot, 16).Contains(pointer.X, pointer.Y) && pointer.X > Screen(spot, 0).Right;
        var width = 6 + 4 * motions.FollowFromRest(scroll, Motion.Hover, near ? 1 : 0, 0.1f);
        var left = spot.Width + 9 - width / 2;
        brush.Box(spot, SKRect.Create(left, 0, width, room), width / 2, SKColors.White.WithAlpha(40));
        brush.Box(spot, SKRect.Create(left, at, width, length), width / 2, SKColors.White.WithAlpha(190));
    }

    void PaintHighlight(in Spot spot, Highlight highlight)
    {
        var middle = new Vector2(highlight.Rect.Pivot.X * spot.Width, (1 - highlight.Rect.Pivot.Y) * spot.Height);
        // The array keeps the same paths for the clip and the rims. Without it the second loop
        // would build new ones and leave the first undisposed.
        var holes = highlight.Holes().Select(hole => RoundedPath(hole, middle, highlight.Radius)).ToArray();
        canvas.Save();
        brush.InUnits(spot);
        // Each hole is subtracted from the clip, so a single box can darken everything else.
        foreach (var hole in holes) canvas.ClipPath(hole, SKClipOperation.Difference, true);
        foreach (var bright in highlight.BrightPlaces())
        {
            using var path = RoundedPath(bright, middle, highlight.SparedRadius);
            canvas.ClipPath(path, SKClipOperation.Difference, true);
        }
        brush.Box(spot, spot.Box, 0, Colour(highlight.Shade, default));
        // Has to come before the rims, which straddle the edges of the holes and would lose their
        // inner half. It also brings back the earlier matrix, so the units are set again below.
        canvas.Restore();
        var rim = Colour(highlight.Rim, default);
        brush.InUnits(spot);
        foreach (var hole in holes)
        {
            if (rim.Alpha > 0) PaintRim(hole, rim);
            hole.Dispose();
        }
    }
}

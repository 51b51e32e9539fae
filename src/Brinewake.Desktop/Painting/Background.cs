using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>A background as described by the theme, which explains the attributes.</summary>
sealed class Background(PaintWords words, Pose pose)
{
    readonly string? on = words.Text("on"), off = words.Text("off"), foot = words.Text("foot");

    public Pose Pose => pose;
    public BackgroundShape Shape { get; } = words.One<BackgroundShape>("shape");
    public Feel Feel { get; } = words.One<Feel>("feel");
    public SKColor Top { get; } = words.Colour("top");
    public SKColor Bottom { get; } = words.Colour("bottom");
    public SKColor Hover { get; } = words.Colour("hover");
    public SKColor Edge { get; } = words.Colour("edge");
    public SKColor EdgeLow { get; } = words.Colour("edge.low", words.Colour("edge"));
    public SKColor Lip { get; } = words.Colour("lip");
    public SKColor Ring { get; } = words.Colour("ring");
    public SKColor Glow { get; } = words.Colour("glow");
    public SKColor Halo { get; } = words.Colour("halo");
    public SKColor Knob { get; } = words.Colour("knob");
    public float Line { get; } = words.Number("line");
    public float Radius { get; } = words.Number("radius");
    public Shade Shadow { get; } = words.Shade("shadow");
    public bool Glass { get; } = words.Is("glass");
    public bool Sheen { get; } = words.Is("sheen");
    public bool Dash { get; } = words.Is("dash");
    /// <summary>Draws an arrow on a full bar, to show that it can be used.</summary>
    public bool Arrow { get; } = words.Is("arrow");
    /// <summary>Stays visible for a moment after the object has been hidden.</summary>
    public bool Leaves { get; } = words.Is("leave");
    /// <summary>Fades in when the object appears.</summary>
    public bool Enters { get; } = words.Is("enter");
    public bool Pops { get; } = words.Is("pop");
    /// <summary>Enlarges the object's picture slightly under the pointer.</summary>
    public bool Zooms { get; } = words.Is("zoom");
    /// <summary>Draws expanding rings of light, for example around the next goal.</summary>
    public bool Pulses { get; } = words.Is("pulse");
    public bool Gleams { get; } = words.Is("gleam");
    /// <summary>Clips the contents to the rounded edge, as for a portrait.</summary>
    public bool Clip { get; } = words.Is("clip");
    public bool OnlyBottomCorners { get; } = words.Is("corners", "bottom");
    public bool FromRight { get; } = words.Is("from", "right");
    /// <summary>Null if texts keep the colours of the background below.</summary>
    public Ink? Ink { get; } = words.Colour("ink") is { Alpha: > 0 } text
        ? new(text, words.Colour("icon", text), words.Colour("outline"), words.Colour("drop")) : null;

    public Background? On { get; private set; }
    public Background? Off { get; private set; }
    /// <summary>The background for the part of a card that uses "foot".</summary>
    public Background? Foot { get; private set; }

    /// <summary>Finds the backgrounds that this one refers to. They may refer back to it.</summary>
    public void Link(Func<string, Background> find)
    {
        On = on == null ? null : find(on);
        Off = off == null ? null : find(off);
        Foot = foot == null ? null : find(foot);
    }

    /// <summary>The height of the darker strip at the bottom of a button.</summary>
    public float LipOf(float height) => Lip.Alpha == 0 || Shape == BackgroundShape.Ribbon ? 0 : MathF.Round(Math.Clamp(height * 0.085f, 4, 10));
    /// <summary>Large buttons have rounder corners.</summary>
    public float RadiusOf(float width, float height) =>
        Math.Min(Lip.Alpha > 0 ? Math.Max(Radius, Math.Min(32, height * 0.21f)) : Radius, Math.Min(width, height) / 2);
}

/*
 * Turns the words of a theme entry into typed values in two steps. Read converts each word and
 * fills in colours that depend on others; Link then swaps the names kept from "on", "off" and
 * "foot" for the grounds themselves, so those three stay null until it has run. LipOf and RadiusOf
 * work out sizes from the finished values for the box being drawn. Trough and Change are built
 * directly and take nothing from a theme.
 */
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>A painted background as the theme describes it. What the words mean stands there.</summary>
sealed class Ground
{
    /// <summary>
    /// Must stay above Trough: static fields are set in the order they are written, so further down
    /// Trough would take its colours from an unset one.
    /// </summary>
    static readonly SKColor night = new(0x05, 0x0F, 0x2C);

    /// <summary>
    /// Names only, because the grounds they mean may not have been read yet. Link resolves them.
    /// </summary>
    string? on, off, foot;

    public required string Name { get; init; }
    public Pose Pose { get; private init; }
    public GroundShape Shape { get; private set; }
    public Feel Feel { get; private set; }
    public SKColor Top { get; private set; }
    public SKColor Bottom { get; private set; }
    public SKColor Hover { get; private set; }
    public SKColor Edge { get; private set; }
    public SKColor EdgeLow { get; private set; }
    /// <summary>
    /// With alpha 0 there is no rim, and RadiusOf leaves Radius unraised. Otherwise a height of 60
    /// gives a rim of 5 (60 × 0.085 = 5.1, rounded), except on a Ribbon.
    /// </summary>
    public SKColor Lip { get; private set; }
    public SKColor Ring { get; private set; }
    public SKColor Glow { get; private set; }
    public SKColor Halo { get; private set; }
    public SKColor Knob { get; private set; }
    public float Line { get; private set; }
    /// <summary>
    /// RadiusOf limits this to half the shorter side, so 99 makes round ends: 15 on a bar 30 high.
    /// With a lip, 12 becomes 21 on a button of 200 by 100.
    /// </summary>
    public float Radius { get; private set; }
    public Shade Shadow { get; private set; }
    public bool Glass { get; private set; }
    public bool Sheen { get; private set; }
    public bool Dash { get; private set; }
    public bool Trail { get; private set; }
    public bool Pops { get; private set; }
    public bool Gleams { get; private set; }
    /// <summary>Cuts off what is inside at the rounded edge, as a portrait needs.</summary>
    public bool Clip { get; private set; }
    public bool OnlyBottomCorners { get; private set; }
    public bool FromRight { get; private set; }
    /// <summary>Null when texts keep the ink of whatever lies further down.</summary>
    public Ink? Ink { get; private set; }
    public Ground? On { get; private set; }
    public Ground? Off { get; private set; }
    /// <summary>What a card gives the part of it that is painted as "foot".</summary>
    public Ground? Foot { get; private set; }

    /// <summary>The height of a button's lower rim.</summary>
    public float LipOf(float height) => Lip.Alpha == 0 || Shape == GroundShape.Ribbon ? 0 : MathF.Round(Math.Clamp(height * 0.085f, 4, 10));
    /// <summary>Large buttons are rounder.</summary>
    public float RadiusOf(float width, float height) => Math.Min(Lip.Alpha > 0 ? Math.Max(Radius, Math.Min(32, height * 0.21f)) : Radius, Math.Min(width, height) / 2);

    /// <summary>
    /// Words that are missing leave their defaults: transparent, 0, false, Box or None. Fallbacks
    /// wait until after the loop, so the order of the words does not matter.
    /// </summary>
    public static Ground Read(string name, Pose pose, IReadOnlyDictionary<string, string> words, Func<string, SKColor> colour)
    {
        var made = new Ground { Name = name, Pose = pose };
        // Collected here because an Ink is made in one go, once all four colours are known.
        SKColor text = default, icon = default, outline = default, drop = default;
        foreach (var (word, value) in words)
            switch (word)
            {
                case "top": made.Top = colour(value); break;
                case "bottom": made.Bottom = colour(value); break;
                case "hover": made.Hover = colour(value); break;
                case "edge": made.Edge = colour(value); break;
                case "edge.low": made.EdgeLow = colour(value); break;
                case "lip": made.Lip = colour(value); break;
                case "ring": made.Ring = colour(value); break;
                case "glow": made.Glow = colour(value); break;
                case "halo": made.Halo = colour(value); break;
                case "knob": made.Knob = colour(value); break;
                case "ink": text = colour(value); break;
                case "icon": icon = colour(value); break;
                case "outline": outline = colour(value); break;
                case "drop": drop = colour(value); break;
                case "line": made.Line = Number(value); break;
                case "radius": made.Radius = Number(value); break;
                // Needs exactly three numbers with single spaces between them: "6 3 0.5" is
                // softness 6, way down 3, strength 0.5.
                case "shadow": made.Shadow = value.Split(' ').Select(Number).ToArray() is [var soft, var down, var strength] ? new(soft, down, strength) : throw new FormatException("shadow: softness, way down, strength"); break;
                case "glass": made.Glass = bool.Parse(value); break;
                case "sheen": made.Sheen = bool.Parse(value); break;
                case "dash": made.Dash = bool.Parse(value); break;
                case "pop": made.Pops = bool.Parse(value); break;
                case "gleam": made.Gleams = bool.Parse(value); break;
                case "clip": made.Clip = bool.Parse(value); break;
                case "foot": made.foot = value; break;
                case "trail": made.Trail = bool.Parse(value); break;
                case "corners": made.OnlyBottomCorners = value == "bottom"; break;
                case "from": made.FromRight = value == "right"; break;
                case "shape": made.Shape = Enum.Parse<GroundShape>(value, ignoreCase: true); break;
                case "feel": made.Feel = Enum.Parse<Feel>(value, ignoreCase: true); break;
                case "on": made.on = value; break;
                case "off": made.off = value; break;
                // A misspelt word stops the reading instead of being silently ignored.
                default: throw new FormatException($"paint '{name}' says '{word}', which the drawing does not know");
            }
        // The default is transparent black, so an "edge.low" of that colour counts as not given.
        if (made.EdgeLow == default) made.EdgeLow = made.Edge;
        // Without "ink" there is no Ink at all, even if "icon", "outline" or "drop" are given.
        // Icons fall back to the text colour.
        if (text != default) made.Ink = new(text, icon == default ? text : icon, outline, drop);
        return made;
    }

    /// <summary>Finds the grounds that this one names. They may name it in turn.</summary>
    public void Link(Func<string, Ground> find)
    {
        // Grounds.Find stores a ground before linking it, so two that name each other end at the
        // stored one instead of recursing forever.
        On = on == null ? null : find(on);
        Off = off == null ? null : find(off);
        Foot = foot == null ? null : find(foot);
    }

    /// <summary>
    /// Themes write a decimal point, which must not depend on the language of the computer.
    /// </summary>
    static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Inside a trough: dark, whatever the bar's own colour.</summary>
    public static readonly Ground Trough = new()
    {
        Name = "trough",
        Top = night.WithAlpha(215),
        Bottom = new(0x14, 0x2B, 0x60, 215),
        Edge = night.WithAlpha(230),
        EdgeLow = night.WithAlpha(230),
        Line = 2,
        Radius = 99,
    };
    /// <summary>What a bar has just lost, or would gain.</summary>
    public static readonly Ground Change = new() { Name = "change", Top = new(0xFF, 0xF3, 0xD0), Bottom = new(0xFF, 0xD8, 0x90), Radius = 99 };
}

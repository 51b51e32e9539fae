using System.Globalization;

namespace Brinewake.Engine.Interface;

public sealed class Text : Widget, IContent
{
    string? key;
    object[] values = [];
    (string Text, Weight Weight, float Size, float Width, Vector2 Result) measured;
    (string Text, Weight Weight, float Low, float High, Vector2 Room, float Result) fitted;

    /// <summary>The literal text; setting it drops the key.</summary>
    public string Value { get; set { if (field != value) { field = value; key = null; Write(); } } } = "";
    public TextKey Key { get => key ?? ""; set => Show(value); }
    public float Size { get; set { field = value; Object?.Rect?.Touch(); } } = 28;
    /// <summary>
    /// The text may shrink to this size to fit its rectangle. If it is not set, the text only shrinks when it would otherwise be cut short.
    /// </summary>
    public float MinSize { get; set; }
    /// <summary>Smaller letters are hard to read.</summary>
    public const float Readable = 16;
    public float SmallestSize => MinSize > 0 ? MinSize : Typed ? Size : Math.Min(Size, Readable);
    public bool Wrap { get; set; } = true;
    public Align Align { get; set; }
    /// <summary>If not set, the ink colour of the background below.</summary>
    public Colour Colour { get; set; }
    public Weight Weight { get; set { field = value; Object?.Rect?.Touch(); } } = Weight.Black;
    /// <summary>Width of the dark rim around the letters.</summary>
    public float Outline { get; set; }
    public Colour OutlineColour { get; set; }
    /// <summary>A changed number counts up or down to its new value.</summary>
    public bool Counts { get; set; }
    /// <summary>Struck through, as an old price is.</summary>
    public bool Strike { get; set; }
    public bool Capitals { get; set { field = value; Write(); } }
    /// <summary>The player types it, so no character is replaced.</summary>
    public bool Typed { get; internal set { field = value; Write(); } }
    /// <summary>The text as it is drawn.</summary>
    public string Written { get; private set; } = "";

    void Write()
    {
        // .NET leaves the German ß small.
        Written = Typed ? Value : Numerals.Set(Capitals ? Value.Replace("ß", "SS").ToUpper(CultureInfo.CurrentCulture) : Value);
        if (!Typed && Written.Contains('.')) Written = Numerals.Mark(Written, (Object?.World ?? World.Current).DecimalMark);
        Object?.Rect?.Touch();
    }

    public void Show(string newKey, params object[] newValues)
    {
        var text = (Object?.World ?? World.Current).Translate(newKey);
        Value = newValues.Length == 0 ? text : string.Format(text, Array.ConvertAll(newValues, Numerals.Set));
        (key, values) = (newKey, newValues);
    }
    /// <summary>Called on every text when the language changes.</summary>
    public void Retell()
    {
        if (key != null) Show(key, values);
        Write();
    }

    internal override void Attached() { if (Object.Rect is { } rect) rect.Content = this; }

    public float Wanted(int axis, float width) => axis == 0 ? Measure(Size, float.MaxValue).X : Measure(Size, Wrap ? width : float.MaxValue).Y;

    /// <summary>The size to draw with: the largest whole one that fits without a break inside a word.</summary>
    public float FittedSize
    {
        get
        {
            var room = Rect.Size;
            if (fitted.Text == Written && fitted.Weight == Weight && fitted.Low == SmallestSize && fitted.High == Size && fitted.Room == room)
                return fitted.Result;
            var result = MinSize <= 0 && !IsCrowded(Size, room) ? Size : LargestSize(room);
            fitted = (Written, Weight, SmallestSize, Size, room, result);
            return result;
        }
    }

    float LargestSize(Vector2 room)
    {
        var (low, high) = ((int)SmallestSize, (int)Size);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (MinSize > 0 ? Fits(middle, room) : !IsCrowded(middle, room)) low = middle;
            else high = middle - 1;
        }
        return low;
    }

    bool Fits(float size, Vector2 room)
    {
        var needs = World.Text.Measure(Written, size, Wrap ? room.X : float.MaxValue, Weight);
        // A text measured without bounds may come back slightly wider than the width it asked for.
        return needs.X <= room.X + 0.1f && needs.Y <= room.Y + 0.1f && !(Wrap && BreaksWord(size, room.X));
    }

    /// <summary>Even at its smallest the text is cut short, breaks a word or needs one more line than there is room for.</summary>
    public bool LacksRoom => IsCrowded(FittedSize, Rect.Size);

    bool IsCrowded(float size, Vector2 room)
    {
        var whole = Measure(size, float.MaxValue);
        if (whole.X <= room.X + 1) return Wrap && whole.Y > room.Y + size / 2;
        return !MayWrap(size) || Measure(size, room.X).Y > room.Y + size / 2 || BreaksWord(size, room.X);
    }

    /// <summary>At its smallest size a centred text gets a second line rather than being cut short.</summary>
    public bool MayWrap(float size) => Wrap || Align == Align.Center && !Typed && size <= SmallestSize;

    bool BreaksWord(float size, float width) =>
        LineBreaks.Pieces(Written).SelectMany(piece => piece.Split('-')).Any(word => IsTooLong(word, size, width));
    bool IsTooLong(string part, float size, float width) => World.Text.Measure(part, size, float.MaxValue, Weight).X > width + 1;

    Vector2 Measure(float size, float width)
    {
        if (measured.Text == Written && measured.Weight == Weight && measured.Size == size
            && (measured.Width == width || measured.Result.X <= width && measured.Width >= width))
            return measured.Result;
        measured = (Written, Weight, size, width, World.Text.Measure(Written, size, width, Weight));
        return measured.Result;
    }
}

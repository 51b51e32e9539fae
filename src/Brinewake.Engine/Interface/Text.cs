namespace Brinewake.Engine.Interface;

public sealed class Text : Widget, IContent
{
    string? key;
    object[] values = [];
    (string Text, float Size, float Width, Vector2 Result) measured;

    /// <summary>The text as it stands; setting it drops the key.</summary>
    public string Value { get; set { if (field != value) { field = value; key = null; Object?.Rect?.Touch(); } } } = "";
    public TextKey Key { get => key ?? ""; set => Show(value); }
    public float Size { get; set { field = value; Object?.Rect?.Touch(); } } = 28;
    /// <summary>The text may shrink to this size to fit its rectangle.</summary>
    public float MinSize { get; set; }
    public bool Wrap { get; set; } = true;
    public Align Align { get; set; }
    public Colour Colour { get; set; } = Colour.White;

    public void Show(string newKey, params object[] newValues)
    {
        var text = (Object?.World ?? World.Current).Translate(newKey);
        Value = newValues.Length == 0 ? text : string.Format(text, newValues);
        (key, values) = (newKey, newValues);
    }
    /// <summary>Called on every text when the language changes.</summary>
    public void Retell() { if (key != null) Show(key, values); }

    internal override void Attached() { if (Object.Rect is { } rect) rect.Content = this; }

    public float Wanted(int axis, float width) => axis == 0 ? Measure(Size, float.MaxValue).X : Measure(Size, Wrap ? width : float.MaxValue).Y;

    /// <summary>The size to draw with: the largest whole one that fits.</summary>
    public float FittedSize
    {
        get
        {
            if (MinSize <= 0) return Size;
            var room = Rect.Size;
            var (low, high) = ((int)MinSize, (int)Size);
            while (low < high)
            {
                var middle = (low + high + 1) / 2;
                var needs = World.Text.Measure(Value, middle, Wrap ? room.X : float.MaxValue);
                if (needs.X <= room.X && needs.Y <= room.Y) low = middle; else high = middle - 1;
            }
            return low;
        }
    }

    Vector2 Measure(float size, float width)
    {
        if (measured.Text == Value && measured.Size == size && (measured.Width == width || measured.Result.X <= width && measured.Width >= width)) return measured.Result;
        measured = (Value, size, width, World.Text.Measure(Value, size, width));
        return measured.Result;
    }
}

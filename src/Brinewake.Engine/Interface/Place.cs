namespace Brinewake.Engine.Interface;

/// <summary>The edges that a child of a Box is anchored to ("top right", "bottom", "center"). An axis that is not named is filled.</summary>
public readonly record struct Place(Vector2 Low, Vector2 High) : IParsable<Place>
{
    public static readonly Place Fill = new(Vector2.Zero, Vector2.One);
    public static Place Parse(string text, IFormatProvider? format)
    {
        var place = Fill;
        foreach (var word in text.Split(' '))
            place = word switch
            {
                "left" => place.With(0, 0),
                "right" => place.With(0, 1),
                // After "left" or "right" it can only mean the vertical axis.
                "middle" => place.With(place.Low.X == place.High.X ? 1 : 0, 0.5f),
                "bottom" => place.With(1, 0),
                "top" => place.With(1, 1),
                "center" => new(new(0.5f), new(0.5f)),
                "fill" => Fill,
                _ => throw new FormatException("left, middle, right, top, bottom, center or fill"),
            };
        return place;
    }
    Place With(int axis, float at)
    {
        var (low, high) = (Low, High);
        low[axis] = high[axis] = at;
        return new(low, high);
    }
    public static bool TryParse(string? text, IFormatProvider? format, out Place result) => throw new NotSupportedException();
}

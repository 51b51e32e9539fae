namespace Brinewake.Engine.Interface;

/// <summary>A value from 0 to 1, shown as a filled length.</summary>
public class Bar : Widget
{
    public float Value { get; set => Set(ref field, Math.Clamp(value, 0, 1)); }
    /// <summary>A second, paler length behind the first: what an item would add.</summary>
    public float Preview { get; set; }
    public Call? Change { get; set; }
    public event Action<float>? Changed;

    void Set(ref float place, float value)
    {
        if (place == value) return;
        place = value;
        if (Object == null) return;
        Change?.Run(this, value);
        Changed?.Invoke(value);
    }
}

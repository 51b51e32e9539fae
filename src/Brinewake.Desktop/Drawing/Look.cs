namespace Brinewake.Desktop.Drawing;

/// <summary>What a model's values mean for the picture.</summary>
readonly record struct Look(float Brightness, float Flash, float Dissolved)
{
    public bool Gone => Dissolved >= 0.999f;

    public static Look Of(Model model)
    {
        var values = model.Values;
        return new(values.GetValueOrDefault("_BaseColor", 1), values.GetValueOrDefault("_HitValue"), values.GetValueOrDefault("Dissolve"));
    }
}

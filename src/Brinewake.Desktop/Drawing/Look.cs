/*
 * Reads three optional numbers from a model's values; missing ones give brightness 1, flash 0 and
 * dissolved 0, the plain look.
 */
namespace Brinewake.Desktop.Drawing;

/// <summary>The shader parameters given by a model's values.</summary>
readonly record struct Look(float Brightness, float Flash, float Dissolved)
{
    public bool Gone => Dissolved >= 0.999f;

    public static Look Of(Model model)
    {
        var values = model.Values;
        return new(values.GetValueOrDefault("_BaseColor", 1), values.GetValueOrDefault("_HitValue"), values.GetValueOrDefault("Dissolve"));
    }
}

using System.Globalization;

namespace Brinewake.Core.Attacks;

/// <summary>One reason to prefer a target, written "distance:3": a kind and its coefficient.</summary>
public sealed record TargetWeight(TargetWeightFunctionType Type, float Coef)
{
    public static TargetWeight Read(string text)
    {
        var parts = text.Split(':');
        return new(Utils.ParseEnum<TargetWeightFunctionType>(parts[0]), parts.Length > 1 ? int.Parse(parts[1], CultureInfo.InvariantCulture) : 1);
    }
}

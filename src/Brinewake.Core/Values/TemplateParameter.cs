/*
 * Parses the text of a data field into two ends and a percentage flag, from which
 * DataParameter.Init later picks a value. The flags for use are not read from the text; callers
 * set them through the chainable SetUsedAs methods.
 */
namespace Brinewake.Core.Values;

/// <summary>A number from a data file: "10", a range "5/15" to choose from, or either with % for a percentage.</summary>
public sealed class TemplateParameter
{
    public float valueFrom, valueTo;
    public bool isValuePercent, isUsedAsPercent, isUsedAsFloat;

    public TemplateParameter() { }

    public TemplateParameter(IReadOnlyDictionary<string, string> data, string key, bool isOptional = false, float defaultValue = 0)
        : this(data.GetValueOrDefault(key), isOptional, defaultValue) { }

    public TemplateParameter(string? text, bool isOptional = false, float defaultValue = 0)
    {
        if (string.IsNullOrEmpty(text))
        {
            // Missing text is an error unless optional; then both ends take the default and
            // isValuePercent stays false.
            valueFrom = valueTo = isOptional ? defaultValue : throw new BadDataException("Bad value.");
            return;
        }
        var parts = text.Split('/');
        Utils.ReadFloat(parts[0], ref valueFrom, "", ref isValuePercent, isOptional);
        // A single number serves as both ends: "10" gives 10 to 10, while "5/15" replaces the
        // upper end below.
        valueTo = valueFrom;
        if (parts.Length > 1) Utils.ReadFloat(parts[1], ref valueTo, "", ref isValuePercent, isOptional);
    }

    public TemplateParameter SetUsedAsPercent()
    {
        isUsedAsPercent = true;
        return this;
    }

    public TemplateParameter SetUsedAsFloat()
    {
        isUsedAsFloat = true;
        return this;
    }

    public void Multiply(float factor) => (valueFrom, valueTo) = (valueFrom * factor, valueTo * factor);
}

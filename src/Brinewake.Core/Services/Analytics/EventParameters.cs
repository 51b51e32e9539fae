namespace Brinewake.Core.Services.Analytics;

/// <summary>Converts event parameters to numbers and texts, the only types that the services accept.</summary>
static class EventParameters
{
    /// <returns>Null if a parameter has another type, which is named in "fault".</returns>
    public static Dictionary<string, object>? Convert(IReadOnlyDictionary<string, object> parameters, Func<string, string> fit, out string fault)
    {
        var converted = new Dictionary<string, object>();
        foreach (var (key, value) in parameters)
        {
            if (value is not (int or long or double or string or bool or Enum))
            {
                fault = $"{key} : {value}";
                return null;
            }
            converted[key] = value switch { string text => fit(text), bool or Enum => value.ToString()!, _ => value };
        }
        fault = "";
        return converted;
    }
}

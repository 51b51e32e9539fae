namespace Brinewake.Core.Services.Analytics;

/// <summary>What services take: numbers and texts. Yes, no and names of the game become texts.</summary>
static class EventParameters
{
    /// <returns>Nothing when one of them is of another kind; the fault names it.</returns>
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

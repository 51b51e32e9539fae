using System.Globalization;

namespace Brinewake.Core.Shop;

/// <summary>The conditions of a row as written there: triggers with their values, and parameters with theirs.</summary>
public sealed class TriggerTexts
{
    public readonly List<(string Name, string Value)> Triggers = [], Params = [];

    /// <param name="complaint">Start of every error message, such as "[OFFER] id: winter".</param>
    /// <param name="lonely">Whether a single trigger may omit its value.</param>
    public TriggerTexts(IReadOnlyDictionary<string, string> row, string complaint, bool lonely)
    {
        Read(row, "triggers", "triggers_value", Triggers, lonely,
            complaint + " - количество триггеров не совпадает с количеством значений для триггеров.");
        Read(row, "params", "params_value", Params, true, complaint + " - количество параметров не совпадает с количеством значений для параметров.");
    }

    static void Read(IReadOnlyDictionary<string, string> row, string key, string valueKey, List<(string, string)> pairs, bool lonely, string message)
    {
        string[] names = [], values = [];
        Utils.ReadStringArray(row, key, ref names, isOptional: true);
        Utils.ReadStringArray(row, valueKey, ref values, isOptional: true);
        if (lonely && names.Length == 1 && values.Length == 0) values = [""];
        if (names.Length != values.Length) throw new BadDataException(message);
        pairs.AddRange(names.Zip(values));
    }

    public static T Make<T>(string name, string value) where T : class, ITrigger
    {
        var trigger = NamedClasses<T>.Create(name)
            ?? throw new BadDataException($"Триггер с id {name} не зарегистрирован.{NamedClasses<T>.Hint(name)}") { Column = "triggers" };
        try { trigger.Setup(value); }
        catch (Exception fault) { throw new BadDataException(fault.Message, fault) { Column = "triggers_value" }; }
        return trigger;
    }

    public static int ReadNumber(string value) => int.Parse(value, CultureInfo.InvariantCulture);
    /// <summary>Describes a condition for the developers' panels.</summary>
    public static string Print(string type, object value) => $"{{ Type: {type}, Value: {value} }}";
}

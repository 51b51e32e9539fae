namespace Brinewake.Core.Shop;

/// <summary>Parameters that a row sets once it has been shown, for the conditions of other rows.</summary>
public sealed class ParamsToSet
{
    public readonly string[] Names = [], Values = [];

    public ParamsToSet() { }

    public ParamsToSet(IReadOnlyDictionary<string, string> row, string complaint)
    {
        Utils.ReadStringArray(row, "set_param", ref Names, isOptional: true);
        Utils.ReadStringArray(row, "set_param_values", ref Values, isOptional: true);
        if (Names.Length != Values.Length)
            throw new BadDataException(complaint + " - количество параметров для установки не совпадает с количеством значений для них.");
    }

    public void Set(string prefix)
    {
        if (Names.Length > 0) UserProfile.SetTriggerParams(Array.ConvertAll(Names, name => prefix + name), Values);
    }
}

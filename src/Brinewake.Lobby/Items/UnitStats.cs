namespace Brinewake.Lobby.Items;

/// <summary>The main parameters of an item or a captain, and what the next level adds.</summary>
public sealed class UnitStats : Component
{
    readonly List<ItemParameter> parameters = [];

    public required Template<ItemParameter> paramPrefab;

    AbstractEquipment item = null!;
    AbstractEquipment? better;

    /// <param name="better">The same item one level higher, or null.</param>
    public void Show(AbstractEquipment item, AbstractEquipment? better)
    {
        (this.item, this.better) = (item, better);
        var stats = Array.ConvertAll(item.Data.Template.visibleStats, GetParamUpgradeInfo);
        while (parameters.Count < stats.Length) parameters.Add(paramPrefab.Copy(Object));
        var index = 0;
        for (var i = 0; i < parameters.Count; i++)
            if (i >= stats.Length) parameters[i].Object.Active = false;
            else parameters[i].Show(stats[i], stats[i].needToShow ? index++ : index);
    }

    /// <summary>The gain leads exactly to the value that the next level will show.</summary>
    ParamUpgradeInfo GetParamUpgradeInfo(Parameter parameter)
    {
        var value = Readable(item.GetParameterValue(parameter, original: false));
        var gain = better == null ? 0 : Readable(better.GetParameterValue(parameter, original: false)) - value;
        return new(parameter, NameOf(parameter), item.GetFormattedParameterValue(parameter, value), item.GetFormattedParameterValue(parameter, gain),
            value != 0 || gain != 0);
    }

    /// <summary>The larger the value, the fewer decimals, but enough to show the gain of each level.</summary>
    static float Readable(float value) => MathF.Round(value, MathF.Abs(value) switch { < 2 => 2, < 20 => 1, _ => 0 });

    string NameOf(Parameter parameter) =>
        ParameterHelper.GetNameLocalizationKey(parameter,
            item switch { Crew => ParameterType.Crew, Weapon => ParameterType.Weapon, _ => ParameterType.Item });
}

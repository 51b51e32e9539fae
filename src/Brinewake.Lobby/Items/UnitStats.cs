namespace Brinewake.Lobby.Items;

/// <summary>The main parameters of an item, and what its next level adds.</summary>
public class UnitStats : Component
{
    readonly List<ItemParameter> parameters = [];

    public required Template<ItemParameter> paramPrefab;

    public AbstractEquipment item { get; private set; } = null!;
    AbstractEquipment? better;

    /// <param name="better">The same item one level higher, or null.</param>
    public void Init(AbstractEquipment item, AbstractEquipment? better = null) => (this.item, this.better) = (item, better);

    public void UpdateParamsList()
    {
        var stats = Array.ConvertAll(item.Data.Template.visibleStats, GetParamUpgradeInfo);
        while (parameters.Count < stats.Length) parameters.Add(paramPrefab.Copy(Object));
        var index = 0;
        for (var i = 0; i < parameters.Count; i++)
            if (i >= stats.Length) parameters[i].Object.Active = false;
            else parameters[i].Show(stats[i], stats[i].needToShow ? index++ : index);
    }

    protected virtual ParamUpgradeInfo GetParamUpgradeInfo(Parameter parameter)
    {
        var now = item.GetParameterValue(parameter, original: false);
        var value = Readable(now, now);
        var gain = Readable(better?.GetParameterValue(parameter, original: false) ?? now, now) - value;
        return new(parameter, NameOf(parameter), item.GetFormattedParameterValue(parameter, value), item.GetFormattedParameterValue(parameter, gain),
            now != 0 || gain != 0);
    }

    /// <summary>The larger the parameter's value, the fewer decimals.</summary>
    protected static float Readable(float number, float value) => MathF.Round(number, Math.Abs(value) switch { < 2 => 2, < 10 => 1, _ => 0 });

    protected string NameOf(Parameter parameter) =>
        ParameterHelper.GetNameLocalizationKey(parameter,
            item switch { Crew => ParameterType.Crew, Weapon => ParameterType.Weapon, _ => ParameterType.Item });
}

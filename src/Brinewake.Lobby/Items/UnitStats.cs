namespace Brinewake.Lobby.Items;

/// <summary>The numbers that tell most about an item.</summary>
public class UnitStats : Component
{
    readonly List<ItemParameter> parameters = [];

    public required Template<ItemParameter> paramPrefab;

    public AbstractEquipment item { get; private set; } = null!;

    public void Init(AbstractEquipment item) => this.item = item;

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
        var bonus = item.GetParameterUpgradeValue(parameter);
        return new(parameter, NameOf(parameter), item.GetFormattedParameterValue(parameter, original: true), item.GetFormattedParameterUpgradeValue(parameter), item.GetParameterValue(parameter, original: true) != 0 || bonus != 0);
    }

    protected string NameOf(Parameter parameter) =>
        ParameterHelper.GetNameLocalizationKey(parameter, item switch { Crew => ParameterType.Crew, Weapon => ParameterType.Weapon, _ => ParameterType.Item });
}

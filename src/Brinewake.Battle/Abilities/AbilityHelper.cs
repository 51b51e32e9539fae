namespace Brinewake.Battle.Abilities;

public static class AbilityHelper
{
    /// <summary>Applies upgrades one after another, each to the value reached so far.</summary>
    public static void ApplyUpgrades(IAbility ability, IEnumerable<IReadOnlyDictionary<string, string>> rawUpgradesData)
    {
        foreach (var upgrades in rawUpgradesData)
            foreach (var (name, value) in upgrades)
                if (ability.GetParameter(name) is { } parameter) parameter.LevelUp(new(value), 1);
                else ability.SpecialParameterUpgrade(name, value);
    }

    /// <summary>Converts a percentage to a share of the whole; other values are absolute.</summary>
    public static float ShareOf(this DataParameter parameter, float whole) => parameter.IsValuePercent ? parameter.Get() * whole : parameter.Get();

    public static string[] BuffTexts(IEnumerable<string> buffIds, InnerAbilitiesUpgrader? upgrades = null) => [.. buffIds.SelectMany(id =>
    {
        var buff = CrewAbilityTemplateList.Get(id).Create();
        upgrades?.TryUpgradeAbility(id, buff);
        return buff.GetValuesForLocalization();
    })];

    public static void GiveBuff(AbstractEquipment item, string buffId)
    {
        if (item.CreateAbilityFromTemplate(buffId) is ItemBuff buff) item.ApplyBuff(buff);
    }

    /// <summary>Picks a random share of the crew, rounded to whole people.</summary>
    public static IEnumerable<CrewNode> DrawShare(List<CrewNode> crew, float share)
    {
        var keys = crew.ConvertAll(_ => Luck.Value);
        var order = Enumerable.Range(0, crew.Count).OrderBy(i => keys[i]).Select(i => crew[i]).ToArray();
        return order.Take((int)Math.Round(share * crew.Count));
    }
}

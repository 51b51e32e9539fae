namespace Brinewake.Core;

/// <summary>Rules that battle, abilities and lobby share.</summary>
public static partial class Utils
{
    /// <summary>Whether an item is meant by a list of ids, item types and tags.</summary>
    public static bool FiltersCheck(AbstractEquipment item, IReadOnlyCollection<string>? filters, bool emptyResult)
    {
        if (filters is not { Count: > 0 }) return emptyResult;
        return filters.Contains(item.TemplateId) || filters.Contains(WriteEnum(item.Data.Type)) || item.Data.Template.filterTags?.Any(filters.Contains) == true;
    }

    public static bool FiltersCheck(Ship ship, IReadOnlyCollection<string>? filters, bool emptyResult) =>
        filters is { Count: > 0 } ? filters.Contains(ship.Data.templateId) || filters.Contains("ship") : emptyResult;

    /// <summary>Sorts the list in place, the most wanted target first.</summary>
    public static List<AbstractItemNode> OrderTargetsByWeight(AbstractItemNode attacker, List<AbstractItemNode> targets) => TargetWeights.Current.Order(attacker, targets);

    public static Dictionary<string, float> CollectWeightsForRangeTarget(AbstractItemNode attacker, AbstractItemNode target)
    {
        TargetWeights.Current.ReInit(attacker.Item);
        return (attacker.Item.TargetSelectionWeights ?? []).ToDictionary(function => function.GetType().Name, function => function.GetWeight(target));
    }

    /// <summary>Guns have no rating of their own.</summary>
    public static float GetWeaponDPS(Weapon weapon) => 0;
    public static float GetShipPower(Ship ship) => ship.TotalHp;
}

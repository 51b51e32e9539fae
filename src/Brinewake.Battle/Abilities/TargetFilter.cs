namespace Brinewake.Battle.Abilities;

/// <summary>Selects items by template id, type or tag. A '-' in front of a word excludes.</summary>
public class TargetFilter(IEnumerable<string> filtersRaw)
{
    readonly string[] targets = [.. filtersRaw.Where(word => !word.StartsWith('-'))];
    readonly string[] nonTargets = [.. filtersRaw.Where(word => word.StartsWith('-')).Select(word => word[1..])];

    public virtual bool CanBeAppliedTo(Ship ship) => Utils.FiltersCheck(ship, targets, true) && !Utils.FiltersCheck(ship, nonTargets, false);
    public virtual bool CanBeAppliedTo(AbstractEquipment equipment) =>
        Utils.FiltersCheck(equipment, targets, true) && !Utils.FiltersCheck(equipment, nonTargets, false);
}

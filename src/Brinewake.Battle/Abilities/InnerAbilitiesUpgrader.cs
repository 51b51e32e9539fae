namespace Brinewake.Battle.Abilities;

/// <summary>Collects upgrades for abilities that another ability creates later.</summary>
public sealed class InnerAbilitiesUpgrader(params IEnumerable<string> ids)
{
    readonly Dictionary<string, List<Dictionary<string, string>>> upgrades = ids.Distinct().ToDictionary(id => id,
        _ => new List<Dictionary<string, string>>());

    /// <summary>Names are written "innerId:parameter". Repeated names are applied as separate upgrade steps.</summary>
    public bool TryAddUpgrade(string name, string value)
    {
        var parts = name.Split(':');
        if (parts.Length != 2 || !upgrades.TryGetValue(parts[0], out var steps)) return false;
        foreach (var step in steps) if (step.TryAdd(parts[1], value)) return true;
        steps.Add(new() { [parts[1]] = value });
        return true;
    }

    public bool TryUpgradeAbility(string id, IAbility ability)
    {
        if (!upgrades.TryGetValue(id, out var steps)) return false;
        AbilityHelper.ApplyUpgrades(ability, steps);
        return true;
    }
}

/*
 * Sorts an attacker's possible targets by the sum of its weight functions, and supplies those
 * functions with table weights, hit chances and obstacles. Order makes the attacker the Owner
 * through ReInit, then calls each function, which comes back here for its data. The answers depend
 * on the current Owner, so ReInit must precede any query. Weight tables are kept between
 * attackers, whereas hit chances last only until the next ReInit.
 */
namespace Brinewake.Battle.Targets;

/// <summary>Rates the targets of an attacker by the weight tables that apply to it and by its chance to hit them.</summary>
public sealed class TargetWeights
{
    static readonly PerWorld<TargetWeights> current = new();
    public static TargetWeights Current => current.Value;

    readonly record struct Entries(WeightTemplate.WeightData[] Normal, WeightTemplate.WeightData[] Boarding);
    readonly record struct Accuracy(float HitChance, Obstacle[] Obstacles);

    /// <summary>
    /// Filled on first use and shared by attackers with the same template id.
    /// </summary>
    readonly Dictionary<(string Owner, TargetWeightFunctionType Type), Entries> tables = [];
    readonly Dictionary<AbstractItemNode, Accuracy> accuracies = [];
    /// <summary>
    /// Working space for Order, reused to avoid a new list each time.
    /// </summary>
    readonly List<(float Weight, AbstractItemNode Target)> sorted = [];

    public AbstractEquipment Owner { get; private set; } = null!;
    public IRangeAttackTargetSelector TargetSelector => Owner switch
    {
        Crew crew => crew.RangeTargetSelector,
        Weapon weapon => weapon.TargetSelector,
        _ => throw new InvalidOperationException($"Неподерживаемый тип атакующего {Owner.Data.Type}"),
    };

    public void ReInit(AbstractEquipment owner)
    {
        Owner = owner;
        // Chances depend on the shooter and on where things stand now, so they cannot outlive an
        // ordering.
        accuracies.Clear();
    }

    /// <summary>Highest weight first; equal targets keep their order.</summary>
    public List<AbstractItemNode> Order(AbstractItemNode attacker, List<AbstractItemNode> targets)
    {
        // An attacker without weight functions leaves the order as it is, and Owner unchanged.
        if (attacker.Item.TargetSelectionWeights is not { Length: > 0 } functions) return targets;
        ReInit(attacker.Item);
        sorted.Clear();
        foreach (var target in targets)
        {
            var sum = 0f;
            foreach (var function in functions) sum += function.GetWeight(target);
            // Moves up past strictly smaller sums only, so ties stay in order. Sums of 5, 8 and 5
            // become 8, 5, 5, with the earlier 5 first.
            var at = sorted.Count;
            while (at > 0 && sorted[at - 1].Weight < sum) at--;
            sorted.Insert(at, (sum, target));
        }
        // The caller's own list is reordered, and the same list is returned.
        for (var i = 0; i < sorted.Count; i++) targets[i] = sorted[i].Target;
        return targets;
    }

    // ---- hit chances, calculated once per ordering

    public float HitChance(AbstractItemNode target) => AccuracyOf(target).HitChance;
    public IReadOnlyList<Obstacle> ObstaclesTo(AbstractItemNode target) => AccuracyOf(target).Obstacles;

    Accuracy AccuracyOf(AbstractItemNode target)
    {
        if (accuracies.TryGetValue(target, out var known)) return known;
        var selector = TargetSelector;
        // Must come before FindObstacles, because it makes the selector collect the obstacles that
        // useCached relies on. They are copied into an array since the selector reuses its list
        // for the next target.
        var chance = selector.CalcHitChance(Owner.GraphNode, target);
        return accuracies[target] = new(chance, [.. selector.FindObstacles(Owner.GraphNode, target, useCached: true)]);
    }

    // ---- the weight tables

    public float Find(TargetWeightFunctionType type, AbstractItemNode target)
    {
        var item = target.Item;
        var group = GroupName(item.Data.Type);
        var (first, second) = Situation(target);
        // Entries come heaviest first, so the first match is the greatest weight that applies.
        // Default entries are left for the end, however heavy they are.
        foreach (var entry in ActiveEntries(type))
        {
            if (entry.IsDefault) continue;
            // An entry can name the item's group, its template id or one of its filter tags.
            if (entry.target != group && entry.target != item.TemplateId
                && (entry.target == null || item.Data.Template.filterTags?.Contains(entry.target) != true))
                continue;
            // The null check is needed because items without a situation have null marks, which a
            // null targetMod would otherwise equal.
            if (entry.targetMod is "" || entry.targetMod != null && (entry.targetMod == first || entry.targetMod == second)) return entry.weight;
        }
        return Default(type);
    }

    /// <summary>The weight of the item's group, regardless of its situation.</summary>
    public float FindByGroup(TargetWeightFunctionType type, AbstractItemNode target)
    {
        var group = GroupName(target.Item.Data.Type);
        foreach (var entry in ActiveEntries(type))
            if (!entry.IsDefault && entry.target == group && entry.targetMod is "") return entry.weight;
        return Default(type);
    }

    /// <summary>
    /// Takes the heaviest default entry, or 0 if the tables have none.
    /// </summary>
    float Default(TargetWeightFunctionType type)
    {
        foreach (var entry in ActiveEntries(type)) if (entry.IsDefault) return entry.weight;
        return 0;
    }

    /// <summary>
    /// Both sets are collected together and the choice is made at each call, so weights change as
    /// soon as boarding starts.
    /// </summary>
    WeightTemplate.WeightData[] ActiveEntries(TargetWeightFunctionType type)
    {
        if (!tables.TryGetValue((Owner.TemplateId, type), out var entries)) tables[(Owner.TemplateId, type)] = entries = Collect(type);
        return Owner.BattleLogic.boardingStarted ? entries.Boarding : entries.Normal;
    }

    Entries Collect(TargetWeightFunctionType type)
    {
        // The prefix may be null and is then skipped, as are keys without a table.
        string?[] keys = ["", GroupName(Owner.Data.Type), Owner.TargetSelectionWeightPrefix];
        var found = keys.Select(key => key == null ? null : WeightTemplateList.GetWeights(key, type))
            .OfType<WeightTemplate.WeightDataContainer>().ToArray();
        // Rows from all keys compete by weight alone; a more specific key has no precedence. If
        // the group's row gives 10 and the attacker's own row gives 4 for the same target, 10 is
        // used.
        return new(Heaviest(found.SelectMany(rows => rows.normal ?? [])), Heaviest(found.SelectMany(rows => rows.boarding ?? [])));
    }

    static WeightTemplate.WeightData[] Heaviest(IEnumerable<WeightTemplate.WeightData> entries) =>
        [.. entries.OrderByDescending(entry => entry.weight)];

    /// <summary>
    /// These names must match the keys and targets written in the weight tables. Item types without
    /// a group throw, so they can be neither attackers nor targets here.
    /// </summary>
    public static string GroupName(ItemType type) => type switch
    {
        ItemType.Weapon => "weapon",
        ItemType.Crew => "crew",
        ItemType.ArmorDirect or ItemType.ArmorAbove => "shield",
        ItemType.Barrel or ItemType.RumBarrel or ItemType.Spikes => "utility",
        _ => throw new ArgumentException($"Неизвестный тип предмета {type}"),
    };

    /// <summary>For a gun or shield, whether it is manned; for a sailor, what he is standing at.</summary>
    static (string? First, string? Second) Situation(AbstractItemNode target)
    {
        switch (target)
        {
            case WeaponNode weapon:
                weapon.CalcCrewUsage(out var active, out _);
                return (active > 0 ? "+crew" : "-crew", null);
            case DirectArmorNode shield: return (shield.UsedByCrew() ? "+crew" : "-crew", null);
            // A sailor has two marks at once, for shield and gun, and an entry needs to match only
            // one of them.
            case CrewNode crew: return (crew.InDirectArmorSpecialNode() ? "+shield" : "-shield", crew.InWeaponSpecialNode() ? "+weapon" : "-weapon");
            default: return (null, null);
        }
    }
}

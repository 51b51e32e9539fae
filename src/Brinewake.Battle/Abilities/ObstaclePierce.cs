namespace Brinewake.Battle.Abilities;

/// <summary>
/// Lets bullets pass through certain items; the damage to what lies behind is multiplied depending on the first item. Shared by guns and snipers.
/// </summary>
sealed class ObstaclePierce
{
    const int Limit = 2;

    readonly List<string> pierceableItemsId;
    readonly Dictionary<string, DataParameter> damageReduction;
    AbstractEquipment? lastAttackTarget;

    public ObstaclePierce(string text)
    {
        var values = new AbilityValues(text);
        pierceableItemsId = [.. values.List("pierceable", isOptional: true)];
        damageReduction = PierceMults.Read(values, pierceableItemsId);
    }

    public bool CanBePierced(AbstractEquipment item) => pierceableItemsId.Contains(item.TemplateId);
    public void AddObstacles(string[] itemsId) => pierceableItemsId.AddRange(itemsId.Except(pierceableItemsId).ToArray());
    public void AddDamageMults(IReadOnlyDictionary<string, DataParameter> mults)
    {
        foreach (var (id, mult) in mults) damageReduction.TryAdd(id, mult);
    }
    public float GetDamageMult() => PierceMults.Of(damageReduction, lastAttackTarget?.TemplateId);

    public PierceSettings GetPierceSettings(AbstractEquipment shooter) => new(Limit, (node, index) => MultFor(node, index),
        (node, _) => CanBeDamaged(shooter, node.Item), (node, _) => CanBePierced(node.Item), false);

    float MultFor(AbstractItemNode node, int index)
    {
        if (index > 0) return GetDamageMult();
        lastAttackTarget = node.Item;
        return 1;
    }

    /// <summary>The better an item protects what is behind it, the more likely it is to be hit.</summary>
    public static bool CanBeDamaged(AbstractEquipment shooter, AbstractEquipment item) =>
        item.GraphNode.isPlayer != shooter.GraphNode.isPlayer && !shooter.IgnoreAsObstacleForRangeAttack(item.GraphNode)
        && Luck.Value < 1 - item.GetHitMultiplierAsObstacle();
}

/*
 * Spends the power left after the ship itself in three steps whose order matters: guns come first,
 * crew is limited by what they left over, and shields get the remainder. Each step repeats Update
 * and EquipRandomItem until its budget or its candidates run out. The fields carry the power spent
 * from one step to the next, and removing a gun lowers its share, which leaves more for shields.
 */
namespace Brinewake.Core.Builds.Generator;

/// <summary>Fills a deck up to a power budget: a share for guns, one for crew, the rest for shields.</summary>
public sealed class ShipPowerGenerator : AbstractShipGenerator
{
    /// <summary>
    /// During its step, cannonsPower or crewPower holds the whole share; at the end the unspent
    /// part is taken off, so that it holds what was used.
    /// </summary>
    int itemsPower, cannonsPower, crewPower;

    protected override void Init(GenerationSettings settings)
    {
        base.Init(settings);
        (itemsPower, cannonsPower, crewPower) = (settings.powerLimit - shipTemplate.power, 0, 0);
    }

    protected override void Generate()
    {
        GenerateWeapons();
        GenerateCrew();
        if (FreeShieldSlots > 0) GenerateShields();
    }

    /// <summary>
    /// With an ideal of 30, a dispersion of 10 and itemsPower 1000, the draw lies between 200 and
    /// 400.
    /// </summary>
    int DrawBudget(float ideal, float dispersion) =>
        (int)MathF.Ceiling(Dice.Range((ideal - dispersion) / 100, (ideal + dispersion) / 100) * itemsPower);

    void GenerateWeapons()
    {
        var budget = cannonsPower = DrawBudget(buildTemplate.cannonsIdeal, buildTemplate.cannonsDispersion);
        var items = CollectSuitableItemsInfo(WeaponTemplateList.Iterator);
        while (budget >= 1 && items.Count > 0)
        {
            // Guns above the remaining budget are dropped for good; the budget only shrinks, so
            // they could not fit later.
            Update(items, item => item.power <= budget);
            if (items.Count > 0) budget -= EquipRandomItem(items).power;
        }
        cannonsPower -= budget;
    }

    /// <summary>Removes one gun for each cell under guns that got no sailor.</summary>
    void GenerateCrew()
    {
        var budget = crewPower = Math.Min(itemsPower - cannonsPower, DrawBudget(buildTemplate.crewIdeal, buildTemplate.crewDispersion));
        var (items, cannons, placed) = (CollectSuitableItemsInfo(CrewTemplateList.Iterator), equipment.GetCannonsCount(), 0);
        while (budget > 0 && items.Count > 0)
        {
            Update(items, item => item.power <= budget);
            // No sailor fits any more, so guns are removed one by one. Update has emptied the
            // list, so it is collected anew after each removal to see whether a sailor fits now.
            for (; placed < cannons && items.Count == 0; cannons--)
            {
                RemoveCannon();
                items = CollectSuitableItemsInfo(CrewTemplateList.Iterator);
                Update(items, item => item.power <= budget);
            }
            if (items.Count == 0) break;
            budget -= EquipRandomItem(items).power;
            placed++;
        }
        // The budget or the candidates may run out before each gun cell has its sailor, so the
        // rest is evened out here.
        for (; placed < cannons; cannons--) RemoveCannon();
        crewPower -= budget;
    }

    /// <summary>
    /// If the model returns no gun, nothing is subtracted.
    /// </summary>
    void RemoveCannon() => cannonsPower -= equipment.RemoveRandomCannon()?.power ?? 0;

    void GenerateShields()
    {
        var (budget, items) = (itemsPower - cannonsPower - crewPower, CollectSuitableItemsInfo(Shields));
        while (budget >= 1 && items.Count > 0)
        {
            Update(items, _ => true);
            // Sailors are moved only once no shield has a free cell. If that does not help, the
            // list stays empty and the loop ends.
            if (items.Count == 0) items = MakeRoomForShields(_ => true);
            if (items.Count > 0) budget -= EquipRandomItem(items).power;
        }
    }

    /// <summary>
    /// This is added to the temperature times 100, so a bonus of 10 weighs as much as 0.1 of
    /// temperature.
    /// </summary>
    protected override int GetAdditionalSlotChance(Vector2Int cell, AbstractEquipmentTemplate item) =>
        item is ShieldTemplate ? GetPowerForSlot(cell, item) : 0;

    /// <summary>Bonus that a shield gets from its neighbours in this cell; each neighbour counts once, with its best side.</summary>
    public int GetPowerForSlot(Vector2Int cell, AbstractEquipmentTemplate item)
    {
        if (!PowerTemperatureRulesList.TryGetValue(item.id, out var rules)) return 0;
        var (shape, found) = (ShapeHelper.ToEquipSlotOffsets(item.shape), new Dictionary<Vector2Int, int>());
        foreach (var offset in shape)
            foreach (var step in ShapeHelper.ToEquipSlotOffsets(Shape.Square3))
            {
                // Skips cells of the item itself, including the step of (0, 0).
                if (shape.Contains(offset + step)) continue;
                var at = cell + offset + step;
                var power = GetPowerBonus(rules, equipment.GetItemInSlot(at.x, at.y, item.TargetLayer), GetSide(step));
                // A cell can border on several cells of the shape, so its best value is kept.
                // Starting from int.MinValue lets negative values be recorded too.
                if (power != 0 && power > found.GetValueOrDefault(at, int.MinValue)) found[at] = power;
            }
        return found.Values.Sum();
    }

    /// <summary>
    /// Maps a step of -1 to 1 on each axis to one bit of Side: (1, -1) gives bit 0, (0, 0) bit 4
    /// and (-1, 1) bit 8. The values of Side must keep this order.
    /// </summary>
    static Side GetSide(Vector2Int step) => (Side)(1 << (1 - step.x) * 3 + step.y + 1);

    static int GetPowerBonus(PowerTemperatureRules rules, AbstractEquipmentTemplate? neighbour, Side side)
    {
        var rule = neighbour switch
        {
            WeaponTemplate => rules.cannonsRule,
            CrewTemplate => rules.crewRule,
            ShieldTemplate => rules.shieldsRule,
            _ => default,
        };
        // An empty cell or another kind of item gets the default rule, whose sides are null, and
        // so gives 0.
        return rule.sides?.Contains(side) == true ? rule.powerChange : 0;
    }
}

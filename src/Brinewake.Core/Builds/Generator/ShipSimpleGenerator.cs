/*
 * Fills a deck in three steps that build on one another: guns, then sailors, then shields. Guns
 * and sailors each get a random share of the ship's slots as their limit, while shields may use
 * whatever FreeShieldSlots still offers. Each item placed lowers the limit by its slotsCount, and
 * the candidates are filtered by what is left before the next draw.
 */
namespace Brinewake.Core.Builds.Generator;

/// <summary>Fills a deck by the number of its cells, without a power budget.</summary>
public sealed class ShipSimpleGenerator : AbstractShipGenerator
{
    protected override void Generate()
    {
        // The sailors come after the guns because GenerateCrew counts the guns on the deck and may
        // take some away.
        GenerateWeapons();
        GenerateCrew();
        GenerateShields();
    }

    int DrawLimit(float ideal, float dispersion, int layer)
    {
        // Ideal and dispersion are percentages of SlotsCount: 40 and 10 on 20 slots draw from 30
        // to 50, and 35 gives 7. A result of 0 or below makes the loops place nothing.
        var count = (int)MathF.Round(Dice.Range(ideal - dispersion, ideal + dispersion) / 100 * equipment.SlotsCount);
        return Math.Min(equipment.GetEmptySlotsCount(layer), count);
    }

    void GenerateWeapons()
    {
        var limit = DrawLimit(buildTemplate.cannonsIdeal, buildTemplate.cannonsDispersion, WeaponTemplateList.First().TargetLayer);
        var items = CollectSuitableItemsInfo(WeaponTemplateList.Iterator);
        while (limit > 0 && items.Count > 0)
        {
            Update(items, item => item.slotsCount <= limit);
            if (items.Count > 0) limit -= EquipRandomItem(items).slotsCount;
        }
    }

    /// <summary>Removes guns when no sailor fits any more, until each gun has one.</summary>
    void GenerateCrew()
    {
        var limit = DrawLimit(buildTemplate.crewIdeal, buildTemplate.crewDispersion, CrewTemplateList.First().TargetLayer);
        var (items, cannons) = (CollectSuitableItemsInfo(CrewTemplateList.Iterator), equipment.GetCannonsCount());
        for (var placed = 0; limit > 0 && items.Count > 0; placed++)
        {
            Update(items, item => item.slotsCount <= limit);
            // Taking a gun off frees its weight. The candidate list is empty by then, so it is
            // collected afresh and filtered again.
            for (; placed < cannons && items.Count == 0; cannons--)
            {
                equipment.RemoveRandomCannon();
                items = CollectSuitableItemsInfo(CrewTemplateList.Iterator);
                Update(items, item => item.slotsCount <= limit);
            }
            if (items.Count > 0) limit -= EquipRandomItem(items).slotsCount;
        }
    }

    void GenerateShields()
    {
        var (limit, items) = (FreeShieldSlots, CollectSuitableItemsInfo(Shields));
        while (limit > 0 && items.Count > 0)
        {
            Update(items, item => item.slotsCount <= limit);
            if (items.Count == 0) items = MakeRoomForShields(item => item.slotsCount <= limit);
            if (items.Count > 0) limit -= EquipRandomItem(items).slotsCount;
        }
    }
}

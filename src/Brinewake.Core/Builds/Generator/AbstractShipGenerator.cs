/*
 * Provides the steps that a concrete generator combines. The public Generate calls Init, then the
 * abstract Generate, and returns the map that the equipment model has built up. A subclass
 * collects candidates, calls Update to refresh their cells, then EquipRandomItem, and repeats
 * this, because each placed item changes both the free cells and the temperatures.
 */
namespace Brinewake.Core.Builds.Generator;

/// <summary>
/// Fills the deck of an enemy ship with weapons, then sailors for them, then shields. Items and cells are chosen by weighted chance.
/// </summary>
public abstract class AbstractShipGenerator
{
    protected int levelLimit;
    protected SimplifiedEquipmentModel equipment = null!;
    protected TemperatureAtlas temperatureAtlas = null!;
    protected ShipTemplate shipTemplate = null!;
    protected BuildItemRatio buildTemplate = null!;

    protected static Dice Dice => World.Current.Random.Engine;

    public List<ShipSlotInfo> Generate(GenerationSettings settings)
    {
        Init(settings);
        Generate();
        return equipment.Map;
    }

    protected abstract void Generate();

    protected virtual void Init(GenerationSettings settings)
    {
        // Must come first, as the picks below read the loaded tables.
        GameDataLoader.Instance.CheckDataIsLoaded();
        levelLimit = settings.levelLimit;
        buildTemplate = Dice.Pick(BuildsItemRatioList.Iterator);
        // levelLimit is already set at this point because the filter for a random ship uses it.
        shipTemplate = settings.shipTemplate ?? Dice.Pick([.. ShipTemplateList.AllFiltered(ship => ship.IsAvailableForUser(levelLimit))]);
        (equipment, temperatureAtlas) = (new(shipTemplate), new(shipTemplate));
    }

    /// <summary>Added to a cell's weight on top of its temperature.</summary>
    protected virtual int GetAdditionalSlotChance(Vector2Int cell, AbstractEquipmentTemplate item) => 0;

    /// <summary>
    /// Keeps items that the level permits and that have a chance of at least 1 for the chosen
    /// buildTemplate. The cell lists start empty, so Update must run before EquipRandomItem.
    /// </summary>
    protected List<ItemGenerationInfo> CollectSuitableItemsInfo(IEnumerable<AbstractEquipmentTemplate> templates) =>
    [
        .. from item in templates
           where item.IsAvailableForUser(levelLimit) && AllowedElementsList.Contains(item.id)
           let chance = AllowedElementsList.Get(item.id).GetGenerationChance(buildTemplate.id)
           where chance >= 1
           select new ItemGenerationInfo(item, chance, []),
    ];

    protected static IEnumerable<AbstractEquipmentTemplate> Shields => UtilityEquipmentTemplateList.GetCollection<ShieldTemplate>();
    protected int FreeShieldSlots => equipment.GetEmptySlotsCount(UtilityEquipmentTemplateList.First().TargetLayer);

    /// <summary>Removes items that are unwanted or have no free cell.</summary>
    protected void Update(List<ItemGenerationInfo> items, Func<ItemGenerationInfo, bool> isWanted)
    {
        // Runs backwards so that RemoveAt does not shift items still to be visited.
        for (var i = items.Count - 1; i >= 0; i--)
        {
            var places = isWanted(items[i]) ? equipment.FindSuitableSlots(items[i].itemTemplate, true) : [];
            if (places.Count == 0) items.RemoveAt(i);
            else items[i] = items[i] with { suitableSlots = places };
        }
    }

    /// <summary>Shields belong in certain rows: sailors who stand there are moved elsewhere if possible.</summary>
    protected List<ItemGenerationInfo> MakeRoomForShields(Func<ItemGenerationInfo, bool> isWanted)
    {
        // Collected anew, because Update has dropped the shields without a free cell from the
        // caller's list. They are filtered again once the crew has moved.
        var shields = CollectSuitableItemsInfo(Shields);
        foreach (var shield in shields)
            foreach (var cell in temperatureAtlas.GetSlotsWithMaxTemperature(shield.itemTemplate))
                equipment.TryMoveCrewFromTemplateZone(cell, shield.itemTemplate);
        Update(shields, isWanted);
        return shields;
    }

    /// <summary>
    /// Needs a list that is not empty, with cells for each item, as Update leaves it.
    /// </summary>
    protected ItemGenerationInfo EquipRandomItem(List<ItemGenerationInfo> items)
    {
        var item = Choose(items, info => info.chance);
        var map = temperatureAtlas.GetMap(item.itemTemplate);
        // Temperatures are scaled by 100 to keep two decimals in a whole number: 0.25 weighs 25,
        // plus the additional chance.
        var cell = Choose(item.suitableSlots, cell => (int)(map.GetTemperature(cell) * 100) + GetAdditionalSlotChance(cell, item.itemTemplate));
        equipment.SetItemInSlot(item.itemTemplate, cell);
        // The atlas is told of each placed item along with the model, so that later choices take
        // it into account.
        temperatureAtlas.OnItemSet(item.itemTemplate, cell);
        return item;
    }

    static T Choose<T>(List<T> options, Func<T, int> weight)
    {
        // With weights 3 and 5, a draw of 3 leaves 0 and picks the first option; a draw of 4
        // leaves 1, goes on and picks the second.
        var left = Dice.Range(0, options.Sum(weight));
        foreach (var option in options)
            if ((left -= weight(option)) < 1) return option;
        return options[^1];
    }
}

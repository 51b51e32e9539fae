/*
 * Ties a ship to the upgrades chosen for her and keeps weight bonus, deck grid and statistics
 * supplied with them. Init must come first, since the other instance methods use the ship and list
 * it stores. Adding or removing an upgrade recalculates the weight bonus; the two slot methods do
 * that and then update the grid too. DeckOf is independent of this state and reads the deck of any
 * ship it is given.
 */
namespace Brinewake.Lobby.Developers.BuildEditing;

/// <summary>The ship being edited, her deck grid and the resulting values.</summary>
public sealed class ShipEquipmentModel : Component
{
    const float CellSize = 64;

    public required EquipmentGrid grid;
    public required BuildStats stats;

    public Ship Ship { get; private set; } = null!;
    /// <summary>
    /// After Init this is the caller's own list, not a copy, so adding and removing upgrades here
    /// changes it for the caller too.
    /// </summary>
    public List<int>? Upgrades { get; private set; } = [];

    public void Init(Ship ship, List<int> upgrades, GridAxesType gridAxesType, string captainId, int captainLevel,
        Dictionary<string, ItemUpgradeInfo> itemsUpgrades)
    {
        (Ship, Upgrades) = (ship, upgrades);
        ship.CalculateWeightBonus(upgrades);
        grid.Init(ship.Data.template.gridSize, ship.Slots, upgrades, !ship.IsEnemy, CellSize, gridAxesType);
        stats.Init(ship, upgrades, captainId, captainLevel, itemsUpgrades);
    }

    public void AddUpgrade(int upgrade)
    {
        (Upgrades ??= []).Add(upgrade);
        Ship.CalculateWeightBonus(Upgrades);
    }

    public void RemoveUpgrade(int upgrade)
    {
        // Removes one occurrence only; an upgrade that was added twice remains once.
        Upgrades?.Remove(upgrade);
        Ship.CalculateWeightBonus(Upgrades ?? []);
    }

    public void ActivateUpgradeSlots(int upgrade)
    {
        AddUpgrade(upgrade);
        grid.ActivateUpgradeSlot(upgrade);
        grid.ShowUpgradedSlots(upgrade);
    }

    public void DeactivateUpgradeSlots(int upgrade)
    {
        RemoveUpgrade(upgrade);
        grid.DeactivateUpgradeSlot(upgrade);
        grid.ShowUpgradedSlotsForEquipment(upgrade);
    }

    /// <summary>The items on the deck, each at its base slot.</summary>
    public static List<ShipSlotInfo> DeckOf(Ship ship)
    {
        var deck = new List<ShipSlotInfo>();
        foreach (var slot in ship.Slots)
        {
            var record = new ShipSlotInfo(slot.coords, new string?[2]);
            // An item can be listed in several slots. One that covers slots A and B with base slot
            // A is recorded at A only, so it appears once in the deck. Captain units are stored
            // under a common marker instead of their template id.
            foreach (var item in slot.Equipment.OfType<AbstractEquipment>().Where(item => item.BaseSlot == slot))
                record.Additem(item.Layer, item.IsCaptainUnit ? EquipmentTemplate.CAPTAIN_SLOT : item.TemplateId);
            // Slots that are empty, or only covered by an item based elsewhere, leave no record.
            if (!record.IsEmpty) deck.Add(record);
        }
        return deck;
    }
}

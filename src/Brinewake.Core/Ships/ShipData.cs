/*
 * Holds a ship's template, health, deck cells, captain and gear. InitData looks up the template by
 * id and builds the cells from it, so the deck methods depend on it. The captain is kept twice, as
 * an id and as a crew item on the deck, and SetCaptain keeps the two in step.
 */
namespace Brinewake.Core.Ships;

/// <summary>A player's ship with everything on its deck.</summary>
public sealed class ShipData : AbstractData
{
    public DataParameter health = new();
    public EquipSlotData[] slots = [];
    public ShipTemplate template = null!;
    /// <summary>Server time at which the repair ends.</summary>
    public long repairTime;
    /// <summary>Template id of the captain; the default captain means that there is none.</summary>
    public string captain = "";
    public Dictionary<GearType, string> gear = [];

    public ShipData(string templateId, string id) => (this.templateId, this.id) = (templateId, id);
    /// <summary>
    /// Makes a new ship with a random id and fills in its template and deck at once.
    /// </summary>
    public ShipData(string templateId) : this(templateId, Utils.Random().ToString()) => InitData();

    protected override void InitData()
    {
        template = ShipTemplateList.Get(templateId)!;
        health.Init(template.health);
        // Each ship gets its own slot objects, so its equipment does not reach the template or
        // other ships.
        slots = [.. template.slots.Select(slot => new EquipSlotData(slot.coords, slot.requiredUpgrade) { LockedForEquip = slot.LockedForEquip })];
    }

    public override string ToString() => $"{{ Type: {template.type} }}";

    public string GetModelId() => template.model;

    public EquipSlotData GetSlot(Vector2Int coords) => GetSlot(coords.x, coords.y);
    /// <summary>
    /// Throws for a cell that the deck lacks, where FindSlot returns null.
    /// </summary>
    public EquipSlotData GetSlot(int row, int column) =>
        FindSlot(new(row, column)) ?? throw new InvalidOperationException($"Not found slot with coords: [ {row}; {column} ]");
    public EquipSlotData? FindSlot(Vector2Int coords) => Array.Find(slots, slot => slot.coords == coords);

    public bool NeedRepair() => Utils.GetCurrentTime() < repairTime;
    public bool HasCrew() => Array.Exists(slots, slot => slot.Equipment[CrewLayer] != null);
    public bool IsReadyForBattle() => !NeedRepair() && HasCrew();
    /// <summary>
    /// The first crew template stands for the rest: crew is expected to share one layer.
    /// </summary>
    static int CrewLayer => CrewTemplateList.First().TargetLayer;

    public void ClearEquipment()
    {
        foreach (var slot in slots) slot.ClearEquipment();
    }

    /// <summary>Removes every item that covers the cell.</summary>
    public void ClearSlot(int row, int column)
    {
        // An item is stored at its base cell but may reach others: one at (2, 3) with the offset
        // (0, 1) also goes when (2, 4) is cleared.
        foreach (var slot in slots)
            for (var layer = 0; layer < slot.LayersCount; layer++)
                if (slot.Covers(layer, new(row, column))) slot.RemoveEquipment(layer);
    }

    public void SetCaptain(string? captainId)
    {
        var isNone = string.IsNullOrEmpty(captainId) || captainId == GameParameters.defaultCaptain;
        // An empty id clears only the current captain's cell. The default captain takes the other
        // branch, which clears the seat and puts nobody there.
        if (string.IsNullOrEmpty(captainId)) RemoveCaptainSlot();
        else
        {
            var seat = GetCaptainSlot();
            Utils.ClearSlot(slots, seat);
            if (!isNone) seat.SetEquipment(ProfileData.GetEquipment(CaptainTemplateList.Get(captainId)!.crewTemplateId), CrewLayer);
        }
        // Set last, because the old seat is found through the old id.
        captain = isNone ? GameParameters.defaultCaptain : captainId!;
    }

    /// <summary>The captain's cell, or the one he would get.</summary>
    public EquipSlotData GetCaptainSlot() =>
        FindCaptain() ?? GetSlot(Utils.FindSlotForCaptain(template.slots, UserProfile.Instance.GetShipUpgrades(templateId)));

    public void RemoveCaptainSlot()
    {
        if (FindCaptain() is { } seat) Utils.ClearSlot(slots, seat);
    }

    /// <summary>
    /// Goes from the captain's id to his crew template and looks for that on the deck; an id
    /// unknown to the list gives null.
    /// </summary>
    EquipSlotData? FindCaptain() =>
        CaptainTemplateList.TryGetValue(captain, out var current) ? Utils.FindClientCurrentCaptainSlot(slots, current.crewTemplateId) : null;

    /// <summary>
    /// A missing entry and an empty id both count as no gear.
    /// </summary>
    public bool HasGearInSlot(GearType gearType) => !string.IsNullOrEmpty(gear.GetValueOrDefault(gearType));
    public void SetGearInSlot(GearType gearType, string internalId) => gear[gearType] = internalId;
}

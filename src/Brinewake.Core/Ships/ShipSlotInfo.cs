using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

/// <summary>A slot of a ship build, as stored in design data, operations and the profile document.</summary>
public sealed class ShipSlotInfo : IShipSlot
{
    [JsonProperty("row")] public int row;
    [JsonProperty("column")] public int column;
    /// <summary>One id per layer. An item is listed only at its base slot; "captain_slot" marks the captain's place.</summary>
    [JsonProperty("items_id")] public string?[]? itemsTemplateId;

    public ShipSlotInfo() { }

    public ShipSlotInfo(int row, int column, string?[]? itemsTemplateId)
    {
        this.row = row;
        this.column = column;
        this.itemsTemplateId = itemsTemplateId;
    }

    public ShipSlotInfo(Vector2Int coords, string?[]? itemsTemplateId) : this(coords.x, coords.y, itemsTemplateId) { }

    // The properties below are written for human readers of the file and ignored when reading.
    public Vector2Int Coords => new(row, column);
    public int LayersCount => itemsTemplateId?.Length ?? 0;
    public bool IsEmpty => itemsTemplateId == null || Array.TrueForAll(itemsTemplateId, string.IsNullOrEmpty);

    public bool IsLockedForEquip => itemsTemplateId != null && Array.Exists(itemsTemplateId, id =>
        !string.IsNullOrEmpty(id) && Utils.TemplateIsExists(id)
        && Utils.GetTemplateById(id) is AbstractEquipmentTemplate { isUnavailableForUser: true });

    public string? Item(int layer) => itemsTemplateId == null ? "" : itemsTemplateId[layer];
    public ShipSlotInfo DeepCopy() => new(row, column, (string?[])itemsTemplateId!.Clone());
    public void Additem(int layer, string itemId) => (itemsTemplateId ??= new string?[2])[layer] = itemId;

    public void RemoveItem(int layer)
    {
        if (itemsTemplateId != null) itemsTemplateId[layer] = null;
    }
}

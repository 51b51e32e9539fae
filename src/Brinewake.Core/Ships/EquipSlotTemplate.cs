namespace Brinewake.Core.Ships;

/// <summary>A usable cell of a deck.</summary>
public sealed record EquipSlotTemplate(SlotTemplateType type, Vector2Int coords, int requiredUpgrade = 0)
{
    /// <summary>Crew can walk here, but nothing can be placed.</summary>
    public bool LockedForEquip => type == SlotTemplateType.PassOnly;
    public bool IsUpgradeSlot => requiredUpgrade > 0;
}

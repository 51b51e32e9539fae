/*
 * Turns a click on the deck into a placement or an upgrade offer. The zone's coordinates serve
 * only for its name and tutorial id; the target cell is worked out from the pointer and the
 * brush's shape. BaseItem also forwards its clicks here.
 */
namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>
/// A corner where up to four cells meet. Clicking it places the selected item, or offers the hull upgrade that would unlock the cell.
/// </summary>
public sealed class EquipmentEquipZone : Component, IClick
{
    EquipmentGrid grid = null!;
    EquipmentPaletteSettings palette = null!;

    public void Init(EquipmentGrid grid, Vector2Int coords, EquipmentPaletteSettings palette)
    {
        (this.grid, this.palette) = (grid, palette);
        Object.Name = Object.Get<TutorialInvolvedObject>()!.id = GetTutorialId(coords);
    }

    public static string GetTutorialId(Vector2Int coords) => $"equipment_zone_{coords.x}_{coords.y}";

    public void OnClick(Pointer pointer)
    {
        if (pointer.Button != 0) return;
        var slot = grid.FindTarget(grid.PlaceUnder(pointer), palette.equipmentItemBrush?.Shape ?? Shape.Square);
        if (slot is { IsActive: true }) Place(slot);
        else if (slot != null)
        {
            // FindTarget returns only unlocked or upgradable cells, so this one is locked but can
            // be unlocked.
            LobbyEventManager.SendEvent(LobbyEvents.ShowUpgradeEquipmentGrid, slot);
            slot.CallTutorialClickAction();
        }
    }

    void Place(EquipmentSlot slot)
    {
        if (palette is not { isPaletteMode: true, equipmentItemBrush: { } brush }) return;
        var template = (AbstractEquipmentTemplate)Utils.GetTemplateById(brush.GetItemTemplateId());
        // Clicking again with the same template in that layer does nothing, so an item is not
        // replaced by its equal.
        if (slot.Items[template.TargetLayer]?.TemplateId != template.id) grid.PlaceNew(brush, slot);
    }
}

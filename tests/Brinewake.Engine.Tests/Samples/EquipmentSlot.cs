/*
 * Remembers the name of what was last dropped on it and turns its background green while the
 * pointer is over it.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class EquipmentSlot : Component, IDrop, IHover
{
    public required SceneObject Content, UpgradeBackground, LockedLook, SelectedLook;
    public required Image ItemBackground, CrewBackground;
    public Vector2 CrewLayerSize;
    public float CrewLayerOffsets;
    public (int Row, int Column) Coords;
    public string? Item { get; private set; }
    /// <summary>
    /// A drop without a dragged object sets Item to null.
    /// </summary>
    public void OnDrop(Pointer pointer) => Item = pointer.Dragged?.Object.Name;
    public void OnEnter(Pointer pointer) => ItemBackground.Colour = new(0, 255, 0);
    public void OnExit(Pointer pointer) => ItemBackground.Colour = Colour.White;
}

/*
 * Builds a grid of equipment slots from a template and keeps them in a list for direct access.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class EquipmentGrid : Component
{
    public required Rect SlotsGrid, InteractiveGrid, ItemsContainer, NodesContainer;
    public required Template<EquipmentSlot> SlotTemplate;
    public List<EquipmentSlot> Slots { get; } = [];

    public void Init(int rows, int columns)
    {
        SlotsGrid.Object.DestroyChildren();
        // Emptied together with the children, or the list would keep destroyed slots.
        Slots.Clear();
        SlotsGrid.Columns = columns;
        // x counts rows and y columns, so slot (x, y) has the index x * columns + y.
        for (var x = 0; x < rows; x++)
            for (var y = 0; y < columns; y++)
            {
                var slot = SlotTemplate.Copy(SlotsGrid.Object);
                slot.Coords = (x, y);
                slot.Object.Name = $"slot_{x}_{y}";
                Slots.Add(slot);
            }
    }
}

namespace Brinewake.Battle.Items;

/// <summary>What an item's model says to the rules: where crew stand, which cells are open, where it is warm.</summary>
public class ItemSettings : Component
{
    public TemperaturePoint[] temperaturePoints = [];
    public Side[] disabledCollisionCells = [];
    public EquipCrewOffset[] equipCrewOffsets = [];

    public bool TryGetCrewOffset(Side side, out CrewEquipmentOffset offset)
    {
        foreach (var entry in equipCrewOffsets)
            if (entry.side == side)
            {
                offset = entry.offset;
                return true;
            }
        offset = CrewEquipmentOffset.Center;
        return false;
    }
}

namespace Brinewake.Battle.Items;

/// <summary>Data of an item's model that the rules use: where sailors stand, which cells shots can pass, and which places are preferred.</summary>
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

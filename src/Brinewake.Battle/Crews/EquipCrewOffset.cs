/*
 * Pairs a Side with a CrewEquipmentOffset, as plain mutable data.
 */
namespace Brinewake.Battle.Crews;

public sealed class EquipCrewOffset
{
    public Side side;
    public CrewEquipmentOffset offset;
}

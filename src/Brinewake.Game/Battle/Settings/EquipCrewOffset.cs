/*
 * Pairs a side with the crew offset that belongs to it.
 */
namespace Brinewake.Battle.Settings;

public sealed class EquipCrewOffset
{
    public Side side;
    public CrewEquipmentOffset offset;
}

/*
 * Turns a crew offset into a direction, with x to the right and y upwards.
 */
namespace Brinewake.Lobby.Equipment.Deck;

public static class CrewEquipmentOffsetHelper
{
    /// <summary>
    /// Each component is -1, 0 or 1, so TopRight gives (1,1) and diagonals are longer than straight
    /// steps. An undefined value throws.
    /// </summary>
    public static Vector2 ToOffsetVector(CrewEquipmentOffset offset) => offset switch
    {
        CrewEquipmentOffset.Center => new(0, 0),
        CrewEquipmentOffset.Top => new(0, 1),
        CrewEquipmentOffset.TopRight => new(1, 1),
        CrewEquipmentOffset.Right => new(1, 0),
        CrewEquipmentOffset.BottomRight => new(1, -1),
        CrewEquipmentOffset.Bottom => new(0, -1),
        CrewEquipmentOffset.BottomLeft => new(-1, -1),
        CrewEquipmentOffset.Left => new(-1, 0),
        CrewEquipmentOffset.TopLeft => new(-1, 1),
        _ => throw new ArgumentException($"Unknown CrewEquipmentOffset.{offset}"),
    };
}

/*
 * The centre, then eight directions clockwise from the top.
 */
namespace Brinewake.Battle.Settings;

public enum CrewEquipmentOffset { Center, Top, TopRight, Right, BottomRight, Bottom, BottomLeft, Left, TopLeft }

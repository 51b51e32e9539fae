/*
 * Names a centre and the eight directions clockwise from the top.
 */
namespace Brinewake.Battle.Crews;

public enum CrewEquipmentOffset { Center, Top, TopRight, Right, BottomRight, Bottom, BottomLeft, Left, TopLeft }

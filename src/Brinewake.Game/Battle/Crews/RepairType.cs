/*
 * Kinds of repair, each with the name it is written by.
 */
namespace Brinewake.Battle.Crews;

public enum RepairType
{
    [Name("ship")] Ship,
    [Name("weapon")] Weapon,
    [Name("shield")] Shield,
}

/*
 * Each repair task returns one of these to name what it mends.
 */
namespace Brinewake.Battle.Crews.Tasks;

public enum RepairType
{
    [Name("ship")] Ship,
    [Name("weapon")] Weapon,
    [Name("shield")] Shield,
}

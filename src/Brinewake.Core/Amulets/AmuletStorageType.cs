/*
 * Selects the raid's set of equipped amulets or the general one.
 */
namespace Brinewake.Core.Amulets;

public enum AmuletStorageType
{
    [Name("default")] Default = 0,
    [Name("raid")] Raid = 1,
}

/*
 * Selects which dictionary of equipped amulets ServerAmuletStorageData works on.
 */
namespace Brinewake.Core.Amulets;

public enum ServerAmuletStorageType
{
    [Name("default")] Default = 0,
    [Name("raid")] Raid = 1,
}

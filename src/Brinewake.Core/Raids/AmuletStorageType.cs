/*
 * Selects which amulets a storage call works on; raids pass Raid.
 */
namespace Brinewake.Core.Raids;

public enum AmuletStorageType
{
    [Name("default")] Default = 0,
    [Name("raid")] Raid = 1,
}

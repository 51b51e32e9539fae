/*
 * Tells the default amulet storage from the raid's by number and text name.
 */
namespace Brinewake.Core.Raids;

public enum ServerAmuletStorageType
{
    [Name("default")] Default = 0,
    [Name("raid")] Raid = 1,
}

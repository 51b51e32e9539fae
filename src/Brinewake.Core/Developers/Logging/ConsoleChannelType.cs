/*
 * Numbers the subjects in steps of ten, which leaves room to add one between two others without
 * renumbering.
 */
namespace Brinewake.Core.Developers.Logging;

/// <summary>The subject of an entry.</summary>
public enum ConsoleChannelType
{
    Default = 0,
    Resources = 10,
    Network = 20,
    Debug = 30,
    Stopwatch = 40,
    Benchmark = 50,
    MemoryLeak = 60,
    Advertising = 70,
    Integration = 80,
    Purchase = 90,
    TrackUtility = 100,
    Notifications = 110,
}

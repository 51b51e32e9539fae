/*
 * Holds an id with a count, which starts at 0.
 */
namespace Brinewake.Core.Raids;

public sealed class AmuletData
{
    public string id = "";
    public int count;
}

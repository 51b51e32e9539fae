/*
 * Pairs an amulet's id with a count, starting empty and at zero.
 */
namespace Brinewake.Profile.Modes;

public sealed class AmuletData
{
    public string id = "";
    public int count;
}

/*
 * Pairs an amulet id with a count, starting empty and at zero.
 */
namespace Brinewake.Lobby.Modes;

public sealed class AmuletData
{
    public string id = "";
    public int count;
}

/*
 * Holds an id and a count, apart from the Modes type of the same name.
 */
namespace Brinewake.Lobby.Modes.Amulets;

public sealed class AmuletData
{
    public string id = "";
    public int count;
}

/*
 * Pairs an amulet's id with the number held in store.
 */
namespace Brinewake.Core.Amulets;

public sealed class AmuletData
{
    public string id = "";
    public int count;
}

namespace Brinewake.Core.Armada;

/// <summary>The state in which the winner of a battle, on either side, enters the next one.</summary>
public sealed class SavedShipData(string id) : CarriedShip
{
    public readonly string id = id;
}
